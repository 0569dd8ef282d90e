namespace game_lumo;

// Builders of commands that nobody queues, and what was once asked of a person.
public partial class Human_K
{
    /// <summary>Passed over by the queue.</summary>
    public void AddCommandMoveRoute(int address_x, int address_y, int rapid, int offset) => AddCommand([SCR_MOVE_ROUTE, address_x, address_y, rapid, offset]);
    public void AddCommandMoveRoute(int[] pos, int rapid, int offset) => AddCommandMoveRoute(pos[0], pos[1], rapid, offset);
    public void AddCommandFukidashi(int address_x, int address_y, int eva_speed) => AddCommand([SCR_FUKIDASHI2, address_x, address_y, eva_speed]);

    // These have no steps of their own: a person who gets one stands still for good, until somebody clears the queue.
    public void AddCommandTenantUseOld(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_OLD, address_x, address_y, eva_speed]);
    public void AddCommandTenantUseOld2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_OLD, address_x, address_y, eva_speed);
    public void AddCommandGetHappy(int address_x, int address_y, int eva_speed) => AddCommand([SCR_GET_HAPPY, address_x, address_y, eva_speed]);
    public void AddCommandGetHeart(int address_x, int address_y, int eva_speed) => AddCommand([SCR_GET_HEART, address_x, address_y, eva_speed]);
    public void AddCommandUseRegi(int address_x, int address_y, int eva_speed) => AddCommand([SCR_USEREGI, address_x, address_y, eva_speed]);

    public void SetFukidashiFromTenant(Tenant tenant) => SetFukidashiFromTenant(tenant, must: false, wait: 0);

    public ResourceManager GetResource() => AppData.GetInstance().resHuman_;
    public int[] GetBoundingRect() => AppData.GetInstance().GetBRectSeb(GetResource().seb[Sheets.Human.WalkLeft]!, (int)pos.x, (int)pos.y, frame);
}
