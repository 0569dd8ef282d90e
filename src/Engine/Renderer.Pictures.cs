using Raylib_cs;

namespace Brenquist.Engine;

// The pictures' copies on the card: made and renewed when they are drawn, read back when somebody wants their pixels.
sealed unsafe partial class Renderer
{
    void Upload(Texture texture)
    {
        if (texture.CardTexture == 0)
        {
            if (texture.Freed) return;
            texture.Settle();
            texture.CardTexture = LoadTexture(texture.Pixels, texture.Width, texture.Height);
            texture.SmoothOnCard = texture.RepeatsOnCard = false;
        }
        else if (texture.Stale)
        {
            texture.Settle();
            fixed (Rgba* data = texture.Pixels)
                Rlgl.UpdateTexture(texture.CardTexture, 0, 0, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, data);
        }
        if (texture.Smooth != texture.SmoothOnCard) SetFilter(texture.CardTexture, texture.SmoothOnCard = texture.Smooth);
        if (texture.Repeats != texture.RepeatsOnCard) SetWrap(texture.CardTexture, texture.RepeatsOnCard = texture.Repeats);
    }

    static uint MakeFrame(uint texture)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return frame;
    }

    internal static uint LoadTexture(ReadOnlySpan<Rgba> pixels, int width, int height)
    {
        uint id;
        fixed (Rgba* data = pixels) id = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        SetWrap(id, repeat: false);
        SetFilter(id, smooth: false);
        return id;
    }

    static void SetWrap(uint id, bool repeat)
    {
        const int wrapS = 0x2802, wrapT = 0x2803, again = 0x2901, clampToEdge = 0x812F;
        Rlgl.TextureParameters(id, wrapS, repeat ? again : clampToEdge);
        Rlgl.TextureParameters(id, wrapT, repeat ? again : clampToEdge);
    }

    static void SetFilter(uint id, bool smooth)
    {
        const int magnify = 0x2800, minify = 0x2801, nearest = 0x2600, linear = 0x2601;
        Rlgl.TextureParameters(id, magnify, smooth ? linear : nearest);
        Rlgl.TextureParameters(id, minify, smooth ? linear : nearest);
    }

    public void ReadBack(Texture texture)
    {
        texture.Unread = false;
        if (texture.CardTexture == 0) return;
        void* pixels = Rlgl.ReadTexturePixels(texture.CardTexture, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8);
        if (pixels == null) return;
        new ReadOnlySpan<Rgba>(pixels, texture.Width * texture.Height).CopyTo(texture.Pixels);
        Raylib.MemFree(pixels);
    }

    /// <summary>Frees a disposed picture's copy on the card.</summary>
    public static void Free(Texture texture)
    {
        texture.Freed = true;
        texture.Version++;
        // A frame buffer takes its texture's attachments, not the texture itself, along.
        if (texture.CardTexture != 0) Rlgl.UnloadTexture(texture.CardTexture);
        if (texture.CardFrame != 0) Rlgl.UnloadFramebuffer(texture.CardFrame);
        (texture.CardTexture, texture.CardFrame) = (0, 0);
    }
}
