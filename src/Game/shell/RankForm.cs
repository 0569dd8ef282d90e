using static main.Pictures.Area;

namespace form;

/// <summary>The two best results, a page each, with a street that grows with them.</summary>
public class RankForm : MyFormBase
{
    const int Pages = 2, Points = 0, ArrowCourse = 20;
    const int NoHouse = -1;

    /// <summary>Houses for nothing, little, more and much.</summary>
    static readonly int[][] Streets = [[NoHouse, ForSale, NoHouse], [Office17, Store20, Plot], [Office16, Store21, Park31], [Office18, Store22, Park32]];

    /// <summary>The results above which the second and the third street stand.</summary>
    static readonly (long More, long Much)[] Thresholds = [(2000, 20_000), (20_000, 100_000)];

    /// <summary>Where a house stands on its plot.</summary>
    static readonly Dictionary<int, (int X, int Y)> Places = new()
    {
        [Plot] = (0, 24), [ForSale] = (13, 24), [Office16] = (0, 14), [Office17] = (0, 30), [Office18] = (0, 7),
        [Store20] = (6, 21), [Store21] = (3, 12), [Store22] = (0, -1), [Park31] = (0, 21), [Park32] = (0, 19),
    };

    int page_, frame_;

    public RankForm() : base(AppData.FORMID_RANK) { }

    public override string ToString() => "RankForm:0";
    public override int GetTouchValue(int kind, int index) => 0;
    public override void SetTouchValue(int kind, int value) { }

    public override bool Init()
    {
        base.Init();
        SetSoftLabels(AppData.SOFT_NONE, AppData.SOFT_MODORU);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        frame_ = (frame_ + 1) % ArrowCourse;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT) || canvas_.CheckKeyRepeat(Canvas.KEY_RIGHT)) page_ = (page_ + 1) % Pages;
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Pop();
        return true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        Boxes.Page(g, 0, () => DrawPage(g));
    }

    void DrawPage(Graphics g)
    {
        bool points = page_ == Points;
        long score = points ? apdat_.GetHighScore() : apdat_.GetMoneyHighScore();
        int heading = Graphics.GetColorOfRGB(60, 100, 200);
        apdat_.DrawWindow(g, 200, 170, 0, $"{LT("ハイスコア")} {page_ + 1}/{Pages}");
        apdat_.DrawBox(g, 27, 75, 213, 200);
        DrawArrow(g, 26 - frame_ / 5, 42, 3, GameView.KEYID_LEFT);
        DrawArrow(g, 211 + frame_ / 5, 42, 2, GameView.KEYID_RIGHT);
        g.DrawString(points ? "最高クリアポイント" : LT("<0>年までの最高資金", AppData.ENDING_YEAR), 120, 59, TopCenter, heading);
        DrawStreet(g, score);
        g.DrawString(apdat_.sysSave_.strs[page_], 120, 160, TopCenter, Graphics.GetColorOfRGB(0, 0, 60));
        const int left = 58, right = 186, gap = 4;
        string value = points ? UNI("P", score) + (Jp() ? "" : LT("点")) : YEN("万円", score);
        TextLayout.Draw(g, "ﾊｲｽｺｱ", left, 180, right - g.StringWidth(value) - gap - left, 12, heading, 0);
        g.DrawString(value, right, 180, TopRight, Graphics.GetColorOfRGB(200, 100, 60));
    }

    void DrawStreet(Graphics g, long score)
    {
        g.DrawImage(apdat_.resArea_.img[Street], 40, 84, 0, 0, 80, 68);
        g.DrawImage(apdat_.resArea_.img[Street], 120, 84, 0, 0, 80, 68);
        var (more, much) = Thresholds[page_];
        int[] houses = Streets[score == 0 ? 0 : score > much ? 3 : score > more ? 2 : 1];
        for (int i = 0; i < houses.Length; i++)
        {
            if (houses[i] == NoHouse || apdat_.resArea_.img[houses[i]] is not { } house) continue;
            int x = 44 + 52 * i + Places[houses[i]].X, y = 100 + Places[houses[i]].Y;
            g.DrawImage(house, x, y);
            if (houses[i] == ForSale) TownPage.DrawForSale(g, house, x, y);
        }
    }
}
