namespace Brenquist.Framework.Tests.media;

/// <summary>A cell from a frame on, until the layer's next key.</summary>
readonly record struct Key(int Frame, int Picture, int X, int Y, int Width, int Height)
{
    public int U { get; init; }
    public int V { get; init; }
    public int Blend { get; init; }
    public int Color { get; init; } = -1;
}

/// <summary>Sheets for tests, written as the files are.</summary>
static class SheetData
{
    public static Seb Make(int frames, params Key[][] layers) => new(Write(frames, layers));

    /// <summary>One frame, a key a layer.</summary>
    public static Seb MakeFrame(params Key[] layers) => Make(1, [.. layers.Select(key => new[] { key })]);

    public static byte[] Write(int frames, Key[][] layers)
    {
        using var bytes = new ByteArrayOutputStream();
        var data = new DataOutputStream(bytes);
        data.WriteByte(-1);
        Shorts(layers.Length, frames);
        foreach (var layer in layers)
        {
            Shorts(layer.Length);
            foreach (var key in layer)
            {
                Shorts(key.Frame, key.Picture, key.X, key.Y);
                data.WriteByte(key.Blend);
                if ((key.Picture >= 0 && key.Blend != 0) || key.Picture is >= -6 and <= -2) data.WriteInt(key.Color);
                if (key.Picture is >= 0 or Seb.TEXID_HIDELINE) Shorts(key.U, key.V);
                Shorts(key.Width, key.Height);
                if (key.Picture >= 0) data.WriteByte(0);
            }
        }
        return bytes.ToByteArray();

        void Shorts(params int[] values)
        {
            foreach (int value in values) data.WriteShort(value);
        }
    }
}
