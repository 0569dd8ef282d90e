using System.Text;
using Brenquist.ContentBuilder.Sound;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>Loose files, since sounds are read one by one; in a loose folder the reader looks for "snd.txt".</summary>
static class SoundFolder
{
    public static IEnumerable<(string File, byte[] Data)> Make(IReadOnlyList<Tune> tunes)
    {
        string list = string.Join('\n', tunes.Select(tune => $"{tune.Number}\t{tune.Name}.ogg"));
        return [("sound/snd.txt", Encoding.UTF8.GetBytes(list)),
            .. tunes.AsParallel().AsOrdered().Select(tune => ($"sound/{tune.Name}.ogg", OggFile.Write(tune.Play())))];
    }
}
