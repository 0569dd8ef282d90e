namespace form;

/// <summary>An investment helps against bad weather or slumps.</summary>
sealed class ProjectCard() : CardPage(NoJingle, 40, right: AppData.SOFT_MODORU)
{
    public override void Draw(Graphics g)
    {
        bool weather = type_ == SubForm.TYPE_EVENT_PROJECT_WEATHER;
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.Board]);
        DrawIconProject(g, 108, 81, weather ? 4 : 5);
        Draw_miniC(g);
        PushUnrolled(g, 147);
        DrawCentered(g, weather ? "悪天候でもお客さんが" : "お客さんが不景気に", 153);
        DrawCentered(g, weather ? "来やすくなりました!!" : "影響されにくくなりました!!", 173);
        g.PopClip();
        DrawCardMark(g);
    }
}
