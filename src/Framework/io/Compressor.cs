/*
 * Turns a byte array into a stream of bits and back. Compress counts the bytes, builds the tree,
 * writes it while collecting the code of each value, and appends the codes of the data. Expand
 * reads the tree from the same stream, then walks it from the root for each byte until the bits
 * run out. In front stands the number of bits as four bytes, high byte first, because the last
 * byte may be only partly used.
 */
using System.Buffers.Binary;
using System.Diagnostics;

namespace ruvod.vavoz.util;

/// <summary>
/// Packs bytes with a Huffman code whose tree goes before them. Stored receipts, servers and other programs read this
/// form, so that even the order among equally frequent bytes is fixed.
/// </summary>
public static class Compressor
{
    /// <summary>
    /// A full tree over 256 values has 256 leaves and 255 inner nodes, 511 in all, and its longest
    /// way down has 255 steps. Reader.Tree refuses more, which also bounds its recursion.
    /// </summary>
    const int Values = 256, MostNodes = 2 * Values - 1, Deepest = Values - 1, Head = sizeof(int);

    /// <summary>A leaf has no children. Left is the bit 0, right the bit 1.</summary>
    sealed record Node(int Weight, byte Value, Node? Left = null, Node? Right = null);

    sealed class Bits
    {
        byte[] bytes = new byte[1024];
        public int Count { get; private set; }

        public void Add(bool bit)
        {
            if (Count == bytes.Length * 8) Array.Resize(ref bytes, bytes.Length * 2);
            // Bits fill a byte from the lowest up, and Reader.Next takes them in the same order:
            // the tenth bit, at Count 9, adds 2 to byte 1.
            if (bit) bytes[Count / 8] |= (byte)(1 << Count % 8);
            Count++;
        }

        /// <summary>
        /// Rounded up, so 23 bits give 3 bytes, and the unused high bit stays 0.
        /// </summary>
        public ReadOnlySpan<byte> Bytes => bytes.AsSpan(0, (Count + 7) / 8);
    }

    /// <summary>Nothing stays nothing.</summary>
    /// <param name="timed">May developers read how long it took?</param>
    public static byte[] Compress(byte[] data, bool timed = true)
    {
        if (data is not { Length: > 0 }) return data;
        var watch = timed ? Stopwatch.StartNew() : null;
        var root = Tree(data);
        Tell("符号化時間=", watch);
        var bits = new Bits();
        var codes = new bool[Values][];
        // Has to come before the data: it also fills codes, which stay null for values that don't
        // occur.
        WriteTree(bits, root, [], codes);
        foreach (byte value in data)
            foreach (bool bit in codes[value]) bits.Add(bit);
        var packed = new byte[Head + bits.Bytes.Length];
        BinaryPrimitives.WriteInt32BigEndian(packed, bits.Count);
        bits.Bytes.CopyTo(packed.AsSpan(Head));
        Tell("圧縮時間=", watch);
        return packed;
    }

    static void Tell(string what, Stopwatch? watch)
    {
        if (watch == null) return;
        if (Config.PRINT && Config.LOG_COMPRESS) Log.Info(what + watch.ElapsedMilliseconds);
        // Starting again makes each time cover only the step since the previous message.
        watch.Restart();
    }

    static Node Tree(byte[] data)
    {
        var weights = new int[Values];
        foreach (byte value in data) weights[value]++;
        List<Node> nodes = [.. Enumerable.Range(0, Values).Where(value => weights[value] > 0).Select(value => new Node(weights[value], (byte)value))];
        // A lone leaf would have a code without bits, so the only value is hung under both
        // branches and costs one bit each time.
        if (nodes is [var only]) return new(only.Weight * 2, 0, only, only);
        while (nodes.Count > 1)
        {
            Node lowest = TakeLowest(nodes), second = TakeLowest(nodes);
            // The sum goes to the end of the list, so among equals it is taken first. For "aab", b
            // (1) is taken before a (2) and goes right: a gets the code 0, b the code 1. The tree
            // takes 20 bits and the data 3.
            nodes.Add(new(lowest.Weight + second.Weight, 0, second, lowest));
        }
        return nodes[0];
    }

    /// <summary>Among equals the last one.</summary>
    static Node TakeLowest(List<Node> nodes)
    {
        int lowest = 0;
        for (int i = 1; i < nodes.Count; i++)
            if (nodes[i].Weight <= nodes[lowest].Weight) lowest = i;
        var node = nodes[lowest];
        nodes.RemoveAt(lowest);
        return node;
    }

    /// <summary>A leaf is a 1 and its value, any other node a 0 before each of its halves. The ways down are the codes.</summary>
    static void WriteTree(Bits bits, Node node, bool[] way, bool[][] codes)
    {
        if (node is { Left: { } left, Right: { } right })
        {
            bits.Add(false);
            WriteTree(bits, left, [.. way, false], codes);
            bits.Add(false);
            WriteTree(bits, right, [.. way, !ReferenceEquals(left, right)], codes);    // the only value there is has the code 0
            return;
        }
        bits.Add(true);
        for (int i = 0; i < 8; i++) bits.Add((node.Value >> i & 1) != 0);
        codes[node.Value] = way;
    }

    ref struct Reader(ReadOnlySpan<byte> bytes, int count)
    {
        readonly ReadOnlySpan<byte> bytes = bytes;
        /// <summary>
        /// Bits used and nodes met so far, counted across the whole recursion.
        /// </summary>
        int at, nodes;

        public readonly bool Ended => at == count;

        public bool Next()
        {
            if (at == count) throw new IllegalFileException("packed data ends too early");
            bool bit = (bytes[at / 8] >> at % 8 & 1) != 0;
            at++;
            return bit;
        }

        public Node Tree(int depth = 0)
        {
            if (++nodes > MostNodes || depth > Deepest) throw new IllegalFileException("packed data has a tree too large");
            if (Next())
            {
                int value = 0;
                for (int i = 0; i < 8; i++) value |= (Next() ? 1 : 0) << i;
                return new(0, (byte)value);
            }
            var left = Tree(depth + 1);
            // WriteTree puts a 0 before the right half too, so a 1 here can't come from it.
            return Next() ? throw new IllegalFileException("packed data has half a node") : new(0, 0, left, Tree(depth + 1));
        }
    }

    /// <summary>Damaged data is an <see cref="IllegalFileException"/>.</summary>
    public static byte[] Expand(byte[] data, bool timed = true)
    {
        if (data is not { Length: > 0 }) return data;
        var watch = timed ? Stopwatch.StartNew() : null;
        int count = data.Length < Head ? -1 : BinaryPrimitives.ReadInt32BigEndian(data);
        // Multiplied as long, so that a large array doesn't overflow. Data too short for the head
        // arrives here as −1.
        if (count < 0 || count > (data.Length - Head) * 8L) throw new IllegalFileException("packed data of a wrong length");
        var reader = new Reader(data.AsSpan(Head), count);
        var root = reader.Tree();
        // A lone leaf uses no bits, so the loop below would write bytes without ever reaching the
        // end.
        if (root.Left == null) throw new IllegalFileException("packed data without a tree");
        var result = new MemoryStream(data.Length * 2);
        while (!reader.Ended)
        {
            // A code cut off by the end of the bits makes Next throw, so no partial value is
            // written.
            var node = root;
            while (node.Left != null) node = reader.Next() ? node.Right! : node.Left;
            result.WriteByte(node.Value);
        }
        Tell("解凍時間=", watch);
        return result.ToArray();
    }
}
