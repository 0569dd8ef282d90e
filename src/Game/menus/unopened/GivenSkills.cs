namespace form;

/// <summary>Given together, one of each.</summary>
sealed class GivenSkills : Page
{
    static readonly string[] givenSkills_ = ["J_POP有線放送", "店員の名札表示", "ｽﾎﾟｰﾂ根性教育", "夢見がちの心"];

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 128, "ｽｷﾙ入手", 17, 76, 224, 181);
        for (int i = 0; i < givenSkills_.Length; i++)
        {
            int y = 84 + 16 * i;
            g.FillRect(51, y, 15, 15, Graphics.GetColorOfRGB(51, 255, 112));
            g.DrawRect(51, y, 15, 15, Graphics.GetColorOfRGB(0, 82, 112));
            TextLayout.Draw(g, givenSkills_[i], 74, y + 2, 90, 13, SC_WINDOW_BLACK, 0);
            g.DrawString(LT("<0>個", 1), 187, y + 2, TopRight, SC_WINDOW_BLACK);
        }
        DrawCentered(g, "を手にいれました。", 164);
    }
}
