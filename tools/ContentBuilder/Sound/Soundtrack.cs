namespace Brenquist.ContentBuilder.Sound;

/// <summary>A sound of the game. The program plays it by its number.</summary>
/// <param name="Play">One or two channels, samples from −1 to 1, <see cref="OggFile.Rate"/> a second.</param>
public sealed record Tune(int Number, string Name, Func<float[][]> Play);

public static class Soundtrack
{
    public static IReadOnlyList<Tune> Tunes { get; } =
    [
        new(0, "sad", Silence), new(1, "level", Silence), new(2, "slump", Silence), new(3, "day", Silence),
        new(4, "fever", Silence), new(5, "titlein", Silence), new(6, "title", Silence), new(7, "joy", Silence),
        new(8, "rank", Silence), new(9, "spark", Silence), new(10, "sale", Silence), new(12, "build", Silence),
    ];

    static float[][] Silence() => [new float[OggFile.Rate / 2]];
}
