namespace form;

// Drawings that only unopened pages share.
abstract partial class Page
{
    protected void DrawSkillIcon(Graphics g, Service? skill, int x, int y)
    {
        const int side = 16;
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_ICON_ITEM], x, y, skill == null ? 0 : side * (skill.kind_ + 1), 0, side, side);
    }

    /// <summary>Under a list: what the skill is, and what it would change.</summary>
    protected void DrawSkillEffect(Graphics g, Service skill, Service? before)
    {
        int[] gain = skill.GetItemSub(before);
        DrawCentered(g, skill.explain_, 172);
        for (int i = 0; i < 3; i++)
        {
            TextLayout.Draw(g, skillFigures_[i], 14 + 71 * i, 189, SkillFigureWidth, 13, SC_WINDOW_BLUE, 0);
            Draw_equipParam(g, i == 2 ? 227 : 73 + 71 * i, 190, gain[i]);
        }
    }

    /// <summary>Three Japanese letters; longer words are drawn narrower.</summary>
    protected const int SkillFigureWidth = 36;

    protected static readonly string[] skillFigures_ = ["品質", "話題", "在庫", "維持費"];

    /// <summary>A difference with its sign. None is not drawn.</summary>
    void Draw_equipParam(Graphics g, int x, int y, int param)
    {
        const int digitWidth = 8, plus = 10, minus = 11;
        if (param == 0) return;
        bool rises = param > 0;
        int digits = rises ? AppData.RESCOM2_SEB_NUMBER04 : AppData.RESCOM2_SEB_NUMBER05, amount = Math.Abs(param);
        apdat_.DrawNumImage(g, digits, amount, x, y, 0, TopRight);
        int signX = x - digitWidth * JInteger.ToString(amount).Length - 9;
        apdat_.DrawCommonSheet(g, signX, y, digits, rises ? AppData.RESCOM2_IMG_NUMBER04 : AppData.RESCOM2_IMG_NUMBER05, rises ? plus : minus);
    }

    protected const int SkillRows = 6;

    protected void DrawPlainButton(Graphics g, string text, int y, int width)
    {
        g.FillRect((PageSize - width) / 2, y, width, 17, SC_WINDOW_SELECT);
        DrawCentered(g, text, y + 3);
    }
}
