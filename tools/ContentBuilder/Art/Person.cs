using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

public enum Pose { Stand, NearStep, Pass, FarStep, Reach, Bow, Hop, Cheer, LetDown }

/// <summary>Paints a person layer by layer, from the legs to the hat. Every picture is a cell of 16 × 24 with the feet on its lowest row.</summary>
public sealed class Person(Look look)
{
    public const int Width = 16, Height = 24;

    // Rows of the grids, from the top of the hair; above them is room for hats and for a hop.
    const int Room = 6, Chest = 10, Hip = 16, Rows = Room + 22;

    // Rows left out one after the other when somebody is short: of legs and body in turn.
    static readonly int[] Shortened = [Hip + 2, Chest + 3, Hip + 1, Chest + 4];

    // How far a hat stands above the hair: its wearer is that much shorter, so that all fit the cell.
    static readonly Dictionary<string, int> HatRise = new()
    {
        ["chef"] = 2, ["pill"] = 2, ["beanie"] = 2, ["fedora"] = 2, ["sun"] = 2, ["beret"] = 1, ["tophat"] = 1, ["ears"] = 1,
    };

    bool BareLegs => look.Legs.Cut != "pants";
    Ramp Sleeve => look.Top.Cut is "uniform" or "overall" ? Ramp.White : look.Top.Colour;
    Ramp Legs => look.Legs.Colour with { Dark = look.Shoes.Base };

    /// <summary>From the side, half turned to the viewer.</summary>
    public Canvas Side(Pose pose, bool right = false)
    {
        var figure = new Canvas(Width, Rows);
        int sink = pose switch { Pose.NearStep or Pose.FarStep or Pose.LetDown => 1, Pose.Hop => -1, _ => 0 };
        int step = pose switch { Pose.NearStep => 1, Pose.Pass => 2, Pose.FarStep => 3, _ => 0 };

        if (pose == Pose.Hop) Lay(BareLegs ? "legs-hop-bare" : "legs-hop", Hip - 1, Legs, look.Skin);
        else Lay($"legs-{look.Legs.Cut}-{step}", Hip, Legs, look.Skin);
        if (look.Top.Cut == "coat" && pose != Pose.Hop) Lay("tail-coat", Hip, look.Top.Colour, lit: true);
        Wear("pack", sink);
        Lay("top-" + look.Top.Cut, Chest + sink, look.Top.Colour, lit: true);

        if (pose is Pose.Hop or Pose.Cheer) Lay("arm-up", Chest - 3 + sink, Sleeve, look.Skin);
        else Lay(pose == Pose.Reach ? "arm-reach" : step is 1 or 3 ? "arm-" + step : "arm-0", Chest + 1 + sink, Sleeve, look.Skin);

        int head = pose == Pose.Bow ? 2 : sink;
        Lay(pose is Pose.Hop or Pose.Cheer ? "face-happy-L" : pose is Pose.LetDown or Pose.Bow ? "face-sad-L" : "face-L", head, default, look.Skin);
        Wear("beard", head);
        Wear("moustache", head);
        Lay($"hair-{look.Hair.Cut}-L", head, look.Hair.Colour, look.Skin, lit: true);
        foreach (string thing in (string[])["glasses", "shades", "scarf", "bag", "cane"]) Wear(thing, head);
        if (look.Hat is var (hat, colour)) Lay($"hat-{hat}-L", head - HatRise.GetValueOrDefault(hat), colour, lit: true);
        return Finish(figure);

        void Wear(string thing, int row)
        {
            foreach ((string name, Ramp colour) in look.With) if (name == thing) Lay($"acc-{name}-L", row, colour, look.Skin);
        }

        void Lay(string grid, int row, Ramp first, Ramp second = default, bool lit = false)
        {
            Canvas part = Grid.Named(grid).Paint(first, second);
            figure.Put(right ? Mirrored(part, lit ? first : default) : part, 0, Room + row);
        }
    }

    public Canvas Front() => Finish(PaintFront());

    /// <summary>Seated, seen from the front; a table may hide the legs.</summary>
    public Canvas Seated(bool eating) => Finish(PaintFront(seated: true, eating));

