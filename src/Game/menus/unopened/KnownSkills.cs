namespace form;

/// <summary>The skills that the player holds, one of which goes into a slot.</summary>
/// <param name="before">What lies there now.</param>
sealed class KnownSkills(TenantData shop, Service? before) : Page(AppData.SOFT_EXPLAIN)
{
    readonly List<Service> service_v = [];

    public override void Init()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_numFind[skill.id_]));
    }

    public override void Update()
    {
        var skill = ChooseIn(service_v, SkillRows);
        if (Confirmed)
        {
            if (skill == null || p_data.item_numHave[skill.id_] < 1) return;
            Pop(skill.id_);
            Push(new SubForm(SubForm.TYPE_SKILL_EQUIPCHANGE, new SkillCard(shop, skill, before)));
        }
        else if (skill != null && apdat_.IsPushSoftLabel(AppData.SOFT_EXPLAIN)) formMan_.Push(SubForm.MakeDialog(skill.explain_));
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        const int rowHeight = 16;
        DrawWindow(g, 222, 170, "ｽｷﾙ一覧", 17, 55, 224, 168);
        for (int i = scrollValue_; i < Math.Min(service_v.Count, scrollValue_ + SkillRows); i++)
        {
            var skill = service_v[i];
            int y = 66 + rowHeight * (i - scrollValue_), copies = p_data.item_numHave[skill.id_], color = copies > 0 ? SC_WINDOW_BLACK : SC_WINDOW_GRAY;
            g.DrawString($"No.{skill.id_ + 1}", 30, y, TopLeft, SC_WINDOW_GRAY);
            DrawSkillIcon(g, skill, 66, y - 3);
            if (i == select_) g.FillRect(82, y - 3, 137, rowHeight, SC_WINDOW_SELECT);
            string held = LT("<0>個", copies);
            TextLayout.Draw(g, skill.name_, 88, y - 1, 120 - g.StringWidth(held), 13, color, 0);
            g.DrawString(held, 212, y, TopRight, color);
        }
        if (select_ < service_v.Count) DrawSkillEffect(g, service_v[select_], before);
        apdat_.DrawVerticalScroll2(g, 225, 57, 4, 110, scrollValue_, service_v.Count - 1, SkillRows);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_FINGER_L]?.Draw(g, 220, 71 + rowHeight * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }
}
