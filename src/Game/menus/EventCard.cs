namespace form;

/// <summary>News of the store, one item after the other.</summary>
/// <param name="eventIds">Kinds of the items.</param>
sealed class EventCard(int[] eventIds, string[] eventTexts)
    : CardPage(eventIds[0] == EVENT_HAPPY ? Joy : Sorrow, 60, skips: true, back: false, right: AppData.SOFT_MODORU)
{
    const int EVENT_HAPPY = 0, EVENT_UNHAPPY = 1, EVENT_SPECIAL = 2;

    /// <summary>How far the two of the picture stand above the ground, by half the frames.</summary>
    static readonly int[]
        EVENT_HAPPY_ANIME_OY = [13, 11, 10, 9, 7, 6, 5, 4, 3, 2, 1, 0, 0, 0, 0, 0, 1, 1, 2, 3, 3, 2, 2, 1, 1, 0, 0],
        EVENT_SAD_ANIME_OY = [0, 0, 1, 1, 2, 2, 3, 4, 4, 5, 5, 6, 6, 7, 7, 6, 5, 4, 3, 2, 1, 1, 1, 2, 3];

    internal string[] Texts => eventTexts;

    protected override void Close()
    {
        if (page_ == eventTexts.Length - 1) Pop();
        else page_++;
    }

    public override void Draw(Graphics g)
    {
        bool happy = eventIds[0] == EVENT_HAPPY;
        DrawEventWindow(g, eventIds[0] == EVENT_SPECIAL ? null : happy ? apdat_.resCom2_.img[Pictures.Common2.Hall] : apdat_.resEvent_.img[Pictures.Event.Gloom]);
        if (happy) Draw_miniC(g);
        else if (eventIds[0] == EVENT_UNHAPPY) Draw_miniC_sad(g);
        PushUnrolled(g, 147, 48);
        TextLayout.Draw(g, eventTexts[page_], 33, 147, 174, 49, TalkColor, 4, Graphics.ANCHOR_CENTER);
        g.PopClip();
        DrawCardMark(g);
        if (eventIds[0] == EVENT_SPECIAL) return;
        var (sheet, picture) = happy ? (Sheets.Event.Happy, Pictures.Event.Happy) : (Sheets.Event.Sad, Pictures.Event.Sad);
        int[] heights = happy ? EVENT_HAPPY_ANIME_OY : EVENT_SAD_ANIME_OY;
        int y = 140 + heights[Math.Min(frame_ / 2, heights.Length - 1)];
        g.PushClip(0, 61, PageSize, 79);
        for (int i = 0; i < 2; i++) apdat_.DrawSeb(g, 98 + 44 * i, y, apdat_.resEvent_.seb[sheet], apdat_.resEvent_.img[picture], i);
        g.PopClip();
    }

    /// <summary>They hang their heads.</summary>
    void Draw_miniC_sad(Graphics g)
    {
        const int firstPose = 3, poses = 2, poseFrames = 8;
        for (int i = 0; i < miniCharacters_.Length; i++) DrawMini(g, i, i is 0 or 3 ? 132 : 129, firstPose + frame_ / poseFrames % poses);
    }
}
