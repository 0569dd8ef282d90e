namespace form;

/// <summary>A guest, and what would make a regular of him.</summary>
sealed class GuestPage : CustomerPage
{
    TextLayout textLay_ = null!;

    /// <summary>That of the best shop of the kind that he waits for.</summary>
    string quality_ = "";

    public override void Init()
    {
        var shops = p_data.tenantData_v.Where(shop => Shown.toRegular_kind.Contains(shop.parent.chip_tenant!.id_)).ToArray();
        quality_ = shops.Length == 0 ? "その店はまだない" : LT("いまの品質は<0>", Comma(shops.Max(shop => shop.GetQuality())));
        textLay_ = Typed(new TextLayout(), 180, 60, lineSpace: 2);
        textLay_.SetText(InPhrases(Shown.toRegular_hint.Split('\t')[0], 15, 3));
    }

    public override void Update()
    {
        textLay_.Frame();
        if (Confirmed) Follow();
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        var guest = Shown;
        DrawWindow(g, 222, 151, "一見情報", 17, 65, 224, 175);
        apdat_.DrawBox2(g, 24, 91, 219, 140);
        int needed = guest.toRegular_numCome.Length > 0 ? guest.toRegular_numCome[0] : 0;
        string condition = LT(guest.toRegular_hintParam), count = Comma(needed), result = LT("で常連に変化");
        DrawPieces(g, 74, (condition, Jp() ? 3 : 7, SC_WINDOW_GRAY), (count, 3, SC_WINDOW_BLUE), (result, 0, SC_WINDOW_BLACK));
        textLay_.Draw(g, 32, 95);
        g.DrawImage(apdat_.resHuman_.img[guest.imgId_], 161, 141, 0, 0, 14, 23);
        TextLayout.Draw(g, guest.job_, 40, 144, 110, 13, SC_WINDOW_BLACK, 0);
        TextLayout.Draw(g, quality_, 40, 159, 110, 13, SC_WINDOW_GRAY, 0);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_WNDCORNER2]?.DrawFrame(g, 159, 137, apdat_.resCom2_.img, 4, -1);
        DrawCommand(g, CanFollow ? "追跡する" : "閉じる", 120, 178);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}
