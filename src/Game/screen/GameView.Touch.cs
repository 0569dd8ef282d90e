namespace surface;

// What a touch does, by the kind of its area.
public partial class GameView
{
    public override void OnTouchEvent(TouchEvent e) => throw new NotImplementedException();
}
