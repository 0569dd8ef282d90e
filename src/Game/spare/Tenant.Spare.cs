namespace data_lumo;

public partial class Tenant
{
    /// <summary>Stairs and escalators at once, without the pool of depths. Nothing calls it.</summary>
    public void Draw_step(Graphics g, int dx2, int dy, int address_x, int address_y)
    {
        if (chip_step == null || !IsStepHead) return;
        bool isStair = chip_step.type_ == TYPE_STAIR;
        int raised = !isStair ? 10 : chip_step.id_ switch { TENANT_ID_STAIRS1 => 11, TENANT_ID_STAIRS2 => 9, _ => 0 };
        apdat_.DrawSeb(g, dx2, dy - raised, apdat_.resCom_.seb[chip_step.seb_], apdat_.resCom_.img[chip_step.img_], isStair ? direct : 2 * direct);
    }
}
