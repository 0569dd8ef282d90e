/*
 * Dims the screen and shows a fixed request to restart in a centred window, with empty soft labels
 * and neither button nor touch area of its own.
 */
namespace ruvod.vavoz.form;

/// <summary>The last message: only a new start helps.</summary>
public class GameoverForm() : LibraryFormBase(FORMID_GAMEOVER)
{
    const int Width = 200, Height = 110, TextTop = 21;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", "", null, null);
        return true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.PushOrigin(0, 0, false);
        var screen = DrawShade(g, 192);
        int x = screen.Width / 2 - Width / 2, y = screen.Height / 2 - Height / 2;
        DrawWindow(g, LT("メッセージ"), x, y, Width, Height);
        // The text is centred in the 89 units left below the title.
        TextLayout.Draw(g, LT("ゲームを再起動して下さい。"), x, y + TextTop, Width, Height - TextTop, TextColor, 6, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        g.PopOrigin();
    }
}
