using System.Runtime.InteropServices;

namespace Brenquist.Engine;

/// <summary>A recorded picture: quads and texts in the order in which they were drawn. Recording allocates nothing once it has grown.</summary>
public sealed partial class DrawList
{
    internal enum CommandKind : byte { Quads, Text }

    /// <summary>What lies outside isn't drawn.</summary>
    internal readonly record struct Clip(int X, int Y, int Width, int Height)
    {
        public bool IsEmpty => Width <= 0 || Height <= 0;
    }

    internal record struct Command
    {
        public CommandKind Kind;
        public BlendState Blend;
        public MaskUse Mask;
        public Clip? Clip;
        public Texture? Texture;
        public Shading? Shading;
        public Typeface? Face;
        public TextStyle Style;
        public int Size, Start, Count;
        public float X, Y;
        public Rgba Color;
    }

    Command[] commands = new Command[64];
    Vertex[] vertices = new Vertex[256];
    char[] characters = new char[256];
    int commandCount, vertexCount, characterCount, letGo;
    Clip? clip;

    public BlendState Blend { get; set; }
    public MaskUse Mask { get; set; }

    /// <summary>Of quads; texts are letters, whatever it is.</summary>
    public Shading? Shading { get; set; }

    internal ReadOnlySpan<Command> Commands => commands.AsSpan(0, commandCount);
    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    internal ReadOnlySpan<char> Characters => characters.AsSpan(0, characterCount);

    /// <summary>Whole target pixels, for everything that follows; an empty rectangle lets nothing through.</summary>
    public void SetClip(int x, int y, int width, int height) => clip = new(x, y, Math.Max(0, width), Math.Max(0, height));
    public void ClearClip() => clip = null;

    /// <summary>Four corners to fill, going round; a triangle has its last corner twice. No texture: plain colour.</summary>
    public Span<Vertex> Quad(Texture? texture)
    {
        if (vertexCount + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (commandCount == 0 || !Continues(ref commands[commandCount - 1], texture))
        {
            ref Command command = ref Next(CommandKind.Quads);
            (command.Texture, command.Shading) = (texture, Shading);
            command.Start = vertexCount;
            texture?.Hold();
        }
        commands[commandCount - 1].Count += 4;
        vertexCount += 4;
        var corners = vertices.AsSpan(vertexCount - 4, 4);
        corners.Clear();    // what a caller leaves out is 0, not what the last frame had here
        return corners;
    }

    bool Continues(ref Command last, Texture? texture) =>
        last.Kind == CommandKind.Quads && ReferenceEquals(last.Texture, texture) && last.Blend == Blend && last.Mask == Mask && last.Shading == Shading
        && noJoin != commandCount && (!ordered || keys![commandCount - 1].Order == order)
        && last.Clip == clip;

    /// <summary>x, y are the top left of the line box; both are rounded to whole pixels, so that letters stay sharp.</summary>
    public void Text(Typeface face, int size, TextStyle style, ReadOnlySpan<char> text, float x, float y, Rgba color)
    {
        if (text.IsEmpty) return;
        int start = AddCharacters(text);
        ref Command command = ref Next(CommandKind.Text);
        (command.Face, command.Size, command.Style, command.Color) = (face, size, style, color);
        (command.X, command.Y) = (MathF.Floor(x + 0.5f), MathF.Floor(y + 0.5f));
        (command.Start, command.Count) = (start, text.Length);
    }

    ref Command Next(CommandKind kind)
    {
        if (commandCount == commands.Length) Array.Resize(ref commands, commands.Length * 2);
        ref Command command = ref commands[commandCount++];
        command = new Command { Kind = kind, Blend = Blend, Mask = Mask, Clip = clip };
        if (ordered) AddKey(commandCount - 1);
        return ref command;
    }

    public bool IsEmpty => commandCount == 0;

    /// <summary>A picture that it shows was disposed: played again, the list would lack it.</summary>
    public bool IsBroken
    {
        get
        {
            foreach (ref readonly Command command in Commands)
                if (command is { Count: > 0, Texture.Disposed: true }) return true;
            return false;
        }
    }

    /// <summary>It was played for the first time: from now on its pictures may change.</summary>
    internal void LetGo()
    {
        for (; letGo < commandCount; letGo++) commands[letGo].Texture?.LetGo();
    }

    /// <summary>Empties the list; no clip, plain blending.</summary>
    public void Clear()
    {
        LetGo();
        letGo = 0;
        commands.AsSpan(0, commandCount).Clear();
        (commandCount, vertexCount, characterCount) = (0, 0, 0);
        (Blend, Mask, Shading) = (BlendState.Over, MaskUse.None, null);
        ClearOrder();
        ClearClip();
    }

    /// <summary>The same number for the same picture, whose textures hold the same pixels.</summary>
    internal int Fingerprint()
    {
        var hash = new HashCode();
        foreach (ref readonly Command command in Commands)
        {
            hash.Add(command);
            if (command.Texture is { } texture) hash.Add((texture.Version, texture.Smooth, texture.Repeats));
            if (command.Shading is { } shading) hash.Add(shading.Fingerprint());
        }
        if (ordered) hash.AddBytes(MemoryMarshal.AsBytes(keys.AsSpan(0, commandCount)));
        hash.AddBytes(MemoryMarshal.AsBytes(Vertices));
        hash.AddBytes(MemoryMarshal.AsBytes(Characters));
        return hash.ToHashCode();
    }

    /// <summary>For tests and developers: what shows, in the order in which it is played, a quad or a text an entry.</summary>
    public List<Drawn> Describe()
    {
        var drawn = new List<Drawn>();
        var order = Sorted();
        for (int n = 0; n < commandCount; n++)
        {
            int index = order.IsEmpty ? n : order[n], depth = ordered ? keys![index].Order.Depth : 0;
            ref readonly Command c = ref commands[index];
            if (c.Count == 0 || c.Mask > MaskUse.Obey) continue;
            if (c.Kind == CommandKind.Text)
            {
                drawn.Add(Describe(c) with { Command = n, Depth = depth });
                continue;
            }
            for (int i = c.Start; i < c.Start + c.Count; i += 4)
            {
                var place = Edges.Around(Vertices.Slice(i, 4));
                drawn.Add(new(c.Texture, null, place.Left, place.Top, place.Width, place.Height, c.Blend) { Command = n, Depth = depth });
            }
        }
        return drawn;
    }

    Drawn Describe(in Command command)
    {
        var text = Characters.Slice(command.Start, command.Count);
        float width = command.Face!.Width(text.TrimEnd(), command.Size);    // blanks at the end don't show
        const int tolerated = 1;
        bool cut = command.Clip is { IsEmpty: false } clip && (command.X < clip.X - tolerated || command.X + width > clip.X + clip.Width + tolerated);
        return new(null, text.ToString(), command.X, command.Y, width, (text.Count('\n') + 1) * command.Size, command.Blend) { IsCut = cut };
    }
}
