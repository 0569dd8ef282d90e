namespace form;

// Four small people who cheer on cards: they crouch, jump, land and wait.
abstract partial class CardPage
{
    /// <summary>Heights in 1/10000 pixels above the lower edge; the inner two stand a little further back.</summary>
    protected const int MC_INIT_PY1 = 1080000, MC_INIT_PY2 = 1040000;
    const int BehindOthers = 30000, MC_DIS = 80000, PixelHeight = 10000;

    /// <summary>Updates from the ground to the top, and of the rest between two jumps.</summary>
    const int MC_TIME = 10, MC_WAIT = 16;

    static readonly int[] miniX_ = [45, 65, 175, 195];

    protected struct MiniCharacter
    {
        public int Ground, Height, Speed, Time, Wait;

        public void Rest() => (Height, Speed, Time, Wait) = (Ground, (int)GameUtil.SetVStop(MC_DIS, MC_TIME), 0, MC_WAIT);

        public void Update()
        {
            if (Wait > 0)
            {
                Wait--;
                return;
            }
            Speed += (int)GameUtil.SetAStop(MC_DIS, MC_TIME);
            Height += Speed;
            if (++Time == 2 * MC_TIME) Rest();
        }
    }

    protected readonly MiniCharacter[] miniCharacters_ = new MiniCharacter[4];

    protected void Init_miniC(int ground = MC_INIT_PY1)
    {
        for (int i = 0; i < miniCharacters_.Length; i++)
        {
            miniCharacters_[i].Ground = i is 0 or 3 ? ground : ground + BehindOthers;
            miniCharacters_[i].Rest();
        }
    }

    void Update_miniC()
    {
        for (int i = 0; i < miniCharacters_.Length; i++) miniCharacters_[i].Update();
    }

    protected void Draw_miniC(Graphics g)
    {
        const int crouching = 0, standing = 1, flying = 2, shadow = 5, landing = 2 * MC_TIME - 1;
        for (int i = 0; i < miniCharacters_.Length; i++)
        {
            ref readonly var mini = ref miniCharacters_[i];
            int pose = mini.Time switch { 0 when mini.Wait > 1 => crouching, 0 or landing => standing, _ => flying };
            if (pose == flying) DrawMini(g, i, PageSize - mini.Ground / PixelHeight, shadow);
            DrawMini(g, i, PageSize - mini.Height / PixelHeight, pose);
        }
    }

    protected void DrawMini(Graphics g, int index, int y, int frame) =>
        apdat_.resCom2_.seb[Sheets.Common2.Minis]?.DrawFrame(g, miniX_[index], y, apdat_.resCom2_.img, frame, -1);
}
