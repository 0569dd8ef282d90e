namespace form;

/// <summary>The slots of a shop, with the skills in them.</summary>
sealed class SlotsPage(TenantData shop) : Page(AppData.SOFT_REMOVE)
{
    const int SlotsInColumn = 5, SlotColumns = 2;

    public override void Update()
    {
        // The list of skills has closed, and after it the card that shows the change.
        if (TakeAnswer() is >= 0 and var skill)
        {
            shop.PutSkill(select_, skill);
            shop.SetParamData();
        }
        select_ = MoveInSlots(select_, shop.num_serviceEquip, UpDown, Sideways);
        if (Confirmed) Push(form_.dialog_ = new SubForm(SubForm.TYPE_SKILL_ALL, new KnownSkills(shop, SkillIn(select_))));
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_REMOVE))
        {
            shop.TakeSkill(select_);
            shop.SetParamData();
        }
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        const int rowHeight = 16, columnWidth = 100;
        DrawWindow(g, 222, 170, "ｽｷﾙ装備", 17, 74, 224, 168);
        DrawShopHeader(g, shop, 59);
        for (int slot = 0; slot < shop.num_serviceEquip; slot++)
        {
            var (left, top) = Corner(slot);
            var skill = SkillIn(slot);
            DrawSkillIcon(g, skill, 24 + left, top);
            if (slot == select_) g.FillRect(40 + left, top, 80, 17, SC_WINDOW_SELECT);
            TextLayout.Draw(g, skill?.name_ ?? "装備無し", 44 + left, top + 2, 76, 13, skill == null ? SC_WINDOW_GRAY : SC_WINDOW_BLACK, 0);
        }
        var (x, y) = Corner(select_);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_FINGER_L]?.Draw(g, 122 + x, 8 + y, apdat_.resCom2_.img, -1);
        if (SkillIn(select_) is { } chosen) DrawSkillEffect(g, chosen, null);
        else DrawCentered(g, "決定ｷｰで装備を追加します。", 172);

        static (int X, int Y) Corner(int slot) => (columnWidth * (slot / SlotsInColumn), 81 + rowHeight * (slot % SlotsInColumn));
    }

    Service? SkillIn(int slot) => slot < shop.num_serviceEquip && shop.service_id[slot] is >= 0 and var id ? apdat_.service[id] : null;

    /// <summary>Slots stand in columns of five. Up and down stay in their column, sideways keys lead to the other one.</summary>
    internal static int MoveInSlots(int slot, int count, int upDown, int sideways)
    {
        int top = slot / SlotsInColumn * SlotsInColumn, height = Math.Min(SlotsInColumn, count - top);
        if (upDown != 0 && height > 0) slot = top + (slot - top + upDown + height) % height;
        if (sideways != 0 && count > SlotsInColumn) slot = Math.Min((slot + SlotsInColumn) % (SlotColumns * SlotsInColumn), count - 1);
        return slot;
    }
}
