using System.Collections.Concurrent;

namespace Brenquist.Engine;

/// <summary>
/// Pictures that nobody needs any more. The last screen may show them, and it is played again for panels and captures:
/// only the next one lets their copies on the card go.
/// </summary>
sealed class DisposedTextures
{
    static readonly ConcurrentQueue<Texture> New = new();

    readonly List<Texture> waiting = [];

    /// <summary>Any thread, the finaliser's included.</summary>
    public static void Add(Texture texture)
    {
        if (Machine.HasWindow) New.Enqueue(texture);    // without a window there is no card that holds a copy
    }

    public static void Clear() => New.Clear();

    /// <summary>There is a new screen.</summary>
    public void FreeUnseen()
    {
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            if (waiting[i].IsHeld) continue;
            Renderer.Free(waiting[i]);
            waiting.RemoveAt(i);
        }
        while (New.TryDequeue(out var texture)) waiting.Add(texture);
    }
}
