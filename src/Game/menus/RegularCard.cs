namespace form;

/// <summary>A guest has become a regular.</summary>
/// <param name="shop">Where he became one.</param>
sealed class RegularCard(Customer regular, ChipModel shop) : CardPage(Joy, 60, skips: true, back: false)
{
    const int GivesShopTalk = 123, GivesFriendTalk = 120, GivesHeartsTalk = 122, GivesMoneyTalk = 121,
        GiftsTalk = 61, DelvaneTalk = 112;

    /// <summary>Each page opens above the one before: the gift, the words of who gives it, those of who comes with it, what gifts are.</summary>
    protected override void Close()
    {
        Pop();
        if (regular.regularBonus_id_ == Customer.REGULAR_BONUS_ID_NONE) return;
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_REGULARBONUS, GiftsTalk);
        if (regular.regularBonus_id_ == Customer.REGULAR_BONUS_ID_CUSTOMER)
        {
            if (regular.regularBonus_param_ == Customer.ID_QUIBBET) Talk(SubForm.QuibbetTalk);
            if (regular.regularBonus_param_ == Customer.ID_DELVANE) Talk(DelvaneTalk);
        }
        var (bit, talk) = regular.regularBonus_id_ switch
        {
            Customer.REGULAR_BONUS_ID_TENANT => (PlayerData.EVENT_ACT2_RBONUS_TENANT, GivesShopTalk),
            Customer.REGULAR_BONUS_ID_CUSTOMER => (PlayerData.EVENT_ACT2_RBONUS_FREND, GivesFriendTalk),
            Customer.REGULAR_BONUS_ID_HEART => (PlayerData.EVENT_ACT2_RBONUS_HEART, GivesHeartsTalk),
            Customer.REGULAR_BONUS_ID_MONEY => (PlayerData.EVENT_ACT2_RBONUS_MONEY, GivesMoneyTalk),
            _ => (0, 0),
        };
        if (bit != 0 && AppData.FirstTime(ref p_data.flg_eventAct2, bit))
        {
            var words = SubForm.MakeTalkForm(talk, apdat_.save_.strs[AppData.SAVES_NAME]);
            words.humanCharaIndex_ = regular.id_;
            Push(words);
        }
        Open(SubForm.TYPE_EVENT_NEWREGULAR_BONUS, regular.id_);
    }

    /// <summary>The next card would have handed over his gift.</summary>
    public override bool Settle()
    {
        p_data.Receive(regular);
        return true;
    }

    public override void Draw(Graphics g)
    {
        DrawEventWindow(g, apdat_.resCom2_.img[Pictures.Common2.Hall]);
        DrawPerson(g, regular, 120, 118, Step4);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_REGULAR_STAR], 112, 94);
        DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordHello], "よろしく", 120, 79 + Step4 % 2, Graphics.GetColorOfRGB(16, 56, 58));
        Draw_miniC(g);
        PushUnrolled(g, 149);
        string number = $"{regular.id_} {LT(regular.name_)}";
        DrawCentered(g, Jp() ? $"No.{number}さん" : LT("No.<0>", number), 149, format: "10");
        DrawCentered(g, LT("<0>に満足して", shop.name_), 165, format: "10");
        DrawCentered(g, "ごひいきの常連になりました!!", 181, SC_WINDOW_BLUE, "10");
        g.PopClip();
        DrawCardMark(g);
    }
}
