namespace form;

/// <summary>A regular, who has a name and likes to talk.</summary>
sealed class RegularPage : CustomerPage
{
    static readonly string[] favourites_ = ["1位", "2位", "3位"];

    public override void Update()
    {
        if (CanFollow && Sideways != 0) select_ = 1 - select_;
        if (!Confirmed) CloseOnBack();
        else if (CanFollow && select_ == 1) Listen(Shown);
        else Follow();
    }

    public override void Draw(Graphics g)
    {
        var regular = Shown;
        DrawWindow(g, 222, 151, "常連情報", 17, 65, 224, 175);
        g.DrawString(LT("No.<0>", regular.id_), 122, 73, TopLeft, SC_WINDOW_GRAY);
        TextLayout.Draw(g, regular.name_, 122, 89, 95, 13, SC_WINDOW_BLACK, 0);
        TextLayout.Draw(g, "好きな系統", 27, 105, 88, 13, SC_WINDOW_GRAY, 0);
        TextLayout.Draw(g, regular.job_, 122, 105, 95, 13, SC_WINDOW_BLACK, 0);
        for (int i = 0; i < regular.hobby_.Length; i++)
        {
            int y = 122 + 16 * i;
            g.DrawString(favourites_[i], 27, y, TopLeft, SC_WINDOW_BLUE);
            int x = Math.Max(54, 27 + g.StringWidth(favourites_[i]) + 4);
            TextLayout.Draw(g, TenantData.KIND_NAME[regular.hobby_[i]], x, y, 116 - x, 13, SC_WINDOW_BLACK, 0);
        }
        TextLayout.Draw(g, LT("在住"), 180, 129, 32, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_RIGHT);
        TextLayout.Draw(g, apdat_.apart_area[regular.apartArea_id_].name_, 122, 129, 56, 13, SC_WINDOW_BLACK, 0);
        g.DrawString("来店数", 122, 147, TopLeft, SC_WINDOW_BLUE);
        g.DrawString(LT("<0>回", regular.num_comeDepart), 212, 147, TopRight, SC_WINDOW_BLACK);
        g.DrawImage(apdat_.resHuman_.img[regular.imgId_], 61, 75, 0, 0, 14, 23);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], 60, 74);
        if (CanFollow)
        {
            DrawCommand(g, "追跡する", 75, 178, 0);
            DrawCommand(g, "話を聞く", 165, 178, 1);
        }
        else DrawCommand(g, "閉じる", 120, 178);
    }

    void Listen(Customer regular)
    {
        if (regular.regular_commentId is not { Length: > 0 } remarks) return;
        Push(SubForm.MakeTalkForm(regular.id_, apdat_.customer_comment[remarks[GameUtil.Random(remarks.Length)]].comment_, null));
    }
}
