namespace form;

// The table of pages. Each family of pages enters its own here, from its own file.
public partial class SubForm
{
    /// <summary>
    /// What one type of page adds to the frame. Its update says itself what closes the page: most end with
    /// <see cref="CloseOnBack"/>. Without a drawing there is nothing to see.
    /// </summary>
    sealed record Page(Action<SubForm> Update, Action<SubForm, Graphics>? Draw = null, Action<SubForm>? Init = null)
    {
        /// <summary>Words of the left and the right soft key.</summary>
        public (int Left, int Right) Keys { get; init; } = (AppData.SOFT_NONE, AppData.SOFT_MODORU);

        /// <summary>Visible under pages of other types, too.</summary>
        public bool Stays { get; init; }

        /// <summary>Only cards have one.</summary>
        public Func<SubForm, Course>? Course { get; init; }
    }

    static readonly (int, int) NoKeys = (AppData.SOFT_NONE, AppData.SOFT_NONE);

    static Page Card(Action<SubForm> update, Action<SubForm, Graphics>? draw, Action<SubForm>? init, Func<SubForm, Course> course) =>
        new(update, draw, init) { Keys = NoKeys, Course = course };

    /// <summary>For types without content, which nothing opens: there is nothing to see, but they can be closed.</summary>
    static readonly Page emptyPage_ = new(page => page.CloseOnSelectOrBack(), (_, _) => GameView.AddTouch(GameView.ID_DLGCMD));

    static readonly Page?[] pages_ = new Page?[TypeCount];

    static SubForm()
    {
        AddTalkPages();
        AddMenuPages();
        AddReadingPages();
        AddSettingPages();
        AddClearPointPages();
        AddBuildPages();
        AddStorePages();
        AddSpecialFloorPages();
        AddTenantPages();
        AddTenantListPages();
        AddBonusPages();
        AddSkillShopPages();
        AddServicePages();
        AddCustomerPages();
        AddAreaPages();
        AddRivalPages();
        AddClerkPages();
        AddRankingPages();
        AddAdvertPages();
        AddCardPages();
        AddUnopenedPages();
    }

    Page Kind => pages_[type_] ?? emptyPage_;

    void CloseOnSelectOrBack()
    {
        if (Confirmed) Pop();
        else CloseOnBack();
    }
}
