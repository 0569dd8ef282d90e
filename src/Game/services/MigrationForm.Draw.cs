/*
 * Draws the migration screen: a loading sign while the worker runs, or the menu with its
 * instructions and two rows when no job or order is pending. The menu is placed by GetAnchorPos
 * and drawn from its own corner, so the coordinates in DrawMenu and DrawRow are relative to that
 * corner. DrawRow also registers each row's touch area and marks the row that migrationSelect_
 * names. Origins, fonts, matrices and the localize setting are pushed and popped in pairs, and a
 * new early return must not skip a pop.
 */
namespace system.form;

// The menu: how it is done, and the two rows.
public partial class MigrationForm
{
    const int Width = 223, Height = 249;
    const int LastRowY = 223, RowHeight = 21;
    const int DotDraws = 20, Dots = 4, HandFrames = 10, HandLayer = 1;

    static readonly int OuterLine = Graphics.GetColorOfRGB(205, 205, 205), InnerLine = Graphics.GetColorOfRGB(133, 133, 133),
        TitleBand = Graphics.GetColorOfRGB(255, 235, 190), Chosen = Graphics.GetColorOfRGB(255, 153, 0), Ink = Graphics.GetColorOfRGB(30, 30, 30),
        LoadingInk = Graphics.GetColorOfRGB(32, 32, 32);

    static readonly int[] ancPos_ = new int[2];
    static readonly string[] rows_ = ["ゲームデータを送る", "ゲームデータを受け取る"];

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (!Active()) return;
        if (worker_.State == Worker.THSTATE_RUN) DrawLoading(g, view_.GetGameWidth(), view_.GetGameHeight());
        // A worker that has finished but not yet been reset, or an order still set, also keeps the
        // menu and its touch areas away.
        if (worker_.State != Worker.THSTATE_NONE || order_ != NoOrder) return;
        int height = Math.Min(Height, view_.GetGameHeight());    // a wide view has room for all but the lower edge
        int[] corner = GetAnchorPos(Width, height);
        g.PushOrigin(corner[0], corner[1], false);
        try
        {
            DrawMenu(g, height);
        }
        finally
        {
            g.PopOrigin();
        }
    }

    /// <summary>Where something lies in the middle of the view.</summary>
    public static int[] GetAnchorPos(int objectW, int objectH) =>
        GetAnchorPos(objectW, objectH, 0, 0, view_.GetGameWidth(), view_.GetGameHeight(), Graphics.ANCHOR_CENTER);

    /// <summary>Where something lies in an area; "centre" is the middle of both directions. The next call overwrites the answer.</summary>
    public static int[] GetAnchorPos(int objectW, int objectH, int offX, int offY, int areaW, int areaH, int anchor)
    {
        bool Has(int side) => (anchor & side) != 0;
        int right = areaW - objectW, bottom = areaH - objectH;
        // The right side goes before the left, and the left before the centre; with none of them
        // the object starts at the offset. A width of 223 centred in 240 gives 17 / 2 = 8, and an
        // object larger than the area gets a negative distance when centred.
        ancPos_[0] = offX + (Has(Graphics.ANCHOR_RIGHT) ? right : !Has(Graphics.ANCHOR_LEFT) && Has(Graphics.ANCHOR_CENTER) ? right / 2 : 0);
        ancPos_[1] = offY + (Has(Graphics.ANCHOR_BOTTOM) ? bottom : !Has(Graphics.ANCHOR_TOP) && Has(Graphics.ANCHOR_CENTER) ? bottom / 2 : 0);
        return ancPos_;
    }

    void DrawLoading(Graphics g, int width, int height)
    {
        string text = RuvodText.LT("読込中");
        g.PushOrigin(0, 0, false);
        g.PushFont(10);
        // The width is measured with all three dots, so the text doesn't move as they come and go.
        int left = width - Math.Max(48, g.StringWidth(text + "...") + 4);
        // The dots change every 20 counts of draw_: none at 0 to 19, two at 45, three at 60 to 79,
        // and none again at 80.
        g.DrawString(text + new string('.', draw_ / DotDraws % Dots), left, height - 8, Graphics.ANCHOR_BOTTOM, LoadingInk);
        g.PopFont();
        g.PopOrigin();
    }

    void DrawMenu(Graphics g, int height)
    {
        Boxes.FillRect3(g, 0, 0, Width, height, OuterLine, InnerLine, Graphics.WHITE);
        Boxes.FillRect(g, 2, 2, Width - 4, 17, TitleBand);
        g.DrawString2(LT("<co=60,100,200>◆ ゲームデータの移行方法 ◆</co>"), Width / 2, 5, Graphics.ANCHOR_CENTER);

        bool apple = Config.APPLI_TYPE == Config.APPLITYPE_IPHONE;
        Font.PushLocalizeSetting(false);
        g.PushFont(8);
        // The tab separates the two names for <0> and <1>, the platform the game comes from and
        // the one it can't go to.
        TextLayout.Draw(g, LT("① 現在プレイしている端末で\n「ゲームデータを送る」を選び、\n表示されるデータコードをメモします。\n\n" +
            "② 移行先の端末でアプリを起動し\n「ゲームデータを受け取る」を選び、\nパスワードを入力してダウンロードします。\n\n" +
            "<co=255,64,0>データコードの有効期限は1週間です\n移行元の端末ではプレイ出来なくなります\n<0>から<1>へのデータ移行は出来ません</co>",
            apple ? "iOS\t異なるプラットフォーム" : "Android\tiOS"), 5, 25, 213, 167, Ink, 4, CenterMiddle);
        g.PopFont();
        Font.PopLocalizeSetting();
        // Rows are placed upwards from the last one, at 223 and then 202. Their touch areas, 20
        // high from y - 7, cover 216 to 235 and 195 to 214, so they don't overlap.
        for (int row = Rows - 1; row >= 0; row--) DrawRow(g, row, LastRowY - (Rows - 1 - row) * RowHeight);
    }

    void DrawRow(Graphics g, int row, int y)
    {
        bool chosen = row == migrationSelect_;
        if (chosen) Boxes.FillRect(g, 14, y - 6, 194, 18, Chosen);
        Dovezudu.DataTransfer.Draw(g, 15, y - 5, row, -1);
        g.DrawString(LT(rows_[row]), 57, y - 3, TopLeft, Ink);
        GameView.AddTouch(g, GameView.ID_DLGSEL, 0, y - 7, Width, 20, KEY_VALUE_MIGRATION_SELECT | row);
        if (!chosen) return;
        // The local origin lies at the row, so the hand shrinks to a quarter around that point and
        // not around the menu's corner. The flip is set back by hand before the matrix and the
        // origin are undone in reverse order; otherwise it would carry over to later drawing.
        g.BeginLocalCoordination(5, y);
        g.PushMatrix(Matrix.ScaleTemporary(0.25f, 0.25f, 0, 0));
        g.SetFlipMode(Graphics.FLIP_HORIZONTAL);
        Dovezudu.ScreenCursor.Draw(g, 0, 0, frame_ / HandFrames, HandLayer);
        g.SetFlipMode(Graphics.FLIP_NONE);
        g.PopMatrix();
        g.EndLocalCoordination();
    }
}
