namespace data_lumo;

// The cells of a stored building. All structures come first, then what some cells own: so everything that is read second
// finds its neighbours.
public partial class Tenant
{
    public void Serialize(OutputStream os) => Structure(new(os));
    public void Deserialize(InputStream stream) => Structure(new(stream));

    void Structure(RecordFields fields)
    {
        const int columns = Map.HOUSENUMBER_MAX, rows = Map.FLOOR_MAX;
        fields.Bool(ref flg_exist);
        if (!flg_exist) return;
        fields.Short(ref floor, floor, floor);
        fields.Short(ref house_number, house_number, house_number);
        fields.Short(ref direct, 0, 1);
        fields.Shorts(body_x, 0, columns - 1);
        fields.Shorts(body_y, 0, rows - 1);
        fields.Shorts(size_yoko, 0, columns);
        fields.Shorts(size_tate, 0, rows);
        fields.Short(ref construction_cnt);
        fields.Int(ref depart_setup);
        fields.Shorts(procession, -1, HumanManager.HUMAN_MAX - 1);
        fields.Bool(ref ch_connectGround);
        fields.Bool(ref ch_movingGround);
        fields.Short(ref chip_tenantId, -1, apdat_.chipModels_K_.Length - 1);
        fields.Short(ref chip_stepId, -1, apdat_.chipModels_K_.Length - 1);
        fields.Bool(ref flg_business);
        fields.Short(ref cnt_shutter, 0, TenantData.SHUTTER_ANIME_TIME);
        fields.Short(ref cnt_shutterFukidashi);
    }

    public void Serialize2(OutputStream os)
    {
        if (chip_tenant == null) return;
        if (elevator != null) elevator.Serialize(os);
        else if (entrance != null) entrance.Serialize(os);
        else tenantData?.Serialize(os);
    }

    /// <summary>
    /// Finds the models again and reads what the cell owns. Marks where ways change the floor; they are joined when all
    /// cells have been read.
    /// </summary>
    public void Deserialize2(InputStream stream)
    {
        if (chip_tenantId != -1)
        {
            chip_tenant = apdat_.chipModels_K_[chip_tenantId];
            if (chip_tenant.type_ == TYPE_ELEVATOR)
            {
                elevator = new(this);
                elevator.Deserialize(stream);
                Map.GetInstance().JoinShafts(house_number);
                TempNode.Mark_elevator(house_number);
            }
            else if (chip_tenant.type_ == TYPE_ENTRANCE)
            {
                entrance = new(this);
                entrance.Deserialize(stream);
            }
            else if (IsShopHead)
            {
                tenantData = new(this, stream);
                p_data.SetTenantData(tenantData);
            }
        }
        if (chip_stepId == -1) return;
        chip_step = apdat_.chipModels_K_[chip_stepId];
        if (IsStepHead && chip_step.type_ is TYPE_STAIR or TYPE_ESCALATOR) TempNode.Mark_step(chip_step, house_number, floor, direct);
    }
}
