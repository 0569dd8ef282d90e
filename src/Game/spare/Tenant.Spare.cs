namespace data_lumo;

public partial class Tenant
{
    /// <summary>Room for whoever sorts shops. Nobody does.</summary>
    public int temp_param1, temp_param2, temp_param3;

    /// <summary>A cell that belongs to no building. Nothing calls it.</summary>
    public Tenant() : this(0, 0) { }

    // Pieces of the store's shell: a picture, or a frame of a sheet. The depth isn't used. Nothing calls these.
    public void Draw_departParts(Graphics g, int img_id, int depth, int dx2, int dy) => DrawCommon(g, img_id, dx2, dy);
    public void Draw_departParts(Graphics g, int img_id, int seb_id, int frame, int depth, int dx2, int dy) =>
        apdat_.DrawSeb(g, dx2, dy, apdat_.resCom_.seb[seb_id], apdat_.resCom_.img[img_id], frame);

    /// <summary>Stairs and escalators at once, without the pool of depths. Nothing calls it.</summary>
    public void Draw_step(Graphics g, int dx2, int dy, int address_x, int address_y)
    {
        if (chip_step == null || !IsStepHead) return;
        bool isStair = chip_step.type_ == TYPE_STAIR;
        int raised = !isStair ? 10 : chip_step.id_ switch { TENANT_ID_STAIRS1 => 11, TENANT_ID_STAIRS2 => 9, _ => 0 };
        apdat_.DrawSeb(g, dx2, dy - raised, apdat_.resCom_.seb[chip_step.seb_], apdat_.resCom_.img[chip_step.img_], isStair ? direct : 2 * direct);
    }
}
