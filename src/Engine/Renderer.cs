using System.Numerics;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>
/// Plays draw lists on the graphics card: quads and letters go into one vertex buffer, neighbours with the same
/// picture, blending and clip become one draw call. Between two plays nothing is bound.
/// </summary>
sealed unsafe partial class Renderer
{
    const int MaxVertices = 65532;    // indices have 16 bits
    const int UnsignedByte = 0x1401, Float = 0x1406;

    struct Batch
    {
        public uint Texture;
        public BlendState Blend;
        public MaskUse Mask;
        public DrawList.Clip? Clip;
        public Shading? Shading;
        public int Start, Count;
        public bool Plain;
    }

    readonly record struct Blending(int Source, int Target, int SourceAlpha, int TargetAlpha, int Equation);

    const int Zero = 0, One = 1, SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, Sum = 0x8006, TargetMinusSource = 0x800B;

    static readonly Blending[] Blendings = MakeBlendings();

    static Blending[] MakeBlendings()
    {
        var table = new Blending[6];
        table[(int)BlendState.Over] = new(SourceAlpha, OneMinusSourceAlpha, One, OneMinusSourceAlpha, Sum);
        table[(int)BlendState.Add] = new(SourceAlpha, One, SourceAlpha, One, Sum);
        table[(int)BlendState.Dim] = new(Zero, OneMinusSourceAlpha, One, OneMinusSourceAlpha, Sum);
        table[(int)BlendState.SubtractOver] = new(SourceAlpha, One, One, OneMinusSourceAlpha, TargetMinusSource);
        table[(int)BlendState.Subtract] = new(SourceAlpha, One, SourceAlpha, One, TargetMinusSource);
        return table;
    }

    readonly Program full = MakeProgram(Fragment(Paint, isMasked: false)), plain = MakeProgram(PlainShader);
    readonly uint vertexArray, vertexBuffer;
    readonly uint white = Rlgl.GetTextureIdDefault();
    readonly GlyphAtlas glyphs = new();
    readonly Vertex[] stage = GC.AllocateArray<Vertex>(MaxVertices, pinned: true);
    Batch[] batches = new Batch[256];
    int staged, batchCount;

    // What the card is set to while batches are drawn; between two plays there is neither clip nor mask.
    uint boundProgram;
    BlendState? boundBlend;
    DrawList.Clip? boundClip;
    MaskUse boundMask;

    /// <summary>Where the list is played; 0 is the window.</summary>
    uint frame;

    Vector4 view;
    int targetHeight;
    bool turned;
    Vector2 pixelScale, corner;

    public Renderer()
    {
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, MaxVertices * sizeof(Vertex), true);
        int offset = 0;
        Attribute(0, 2, Float, ref offset);
        Attribute(1, 2, Float, ref offset);
        Attribute(2, 4, UnsignedByte, ref offset);
        Attribute(3, 4, UnsignedByte, ref offset);
        var indices = new ushort[MaxVertices / 4 * 6];
        for (int i = 0, v = 0; i < indices.Length; v += 4)
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices[i++] = (ushort)(v + corner);
        fixed (ushort* data = indices) Rlgl.LoadVertexBufferElement(data, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();    // else every clearing clears the depths, too
    }

