namespace form;

// What a touch changes in a page: the numbers that a touch area carries.
public partial class SubForm
{
    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        GameView.VALUE_SELECT or GameView.VALUE_SELECT2 => select_,
        GameView.VALUE_SCROLL => scrollValue_,
        GameView.VALUE_PAGE or GameView.VALUE_BUILDCATEGORY => page_,
        GameView.VALUE_VALUE1 => value1_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case GameView.VALUE_SELECT or GameView.VALUE_SELECT2: select_ = value; break;
            case GameView.VALUE_SCROLL: scrollValue_ = value; break;
            case GameView.VALUE_PAGE or GameView.VALUE_BUILDCATEGORY: page_ = value; break;
            case GameView.VALUE_VALUE1: value1_ = value; break;
            default: base.SetTouchValue(type, value); break;
        }
    }

    public override bool OnTouchEvent(TouchEvent e) => Page.OnTouchEvent(e);
}