    /// <summary>From behind, the head turned a little to one side.</summary>
    public Canvas Back(bool right)
    {
        var figure = new Canvas(Width, Rows);
        LayBody(figure, "tee", Sleeve, 0);
        foreach ((string name, Ramp colour) in look.With) if (name == "pack") Pack(figure, colour);

        (string cut, Ramp hair) = look.Hair;
        Canvas head = Grid.Named($"hair-{cut}-F").Paint(hair, look.Skin).Cut(0, 0, Width, Hip);
        Ramp crown = cut == "bald" ? look.Skin : hair;
        head.Spans(0, 3, crown.Base, "5-11 3-11 3-11 3-11 3-11 3-11 4-11");
        head.Column(12, 4, 8, crown.Shade);
        if (cut == "bald") head.Spans(0, 6, hair.Base, "3-12 3-12 3-12 4-11");
        head.Row(5, 10, Chest, Falls(cut) ? hair.Shade : look.Skin.Shade);
        if (Falls(cut)) head.Spans(0, Chest - 1, hair.Base, "3-12 3-11 3-11 4-10");
        else head.Spans(0, 6, look.Skin.Base, "3-4 3-4 3");
        figure.Put(right ? Mirrored(head, crown) : head, 0, Room);
        LayHat(figure, 0);
        return Finish(figure);
    }

    /// <summary>Hair that hides the neck.</summary>
    static bool Falls(string cut) => cut is "long" or "wavy";

    static void Pack(Canvas figure, Ramp colour)
    {
        const int Top = Room + Chest + 1;
        figure.Plate(4, Top, 8, 6, colour.Base);
        figure.Row(5, 10, Top, colour.Light);
        figure.Row(4, 11, Top + 3, colour.Shade);
    }

    Canvas PaintFront(bool seated = false, bool eating = false)
    {
        var figure = new Canvas(Width, Rows);
        int sink = seated ? 2 : 0;
        LayBody(figure, look.Top.Cut, look.Top.Colour, sink, seated);
        Put("face-F", sink, default, look.Skin);
        foreach ((string name, Ramp colour) in look.With) if (name is "beard" or "moustache") Put($"acc-{name}-F", sink, colour, look.Skin);
        Put($"hair-{look.Hair.Cut}-F", sink, look.Hair.Colour, look.Skin);
        foreach ((string name, Ramp colour) in look.With) if (name is not ("beard" or "moustache")) Put($"acc-{name}-F", sink, colour);
        LayHat(figure, sink);
        if (eating) Put("arm-eat-F", Chest - 1 + sink, Sleeve, look.Skin);
        return figure;

        void Put(string grid, int row, Ramp first, Ramp second = default) => figure.Put(grid, 0, Room + row, first, second);
    }

    void LayBody(Canvas figure, string top, Ramp colour, int sink, bool seated = false)
    {
        if (seated) figure.Put(BareLegs ? "seat-bare" : "seat-covered", 0, Room + Hip + 2, Legs, look.Skin);
        else figure.Put("legsF-" + look.Legs.Cut, 0, Room + Hip, Legs, look.Skin);
        if (top == "coat" && !seated) figure.Put("tailF-coat", 0, Room + Hip, look.Top.Colour);
        figure.Put("topF-" + top, 0, Room + Chest + sink, colour, look.Skin);
    }

    void LayHat(Canvas figure, int sink)
    {
        if (look.Hat is not var (hat, colour)) return;
        figure.Put(hat == "cap" ? "hat-cap-F" : $"hat-{hat}-L", 0, Room + sink - HatRise.GetValueOrDefault(hat), colour);
    }

    /// <summary>Turned round, but still lit from the left: light and shade stay where they were.</summary>
    static Canvas Mirrored(Canvas part, Ramp lit)
    {
        var turned = new Canvas(part.Width, part.Height);
        turned.Put(part, 0, 0, mirrored: true);
        if (lit == default) return turned;
        for (int y = 0; y < part.Height; y++)
        {
            for (int x = 0; x < part.Width; x++)
            {
                if (!IsOf(turned[x, y])) continue;
                if (IsOf(part[x, y])) turned[x, y] = part[x, y];
                else if (turned[x, y] == lit.Light) turned[x, y] = lit.Base;
            }
        }
        return turned;

        bool IsOf(Colour colour) => colour != None && (colour == lit.Light || colour == lit.Base || colour == lit.Shade);
    }

    /// <summary>Height, girth and contour, the same for every pose.</summary>
    Canvas Finish(Canvas figure)
    {
        int left = Math.Max((int)look.Build, look.Hat is var (hat, _) ? HatRise.GetValueOrDefault(hat) : 0);
        int[] omitted = Shortened[..left];
        var form = new Canvas(Width, Rows);
        int to = Rows - 1;
        for (int row = Rows - 1; row >= 0; row--)
        {
            if (omitted.Contains(row - Room)) continue;
            form.Put(figure.Cut(0, row, Width, 1), 0, to--);
        }
        if (look.Broad) Widen(form, Room + Chest + 1 + left);
        return form.Outlined().Cut(0, Rows - Height, Width, Height);
    }

    /// <summary>A column more in the middle of the body.</summary>
    static void Widen(Canvas form, int from)
    {
        for (int y = from; y < Rows - 1; y++)
        {
            for (int x = 2; x < 7; x++) form[x, y] = form[x + 1, y];
        }
    }
}