    static void Attribute(uint location, int components, int type, ref int offset)
    {
        Rlgl.SetVertexAttribute(location, components, type, type == UnsignedByte, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(location);
        offset += components * (type == Float ? 4 : 1);
    }

    /// <summary>Into the window; its pixels are undefined after a swap, so always from the start.</summary>
    /// <param name="corner">Where its lower left corner lies, in the window's pixels; it may lie outside.</param>
    public void PlayToWindow(DrawList list, int width, int height, Vector2 scale, bool clear, Vector2 corner = default)
    {
        Rlgl.DisableFramebuffer();
        frame = 0;
        this.corner = corner;
        Begin(width, height, scale, upsideDown: true);
        if (clear)
        {
            Rlgl.ClearColor(0, 0, 0, 255);
            Rlgl.ClearScreenBuffers();
        }
        Play(list);
    }

    /// <summary>Row 0 of a target is its top row: for sampling, clip and reading back alike.</summary>
    public void PlayToTarget(DrawList list, Texture target, Rgba? clear)
    {
        if (!target.IsTarget) throw new ArgumentException("Not a target.", nameof(target));
        if (target.Disposed) return;
        int picture = clear == null ? 0 : HashCode.Combine(list.Fingerprint(), clear);
        if (clear == null ? list.Commands.IsEmpty : picture == target.Played && !target.Stale) return;    // a still picture stays
        target.Played = picture;
        target.Version++;
        Upload(target);
        target.Unread = true;
        if (target.CardFrame == 0) target.CardFrame = MakeFrame(target.CardTexture);
        Rlgl.EnableFramebuffer(frame = target.CardFrame);
        corner = default;
        Begin(target.Width, target.Height, Vector2.One, upsideDown: false);
        if (target.AlphaLocked) Rlgl.ColorMask(true, true, true, false);
        if (clear is { } color)
        {
            Rlgl.ClearColor(color.R, color.G, color.B, color.A);
            Rlgl.ClearScreenBuffers();
        }
        Play(list);
        if (target.AlphaLocked) Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableFramebuffer();
    }

    void Begin(int width, int height, Vector2 scale, bool upsideDown)
    {
        (targetHeight, turned, pixelScale) = (height, upsideDown, scale);
        view = upsideDown ? new(2f / width, -2f / height, -1, 1) : new(2f / width, 2f / height, -1, -1);
        Rlgl.DisableScissorTest();
        Rlgl.Viewport((int)corner.X, (int)corner.Y, (int)(width * scale.X), (int)(height * scale.Y));
    }

    void Play(DrawList list)
    {
        var commands = list.Commands;
        var order = list.Sorted();
        if (order.IsEmpty)
            foreach (ref readonly var command in commands) Play(list, command);
        else
            foreach (int index in order) Play(list, commands[index]);
        Flush();
    }

    void Play(DrawList list, in DrawList.Command command)
    {
        if (command.Clip is { IsEmpty: true }) return;
        if (command.Kind == DrawList.CommandKind.Text) StageText(list, command);
        else StageQuads(list, command);
    }

    void StageQuads(DrawList list, in DrawList.Command command)
    {
        uint texture = white;
        if (command.Texture is { } picture)
        {
            Upload(picture);
            if (picture.CardTexture == 0) return;
            texture = picture.CardTexture;
        }
        var vertices = list.Vertices.Slice(command.Start, command.Count);
        var blend = command.Shading?.Shader.Blend ?? command.Blend;
        if (command.Shading is { } shading) Upload(shading);
        else if (blend == BlendState.Over && command.Texture?.Opaque != false && IsOpaque(vertices)) blend = BlendState.Copy;
        bool plain = command.Texture is not { Smooth: true } && IsUnmixed(vertices);
        while (!vertices.IsEmpty)
        {
            if (staged == MaxVertices) Flush();
            int count = Math.Min(vertices.Length, MaxVertices - staged);
            vertices[..count].CopyTo(stage.AsSpan(staged));
            Stage(command, blend, texture, count, plain);
            vertices = vertices[count..];
        }
    }

    static bool IsOpaque(ReadOnlySpan<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
            if (vertex.Color.A != 255) return false;
        return true;
    }

    static bool IsUnmixed(ReadOnlySpan<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
            if (vertex.Mix.A != 0) return false;
        return true;
    }

    void StageText(DrawList list, in DrawList.Command command)
    {
        var letters = new Letters(command.Face!, command.Size, list.Characters.Slice(command.Start, command.Count), command.X, command.Y);
        while (letters.Next())
        {
            var glyph = glyphs.Find(command.Face!, letters.Character, command.Size, command.Style);
            if (glyph.Width > 0) StageGlyph(command, glyph, letters.X + glyph.OffsetX, letters.Y + glyph.OffsetY);
        }
    }

    void StageGlyph(in DrawList.Command command, in GlyphAtlas.Glyph glyph, float x, float y)
    {
        if (staged == MaxVertices) Flush();
        const float unit = 1f / GlyphAtlas.Side;
        float u = glyph.X * unit, v = glyph.Y * unit;
        Vertex.SetRectangle(stage.AsSpan(staged, 4), new(x, y, x + glyph.Width, y + glyph.Height),
            new(u, v, u + glyph.Width * unit, v + glyph.Height * unit), command.Color);
        Stage(command, command.Blend, glyph.Page, 4, plain: true);
    }

    void Stage(in DrawList.Command c, BlendState blend, uint texture, int count, bool plain)
    {
        var mask = c.Shading?.Shader.Mask ?? c.Mask;
        if (batchCount > 0)
        {
            ref Batch last = ref batches[batchCount - 1];
            if (last.Texture == texture && last.Plain == plain && last.Blend == blend && last.Mask == mask && last.Shading == c.Shading && last.Clip == c.Clip)
            {
                last.Count += count;
                staged += count;
                return;
            }
        }
        if (batchCount == batches.Length) Array.Resize(ref batches, batches.Length * 2);
        batches[batchCount++] = new Batch
        {
            Texture = texture, Blend = blend, Mask = mask, Clip = c.Clip, Shading = c.Shading, Start = staged, Count = count, Plain = plain,
        };
        staged += count;
    }

    void Flush()
    {
        if (staged == 0) return;
        fixed (Vertex* data = stage) Rlgl.UpdateVertexBuffer(vertexBuffer, data, staged * sizeof(Vertex), 0);
        (boundProgram, boundBlend) = (0, null);
        foreach (ref readonly var batch in batches.AsSpan(0, batchCount)) Draw(batch);
        UseClip(null);
        UseMask(MaskUse.None);
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        (staged, batchCount) = (0, 0);
    }

    void Draw(in Batch batch)
    {
        UseClip(batch.Mask == MaskUse.Reset ? null : batch.Clip);
        UseMask(batch.Mask);
        if (batch.Mask == MaskUse.Reset) return;    // that was all
        if (batch.Mask is MaskUse.None or MaskUse.Obey) UseBlend(batch.Blend);
        UseProgram(FindProgram(batch));
        if (batch.Shading is { } shading) SetValues(shading);
        Rlgl.EnableTexture(batch.Texture);
        Rlgl.DrawVertexArrayElements(batch.Start / 4 * 6, batch.Count / 4 * 6, null);
        if (batch.Shading != null) FreeSlots();
    }

    Program FindProgram(in Batch batch) => batch.Shading is { } shading ? FindProgram(shading.Shader, batch.Mask != MaskUse.None)
        : batch.Mask != MaskUse.None ? masked : batch.Plain ? plain : full;

    void UseProgram(in Program wanted)
    {
        if (wanted.Id == boundProgram) return;
        boundProgram = wanted.Id;
        Rlgl.EnableShader(wanted.Id);
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.ActiveTextureSlot(0);
        Vector4 value = view;
        Rlgl.SetUniform(wanted.View, &value, (int)ShaderUniformDataType.Vec4, 1);
        if (boundMask != MaskUse.None) SetMask(wanted);
    }

    void UseBlend(BlendState state)
    {
        if (state == boundBlend) return;
        boundBlend = state;
        SetBlend(state);
        boundProgram = 0;    // the library unbinds everything when its blend mode changes
    }

    static void SetBlend(BlendState state)
    {
        if (state == BlendState.Copy)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        var b = Blendings[(int)state];
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(b.Source, b.Target, b.SourceAlpha, b.TargetAlpha, b.Equation, b.Equation);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    void UseClip(DrawList.Clip? wanted)
    {
        if (wanted == boundClip) return;
        if (boundClip == null) Rlgl.EnableScissorTest();
        boundClip = wanted;
        if (wanted is not { } clip)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        int y = turned ? targetHeight - clip.Y - clip.Height : clip.Y;
        Rlgl.Scissor((int)(corner.X + clip.X * pixelScale.X), (int)(corner.Y + y * pixelScale.Y), (int)(clip.Width * pixelScale.X), (int)(clip.Height * pixelScale.Y));
    }

    public void Trim() => glyphs.Trim();
}
