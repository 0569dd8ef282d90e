namespace form;

// What a touch changes in a page: numbers that a touch area carries, and the arrows and tabs of some pages.
public partial class SubForm
{
    const int Tabs = 3, ArrowSpeed = 10;

    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        GameView.VALUE_SELECT or GameView.VALUE_SELECT2 => select_,
        GameView.VALUE_SCROLL => scrollValue_,
        GameView.VALUE_BUILDCATEGORY => buildCategory_,
        GameView.VALUE_PAGE => page_,
        GameView.VALUE_VALUE1 => value1_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case GameView.VALUE_SELECT or GameView.VALUE_SELECT2: select_ = value; break;
            case GameView.VALUE_SCROLL: scrollValue_ = value; break;
            case GameView.VALUE_BUILDCATEGORY: buildCategory_ = value; break;
            case GameView.VALUE_PAGE: page_ = value; break;
            case GameView.VALUE_VALUE1: value1_ = value; break;
            default: base.SetTouchValue(type, value); break;
        }
    }

    public override bool OnTouchEvent(TouchEvent e)
    {
        int id = e.component.id;
        switch (type_)
        {
            case TYPE_BUILD when id == GameView.ID_ARROW && e.type == TouchEvent.TYPE_CLICK:
                ShowTouchedArrow(e.component);
                TouchBuildTab(e.component, buildCategory_ + Direction(e.component));
                return false;

            case TYPE_BUILD when id == GameView.ID_DLGSEL:
                int tab = (short)e.component.value;
                if (e.type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER && tab != buildCategory_) TouchBuildTab(e.component, tab);
                return false;

            case TYPE_DEPART_INFO or TYPE_TENANT_INFO_2 when id == GameView.ID_DLGPAGE:
                if (e.type == TouchEvent.TYPE_DOWN)
                {
                    select_ = select_ == 0 ? 1 : 0;
                    ShowTouchedArrow(e.component);
                }
                return false;

            case TYPE_CUSTOMER_LIST when id == GameView.ID_DLGPAGE:
                if (e.type == TouchEvent.TYPE_DOWN)
                {
                    ChangeCustomerTab(page_ + Direction(e.component));
                    ShowTouchedArrow(e.component);
                }
                return false;

            default: return true;
        }
    }

    static int Direction(TouchComponent arrow) => (short)arrow.value == GameView.KEYID_LEFT ? -1 : 1;

    /// <summary>It slides away to its side.</summary>
    static void ShowTouchedArrow(TouchComponent arrow)
    {
        int direction = Direction(arrow);
        view_.AddEffect(TouchEffect.ID_BUTTON, arrow.paintX, arrow.paintY, direction < 0 ? GameView.TEX_LEFT_ARW_L : GameView.TEX_RIGHT_ARW_L, arrow).vx_ =
            direction * ArrowSpeed;
    }

    /// <summary>A tab that was opened by a touch flashes.</summary>
    void TouchBuildTab(TouchComponent touched, int tab)
    {
        ChangeBuildTab(tab);
        view_.AddEffect(TouchEffect.ID_BUILDTAB, touched.paintX, touched.paintY, -1, touched);
    }

    /// <summary>Opens a tab of the list of buildings, at its top. The last one explains itself once in a game.</summary>
    void ChangeBuildTab(int tab)
    {
        const int special = 2, specialTalk = 65;
        buildCategory_ = (tab + Tabs) % Tabs;
        select_ = scrollValue_ = 0;
        if (buildCategory_ == special) TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_OPENMENU_SPECIAL, specialTalk);
    }

    /// <summary>Opens a tab of the list of customers, at its top.</summary>
    void ChangeCustomerTab(int tab)
    {
        page_ = (tab + Tabs) % Tabs;
        select_ = scrollValue_ = 0;
        CreateCustomerList(page_);
    }
}
