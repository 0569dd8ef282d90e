/*
 * Loads a packaged sound by name, turning the asset's bytes into an AudioFile and wrapping it as
 * an effect that plays once.
 */
namespace ruvod.vavoz.ui;

public static class SoundOGG
{
    /// <summary>A packaged sound; one that is missing has no data and stays silent.</summary>
    public static SoundBase Load(string file)
    {
        // Any extension is replaced, so "door.wav" and "door" both look for "door.ogg".
        string path = Path.ChangeExtension(file, ".ogg");
        var data = Machine.Current.Assets.Read(path) is { } bytes ? AudioFile.Load(bytes) : null;
        if (data == null) Log.Info($"SoundOGG.load 失敗 [{path}]");
        return new(data, SoundPlayer.TYPE_SE, SoundPlayer.LOOP_NONE);
    }

    public static SoundBase Load(InputStream stream) => throw new NotSupportedException("load:ストリームからのロードは対応していません。");
    public static SoundBase Load(byte[] data) => throw new NotSupportedException("load:バイナリからのロードは対応していません。");
}
