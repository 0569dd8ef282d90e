namespace Brenquist.Play;

/// <summary>One thing that the drawing kit can do, painted on 80 × 80 units, and the pixels that decide.</summary>
sealed record Tile(string Name, Action<Graphics> Paint, params (int X, int Y, Rgba Color)[] Expected);

/// <summary>A board of tiles, painted on the screen and below it once more in an offscreen.</summary>
sealed class DrawingKitProgram : HostProgram
{
    public const int Columns = 8, Side = 80;

    readonly Tile[] tiles;
    readonly FormManagerBase forms = new();
    Offscreen? copy;

    public DrawingKitProgram(Tile[] tiles)
    {
        this.tiles = tiles;
        Init(this);
        TerminateCheckEnable = false;
    }

    public int Height => HeightOf(tiles);

    public static int HeightOf(Tile[] tiles) => (tiles.Length + Columns - 1) / Columns * Side;

    /// <summary>The packaged files are the game's.</summary>
    protected override void OnUpdate()
    {
        forms.Execute();
        if (forms.GetFormsNum() > 0) return;
        copy ??= Offscreen.CreateOffscreen((g, target) =>
        {
            target.Clear(0);
            Paint(g);
            return true;
        }, null, Layout, 0, 1);
    }

    void Layout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
        (width, height, format, filter) = (Columns * Side, Height, Image.Format.ARGB32, Image.Filter.Point);

    void Paint(Graphics g)
    {
        for (int i = 0; i < tiles.Length; i++)
        {
            g.BeginState();
            g.PushOrigin(i % Columns * Side, i / Columns * Side, false);
            g.FillRect(0, 0, Side, Side, Graphics.WHITE);
            g.DrawRect(0, 0, Side - 1, Side - 1, Graphics.SILVER);
            tiles[i].Paint(g);
            g.EndState();
        }
    }

    protected override void OnDraw()
    {
        if (Canvas.GetInstance().BeginPaint() is not { } g) return;
        if (forms.GetFormsNum() > 0)
        {
            g.Scale(GetScaleRatio(false));
            forms.Draw(g);
            forms.OnDraw();    // there are no surfaces, so it only makes the form ready for its next update
        }
        else
        {
            Paint(g);
            if (copy != null) g.DrawImage(copy.Image, 0, Height);
        }
        Canvas.GetInstance().EndPaint();
    }
}

/// <summary>What screens can draw with, each on a tile of its own. Look at the board's picture.</summary>
static partial class DrawingKitScenario
{
    static readonly Rgba White = new(255, 255, 255, 255), Red = new(255, 0, 0, 255), Lime = new(0, 255, 0, 255), Blue = new(0, 0, 255, 255);

    public static int Board()
    {
        Tile[] tiles = [.. Pictures, .. Shared, .. Order, .. Shapes, .. Materials, .. Letterings];
        var options = new MachineOptions { Title = "Brenquist drawing kit", Width = DrawingKitProgram.Columns * DrawingKitProgram.Side, Height = 2 * DrawingKitProgram.HeightOf(tiles), Clock = new StepClock(), Locale = "ja-JP" };
        DrawingKitProgram program = null!;
        return Driver.Run(options, _ => program = new(tiles), play =>
        {
            play.Frames(1);
            MakeLettering(play, program);
            play.Frames(8);
            play.Picture("drawing-kit");
            play.Do(() =>
            {
                using var board = play.Machine.Capture();
                for (int i = 0; i < tiles.Length; i++)
                    foreach (var (x, y, color) in tiles[i].Expected)
                        foreach (int top in new[] { 0, program.Height })
                        {
                            int column = i % DrawingKitProgram.Columns * DrawingKitProgram.Side + x, row = i / DrawingKitProgram.Columns * DrawingKitProgram.Side + y;
                            play.Check.Near($"{tiles[i].Name} {(top == 0 ? "on the screen" : "in an offscreen")} at {x}, {y}", color, board.Pixels[(top + row) * board.Width + column]);
                        }
            });
        });
    }
}
