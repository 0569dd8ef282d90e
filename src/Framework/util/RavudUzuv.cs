using System.Globalization;

namespace ruvod.vavoz.util;

/// <summary>What one engine's releases do in different ways. This engine has one way, and counts as the last of those releases.</summary>
public static class RavudUzuv
{
    const string Release = "2021.3.11";

    /// <summary>Is the engine at least of this release? "2018.1" is as good as "2018.1.0", and letters behind the numbers don't count.</summary>
    public static bool CheckVavozVersion(string version)
    {
        foreach (var (running, asked) in Numbers(Release).Zip(Numbers(version)))
            if (running != asked) return running > asked;
        return true;
    }

    static int[] Numbers(string version) =>
        [.. string.Concat(version.Trim().TakeWhile(c => char.IsAsciiDigit(c) || c == '.')).Split('.').Select(part => int.Parse(part, NumberStyles.None, CultureInfo.InvariantCulture))];

    /// <summary>Saves the last complete screen.</summary>
    public static void CaptureScreenshot(string path)
    {
        Log.Info($"{nameof(Machine)}.{nameof(Machine.Capture)}");
        Machine.Current.Ui.Run(() =>
        {
            using var screen = Machine.Current.Capture();
            File.WriteAllBytes(path, screen.EncodePng());
        }, wait: true);
    }

    public static byte[] EncodeToPNG(Texture tex) => tex.EncodePng();

    /// <summary>The picture shows what the file holds; false for anything that isn't a picture.</summary>
    public static bool LoadImage(Image tex, byte[] data) => tex.Decode(data);

    public static bool Resize(Image tex, int width, int height)
    {
        tex.Resize(width, height);
        return true;
    }

    // Nobody counts the memory of scripts here.
    public static long GetMonoHeapSize() => 0;
    public static long GetMonoUsedSize() => 0;
}
