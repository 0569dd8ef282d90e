namespace form;

/// <summary>
/// What the player has in hand while he edits the store, with all that it remembers: what its keys do, what it shows on the
/// map, what it asks below. <see cref="TestForm.ChangeState"/> gives him a new one; without any the store lives.
/// </summary>
abstract class Tool
{
    internal TestForm screen_ = null!;

    protected static AppData apdat_ => AppData.GetInstance();
    protected static PlayerData p_data => PlayerData.GetInstance();
    protected static Map Building => Map.GetInstance();
    protected ChipModel Model => screen_.Model;

    /// <summary>The cell under the cursor, which may lie beyond the grid.</summary>
    protected static int X => TestForm.camera.cursor_address[0];
    protected static int Y => TestForm.camera.cursor_address[1];
    protected static bool IsInside => Map.InGrid(X, Y);

    /// <summary>Beyond the open part of the store the player learns that nothing can be done there.</summary>
    protected static bool IsOpen() => TestForm.Allows(Building.ChSetSpace(X, Y) ? null : Map.OutsideText);

    /// <summary>Asked in the line above the lower bar; nothing is asked beyond the grid.</summary>
    public virtual string? Question => null;

    /// <summary>What it would cost here, if that stands behind the question.</summary>
    public virtual int? Price => null;

    /// <summary>A touch of the cursor selects at once, and dragging goes on from there. Else letting go selects, unless it was dragged.</summary>
    public virtual bool BeginsAtTouch => false;

    /// <summary>Who presses Enter twice in a list or a talk doesn't mean the map, which has only just come back.</summary>
    bool MayBeStray => TestForm.IsEditing && screen_ is { MayBeStrayKey: true, touch_.cursorPlaced_: false };

    /// <summary>Marks where it can be used, as soon as the player has it.</summary>
    public virtual void MarkPlaces() { }

    /// <summary>Once a frame.</summary>
    public virtual void Update()
    {
        if (Canvas.GetInstance().CheckKeyPulse(Canvas.KEY_SELECT))
        {
            if (!MayBeStray) Select();
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) GoBack();
        else PressLeft();
    }

    protected abstract void Select();
    protected virtual void GoBack() => screen_.LeaveTool();

    /// <summary>Shows or hides where something can be built.</summary>
    protected virtual void PressLeft() => screen_.ToggleHint();

    /// <summary>Head of the shop that is carried to another place.</summary>
    public virtual Tenant? Carried => null;

    /// <summary>At the cursor, in the map's picture.</summary>
    /// <param name="shows">What blinks is seen now.</param>
    public virtual void Draw(Graphics g, bool shows) { }

    /// <summary>Over the map.</summary>
    public virtual void DrawOver(Graphics g) { }

    /// <summary>In the lower bar. False: it tells the stock of the shop under the cursor, as always.</summary>
    public virtual bool DrawInBar(Graphics g, int right, int y) => false;

    /// <summary>Says so when the money doesn't suffice.</summary>
    protected bool CanPay(int price)
    {
        if (price <= 0 || apdat_.save_.lngs[AppData.SAVEL_MONEY] >= price) return true;
        screen_.Push("資金が足りません");
        return false;
    }

    /// <summary>
    /// Says before the place is paid that no way leads there. Where the upper bar would hide the word, it moves down, over the
    /// floor below if only a strip of the place shows.
    /// </summary>
    /// <returns>Where it ends.</returns>
    protected int DrawSign(Graphics g)
    {
        const int reach = 15;
        var (x, y) = screen_.CellOrigin(X, Y);
        if (!Building.IsCutOff(Model, X, Y)) return y;
        int middle = x + Model.size_yoko_ * Camera.MAP_SCREEN_TENANT_W / 2, top = Math.Clamp(TestForm.VIEW_Y, y - reach, y + Map.FloorHeight);
        var image = apdat_.resCom_.img[Pictures.Common.WordNoWay]!;
        Building.DrawObject(g, new(Map.GOBJTYPE_COM_IMG, middle - image.Width / 2, top, Image: Pictures.Common.WordNoWay));
        return top + image.Height;
    }

    /// <summary>The model with the floor that it would get.</summary>
    protected void DrawModel(Graphics g)
    {
        var (x, y) = screen_.CellOrigin(X, Y);
        var common = apdat_.resCom_;
        var floor = common.img[Y == Map.OFF_GFLOOR ? AppData.RESCOM_IMG_FLOOR00 : Pictures.Common.Strip];
        for (int row = 0; row < Model.size_tate_; row++)
            for (int column = 0; column < Model.size_yoko_; column++)
                g.DrawImage(floor, x + column * Camera.MAP_SCREEN_TENANT_W, y + (1 - row) * Camera.MAP_SCREEN_TENANT_H);
        switch (Model.type_)
        {
            case Tenant.TYPE_ESCALATOR or Tenant.TYPE_STAIR:
                int frame = Model.type_ == Tenant.TYPE_ESCALATOR ? 2 * screen_.step_direct : screen_.step_direct;
                apdat_.DrawSeb(g, x, y - Model.StepsAbove, common.seb[Model.seb_], common.img[Model.img_], frame);
                break;
            case Tenant.TYPE_ENTRANCE:
                apdat_.DrawSeb(g, x, y, common.seb[Model.seb_], common.img[Model.img_], 0);
                break;
            default:
                g.DrawImage(common.img[Model.img_], x, y);
                break;
        }
    }
}
