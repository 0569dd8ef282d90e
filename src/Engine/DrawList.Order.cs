using System.Numerics;

namespace Brenquist.Engine;

// Things in another order than that of their calls, retained lists, and pieces taken out of them. A list that nobody
// orders has no keys and is played as it is.
public sealed partial class DrawList
{
    internal readonly record struct Key(int Section, DrawOrder Order);

    Key[]? keys;
    int[] sorted = [];
    Comparison<int>? compare;
    DrawOrder order;
    int section, sectionStart, noJoin;
    bool ordered;

    /// <summary>For everything that follows in this section.</summary>
    public DrawOrder Order
    {
        get => order;
        set
        {
            if (value == order) return;
            order = value;
            if (!ordered) BeginOrder();
        }
    }

    /// <summary>What is there already was in order.</summary>
    void BeginOrder()
    {
        ordered = true;
        if (keys == null || keys.Length < commands.Length) keys = new Key[commands.Length];
        for (int i = 0; i < commandCount; i++) keys[i] = new(i < sectionStart ? section - 1 : section, default);
    }

    /// <summary>What follows lies over everything before, whatever its order.</summary>
    public void BeginSection()
    {
        section++;
        sectionStart = noJoin = commandCount;
    }

    void AddKey(int index)
    {
        if (keys!.Length < commands.Length) Array.Resize(ref keys, commands.Length);
        keys[index] = new(section, order);
    }

    void ClearOrder()
    {
        (order, ordered) = (default, false);
        (section, sectionStart, noJoin) = (0, 0, 0);
    }

    /// <summary>The numbers of the commands in the order in which they are played; null if that is their own.</summary>
    internal ReadOnlySpan<int> Sorted()
    {
        if (!ordered) return default;
        if (sorted.Length < commandCount) sorted = new int[commands.Length];
        var result = sorted.AsSpan(0, commandCount);
        for (int i = 0; i < result.Length; i++) result[i] = i;
        result.Sort(compare ??= Compare);
        return result;
    }

    int Compare(int a, int b)
    {
        Key x = keys![a], y = keys[b];
        int difference = x.Section != y.Section ? x.Section.CompareTo(y.Section) : x.Order.CompareTo(y.Order);
        return difference != 0 ? difference : a.CompareTo(b);
    }

    /// <summary>A place to which <see cref="Erase"/> can refer: what follows is a command of its own.</summary>
    public int Mark() => noJoin = commandCount;

    /// <summary>Takes out what was recorded between two marks; the marks stay good.</summary>
    public void Erase(int from, int to)
    {
        for (int i = from; i < to; i++) commands[i].Count = 0;
    }

    /// <summary>Adds another list, its sections beside this one's.</summary>
    /// <param name="transform">For places, with y upwards; z comes nearer as it falls.</param>
    public void Append(DrawList other, in Matrix4x4 transform)
    {
        bool moves = !transform.IsIdentity;
        int nearer = (int)-transform.M43;
        if (other.ordered && !ordered) BeginOrder();
        for (int i = 0; i < other.commandCount; i++)
        {
            ref readonly Command from = ref other.commands[i];
            if (from.Count == 0) continue;
            int start = from.Kind == CommandKind.Text ? AddCharacters(other.characters.AsSpan(from.Start, from.Count))
                : AddVertices(other.vertices.AsSpan(from.Start, from.Count), moves, transform);
            ref Command command = ref Next(from.Kind);
            command = from;
            command.Start = start;
            command.Texture?.Hold();
            if (moves) Move(ref command, transform);
            if (!ordered) continue;
            var key = other.ordered ? other.keys![i] : default;
            keys![commandCount - 1] = key with { Order = key.Order with { Depth = key.Order.Depth + nearer } };
        }
    }

    /// <summary>Moves what was drawn since the section began, except texts.</summary>
    public void MoveSection(in Matrix4x4 transform)
    {
        foreach (ref var command in commands.AsSpan(sectionStart, commandCount - sectionStart))
        {
            if (command.Kind == CommandKind.Text) continue;
            foreach (ref var vertex in vertices.AsSpan(command.Start, command.Count)) (vertex.X, vertex.Y) = Moved(vertex.X, vertex.Y, transform);
            Move(ref command, transform);
        }
    }

    int AddVertices(ReadOnlySpan<Vertex> added, bool moves, in Matrix4x4 transform)
    {
        while (vertexCount + added.Length > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        var place = vertices.AsSpan(vertexCount, added.Length);
        added.CopyTo(place);
        if (moves)
            foreach (ref var vertex in place) (vertex.X, vertex.Y) = Moved(vertex.X, vertex.Y, transform);
        vertexCount += added.Length;
        return vertexCount - added.Length;
    }

    int AddCharacters(ReadOnlySpan<char> text)
    {
        while (characterCount + text.Length > characters.Length) Array.Resize(ref characters, characters.Length * 2);
        text.CopyTo(characters.AsSpan(characterCount));
        characterCount += text.Length;
        return characterCount - text.Length;
    }

    static void Move(ref Command command, in Matrix4x4 transform)
    {
        if (command.Kind == CommandKind.Text) (command.X, command.Y) = Moved(command.X, command.Y, transform);
        if (command.Clip is not { } clip) return;
        var (left, top) = Moved(clip.X, clip.Y, transform);
        var (right, bottom) = Moved(clip.X + clip.Width, clip.Y + clip.Height, transform);
        int x = (int)MathF.Floor(left + 0.01f), y = (int)MathF.Floor(top + 0.01f);
        command.Clip = new(x, y, Math.Max(0, (int)(right + 0.01f) - x), Math.Max(0, (int)(bottom + 0.01f) - y));
    }

    /// <summary>A place with y downwards, as everywhere else.</summary>
    public static (float X, float Y) Moved(float x, float y, in Matrix4x4 transform)
    {
        var moved = Vector3.Transform(new(x, -y, 0), transform);
        return (moved.X, -moved.Y);
    }
}
