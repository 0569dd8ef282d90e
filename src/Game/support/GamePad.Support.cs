namespace surface;

// The key that leads to the game's site, held on the title, opens the screen that sends saved games away.
public partial class GamePad
{
    const int WebHeld = 5000;

    /// <summary>When it was touched; 0 while it isn't.</summary>
    long webTouchBegin_;

    void WatchWebKey(int type)
    {
        long now = JSystem.CurrentTimeMillis();
        if (type == TouchEvent.TYPE_DOWN) webTouchBegin_ = now;
        else if (type is TouchEvent.TYPE_LOST or TouchEvent.TYPE_CANCEL) webTouchBegin_ = 0;
        else if (type == TouchEvent.TYPE_ON && webTouchBegin_ > 0 && now - webTouchBegin_ > WebHeld && FormManager.GetInstance().GetTopForm() is TitleForm)
        {
            webTouchBegin_ = 0;
            FormManager.GetInstance().Push(new SpForm());
        }
    }
}
