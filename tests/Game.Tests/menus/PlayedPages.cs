using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.menus;

/// <summary>Pages over a store, worked with the player's keys.</summary>
public abstract class PlayedPages : IDisposable
{
    protected const int Closed = -1;

    private protected readonly PlayedStore store = new();

    public void Dispose()
    {
        store.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static SubForm? Top => FormManager.GetInstance().GetTopForm() as SubForm;

    /// <summary>Type of the page that the player sees.</summary>
    protected static int TopType => Top?.type_ ?? Closed;

    protected void Open(int type, int value = 0) => Open(new SubForm(type, value));

    protected void Open(SubForm page)
    {
        store.Screen.Push(page);
        store.Program.Frames(2);
    }

    /// <summary>u, d, l, r: the arrows; s: select; 1, 2: the soft keys. A blank waits a second.</summary>
    protected void Press(string keys)
    {
        foreach (char key in keys)
        {
            if (key == ' ') store.Program.Frames(20);
            else Canvas.GetInstance().KeyClick(key switch
            {
                'u' => Canvas.KEY_UP,
                'd' => Canvas.KEY_DOWN,
                'l' => Canvas.KEY_LEFT,
                'r' => Canvas.KEY_RIGHT,
                's' => Canvas.KEY_SELECT,
                '1' => Canvas.KEY_SOFT1,
                _ => Canvas.KEY_SOFT2,
            });
            store.Program.Frames(2);    // pressed and let go
        }
    }

    protected void EverythingIsExplained() => store.Player.flg_eventAct = store.Player.flg_eventAct2 = store.Player.flg_eventAct3 = -1;

    protected void WithoutDisk(Action action) => store.Program.WithoutDisk(action);

    protected void CloseTalks()
    {
        while (TopType == SubForm.TYPE_TALK) Press("s");
    }
}
