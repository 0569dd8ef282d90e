/*
 * Draws the page that type_ picks: three stores with two commands below them, or the top list with
 * a sentence about the player's own store. The contents come from userList_ and rankList_, which
 * worker jobs replace as a whole and which are only read here. Drawing also registers the touch
 * areas, so a place can be touched only if it was drawn; the touch returns through SetTouchValue
 * into select_ and command_, from which Choose starts a job or opens the ranking.
 */
namespace system.form;

// The two pages: stores to visit, and the ranking.
public partial class MatchForm
{
    static readonly int
        Heading = Graphics.GetColorOfRGB(60, 100, 200),
        Rim = Graphics.GetColorOfRGB(31, 80, 75),
        EmptyRow = Graphics.GetColorOfRGB(89, 167, 153),
        ChosenRow = Graphics.GetColorOfRGB(255, 240, 160);

    /// <summary>
    /// Nothing of the page shows until the first Update has cleared untilActiveHide_. If a job is
    /// under way before the page was ever drawn, only the connection sign appears; once draw_ is
    /// set, later jobs leave the page standing with its old contents.
    /// </summary>
    public override void Draw(Graphics g)
    {
        const int belowMain = 13;
        base.Draw(g);
        if (untilActiveHide_ || !Active()) return;
        if (worker_.State != Worker.THSTATE_NONE && !draw_)
        {
            ConnectForm.DrawConnect(g);
            return;
        }
        draw_ = true;
        Boxes.Page(g, formMan_.GetForm(0) == apdat_.frmTest_ ? belowMain : 0, () =>
        {
            if (type_ == TYPE_RANKING) DrawRanking(g);
            else DrawStores(g);
        });
    }

    void DrawStores(Graphics g)
    {
        const int top = 50, step = 46, commands = 196;
        DrawWindow(g, 226, 220, RuvodText.LT("全国のデパート"), 8, 24, 21, 0);
        g.DrawString(RuvodText.LT("訪問するデパートを選びましょう"), 120, 34, TopCenter, Heading);
        // The rows start at 50, 96 and 142, so the last one ends at 184, above the commands at
        // 196.
        for (int row = 0; row < USER_MAX; row++) DrawStore(g, row, top + row * step);
        DrawChoice(g, "リストを更新", 70, commands, SearchAgain);
        DrawChoice(g, "ランキング", 170, commands, OpenRanking);
    }

    void DrawStore(Graphics g, int row, int y)
    {
        const int left = 15, width = 210, height = 42, text = 80, line = 13;
        bool there = row < userList_.Length;
        // The chosen colour goes before the empty one, because the keys can also stop on a row
        // without a store. Such a row gets no touch area, and Choose ignores it.
        Boxes.FillRect2(g, left, y, width, height, Rim, row == select_ ? ChosenRow : there ? Graphics.WHITE : EmptyRow);
        if (!there) return;
        var user = userList_[row];
        if (user.image_ is { } picture) g.DrawScaledImage(picture, left + 4, y + 5, 56, 32, 0, 0, picture.Width, picture.Height);
        g.DrawString(user.storeName_, text, y + 2, TopLeft, Graphics.BLACK);
        g.DrawString(user.name_, text, y + 2 + line, TopLeft, Heading);
        g.DrawString(LT("<0>年<1>月<2>週", $"{user.year_}\t{user.month_}\t{user.week_}"), text, y + 2 + 2 * line, TopLeft, Graphics.BLACK);
        g.DrawString(YEN("万円", user.money_), 219, y + 2 + 2 * line, TopRight, Graphics.BLACK);
        g.DrawString(LT("<0>人", user.visitor_), 219, y + 2 + line, TopRight, Heading);
        GameView.AddTouch(g, GameView.ID_DLGSEL, left, y, width, height, GameView.VALUE_SELECT | row);
    }

    public int[] DrawCommand(Graphics g, string text, int x, int y, int anchor, bool active, int margin, bool cursor) =>
        apdat_.DrawCommand(g, text, x, y, anchor, active, margin, cursor, this, loopCounter_);

    void DrawChoice(Graphics g, string text, int x, int y, int command)
    {
        int[] area = DrawCommand(g, RuvodText.LT(text), x, y, TopCenter, select_ == USER_MAX && command_ == command, 5, true);
        // The area carries two values, the command and the place USER_MAX, since Choose looks at
        // command_ only when select_ is USER_MAX.
        GameView.AddTouch(g, GameView.ID_DLGSEL, area[0], area[1], area[2], area[3], GameView.VALUE_SELMENU | command,
            TouchOption.Create().ExtendValues(GameView.VALUE_SELECT | USER_MAX));
    }

    void DrawRanking(Graphics g)
    {
        const int line = 13, own = 7;
        int[] edges = DrawWindow(g, 226, 220, RuvodText.LT("訪問者ランキング"), 8, 24, 21, WNDFLAG_BOX);
        int left = edges[WNDRET_BOX_LEFT] + 8, right = edges[WNDRET_BOX_RIGHT] - 8, top = edges[WNDRET_BOX_TOP] + 8;
        g.DrawString(RuvodText.LT("人気のデパートTOP"), 120, GetBoxHeaderY(edges[WNDRET_BOX_TOP]), TopCenter, Heading);
        UserRecord[] best = rankList_[0];
        for (int i = 0; i < Math.Min(best.Length, TOPRANK_MAX); i++)
        {
            g.DrawString($"{best[i].rank_}", left + 14, top + i * line, TopRight, Heading);
            g.DrawString(best[i].storeName_, left + 22, top + i * line, TopLeft, Graphics.BLACK);
            g.DrawString(LT("<0>人", best[i].visitor_), right, top + i * line, TopRight, Graphics.BLACK);
        }
        int self = RuvodBase.GetInstance().GetFriendIdInt();
        // The stores around the player are searched before the best ones, so that record wins if
        // he is in both lists. If he is in neither, the sentence is left out.
        if (Array.Find([.. rankList_[1], .. best], user => user.friendId_ == self) is not { } mine) return;
        string text = RuvodText.LT("貴方のデパートは <co=60,100,200><0>人</co>に訪問され <co=60,100,200><1>位</co>です", $"{mine.visitor_}\t{mine.rank_}");
        // Seven lines stay reserved even for a shorter list: the sentence begins at top + 7 * 13 +
        // 8 = top + 99.
        TextLayout.Draw(g, text, left, top + own * line + 8, right - left, 30, Graphics.BLACK, 2, TopLeft);
    }
}
