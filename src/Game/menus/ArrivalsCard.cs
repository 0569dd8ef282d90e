namespace form;

/// <summary>People of a district who come for the first time.</summary>
sealed class ArrivalsCard(int district, IReadOnlyList<Customer> guests) : CardPage(Joy, eventComeCustomer_animeTime[^1], skips: true)
{
    const int PeopleInRow = 17;

    /// <summary>Frames of the new people's card: its words are there, and everybody has arrived.</summary>
    static readonly int[] eventComeCustomer_animeTime = [50, 75];

    public override void Draw(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Arrivals]);
        g.ClipRect(77, 64, 133, 79, push: true);
        for (int i = 0; i < guests.Count; i++)
        {
            int x = GameUtil.RateConvert(frame_, 0, eventComeCustomer_animeTime[1], 216 + PeopleInRow * i, 98 + PeopleInRow * i, true);
            if (x > 226) break;
            DrawPerson(g, guests[i], x, 133, Step4);
            if (i == 0 && frame_ > eventComeCustomer_animeTime[1]) DrawComeFan(g, x - 17, 94 + Step4 % 2);
        }
        g.PopClip();
        PushUnrolled(g, 158, 28, eventComeCustomer_animeTime[0]);
        DrawCentered(g, LT("<0>から新しい利用客が", apdat_.apart_area[district].name_), 158, format: "10");
        DrawCentered(g, "来れるようになりました。", 174, format: "10");
        g.PopClip();
        DrawCardMark(g);
    }
}
