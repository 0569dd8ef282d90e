namespace system.form;

/// <summary>Says that the game talks to its server, until the worker behind it is done.</summary>
public class ConnectForm : MyFormBase
{
    public const int FORMID_CONNECT = 902;
    const int DotFrames = 4, Dots = 4;

    static int frame_;

    /// <summary>The worker has ended. Whoever starts one clears it: the worker may be faster than this window.</summary>
    public static volatile bool close_;

    /// <summary>Draws the window into other screens; never on the stack.</summary>
    static ConnectForm? form_ { get => Only<ConnectForm>.Value; set => Only<ConnectForm>.Value = value; }

    public ConnectForm() : base(FORMID_CONNECT) { }

    public override string ToString() => "ConnectForm";

    public override bool Init()
    {
        base.Init();
        frame_ = 0;
        SetSoftLabel("", "", null, null);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        frame_ = (frame_ + 1) % int.MaxValue;
        if (close_) Pop();
        return true;
    }

    public override void Draw(Graphics g)
    {
        const int lower = 13;
        base.Draw(g);
        Boxes.Page(g, lower, () => DrawBox(g));
    }

    void DrawBox(Graphics g)
    {
        int[] edges = DrawWindow(g, 212, 102, "", 5, 6, 7, WNDFLAG_BOX);
        int x = edges[WNDRET_BOX_LEFT] + (edges[WNDRET_BOX_RIGHT] - edges[WNDRET_BOX_LEFT]) / 2 - 19;
        int y = edges[WNDRET_BOX_TOP] + (edges[WNDRET_BOX_BOTTOM] - edges[WNDRET_BOX_TOP]) / 2 - 6;
        g.SetColor(30, 30, 30);
        g.DrawString(LF(",-20"), RuvodText.LT("通信中") + new string('.', frame_ / DotFrames % Dots), x, y, Graphics.ANCHOR_LEFT);
    }

    /// <summary>The same window in a screen that waits itself, once a picture.</summary>
    public static void DrawConnect(Graphics g)
    {
        if (form_ == null)
        {
            form_ = new();
            form_.Init();
        }
        form_.Draw(g);
        frame_ = (frame_ + 1) % int.MaxValue;
    }
}
