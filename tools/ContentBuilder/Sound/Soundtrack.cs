namespace Brenquist.ContentBuilder.Sound;

/// <summary>A sound of the game. The program plays it by its number.</summary>
/// <param name="Play">One or two channels, samples from −1 to 1, <see cref="OggFile.Rate"/> a second.</param>
public sealed record Tune(int Number, string Name, Func<float[][]> Play);

/// <summary>
/// A department store early in the morning. Everything is in D and made of one theme: the question F♯ A B E and the answer
/// A F♯ E D. Jingles end on D and A, because the music comes back anywhere.
/// </summary>
public static class Soundtrack
{
    const float Music = 0.1f, Jingle = 0.14f, Effect = 0.4f, SoftEffect = 0.26f;
    const double BarOf120 = 2;

    public static IReadOnlyList<Tune> Tunes { get; } =
    [
        new(0, "sad", Sad), new(1, "level", Level), new(2, "slump", Slump), new(3, "day", Day),
        new(4, "fever", Fever), new(5, "titlein", TitleOpening), new(6, "title", Title), new(7, "joy", Joy),
        new(8, "rank", Rank), new(9, "spark", Spark), new(10, "sale", Sale), new(12, "build", Build),
    ];

    const string Morning = "D Bm G A D Bm G Em6", Noon = "G A F#m Bm G A D A7", Evening = "G A Bm A G A Asus A7";
    const string Theme = "F#4 A4 B4 E4/3|-/2 -/2|A4 F#4 E4 D4/3|-/4|F#4 A4 B4 E5/2|E5/1.5 D5/0.5 B4/2|A4 G4 F#4 E4/3|-/4";
    const string Reply = "-/4|-/2 A5/0.5 F#5/0.5 E5|-/4|-/2 F#5/0.5 A5/0.5 D5|-/4|-/2 F#5/0.5 A5/0.5 B5|-/4|-/1 B5/0.5 G5/0.5 E5/2";

    static float[][] Day()
    {
        var mixer = new Mixer(40 * BarOf120, loops: true);
        var score = new Score(mixer, 120);
        foreach (int bar in new[] { 0, 8, 24 })
        {
            score.Play(Instrument.Reed, bar, Theme, 0.9f);
            score.Play(Instrument.Bell, bar, Reply, 0.7f);
            score.Walk(bar, Morning);
            score.Chords(bar, Morning, 0.7f);
        }
        score.Play(Instrument.Bell, 8, "F#5 - - -|-/4|A5 - - -|-/4|F#5 - - -|-/4|A5 - - -|-/4", 0.35f);
        score.Chords(16, Noon);
        score.Walk(16, Noon, 0.6f);
        score.Play(Instrument.Bell, 16, "-/4|-/3 E5/0.5 F#5/0.5|A5/2 -/2|-/4|-/4|-/3 E5/0.5 F#5/0.5|D5/2 -/2|-/4", 0.6f);
        score.Chords(32, Evening);
        score.Walk(32, Evening);
        score.Play(Instrument.Reed, 32, "D4 E4 F#4 A4/3|-/2 A4 B4|D5/2 B4 A4|E4/3 -|D4 E4 F#4 A4/3|-/2 B4 C#5|D5/2 C#5 B4|A4/2 G4/0.5 E4/0.5 -", 0.85f);
        score.Play(Instrument.Bell, 36, "-/4|-/4|A5/0.5 D5/0.5 -/3|-/2 C#5/0.5 E5/0.5 A5", 0.5f);
        score.Strike(Instrument.Drum, 0, 40, "x...x...x..xx...", 0.6f);
        score.Strike(Instrument.Brush, 0, 40, "..x...x.", 0.8f);
        score.Strike(Instrument.Shaker, 0, 40, "xxxxxxxx");
        for (int bar = 7; bar < 40; bar += 8) Instrument.Till.Play(mixer, (bar + 0.75) * BarOf120, 0, 0, 0.45f);
        return mixer.Stereo(Music);
    }

    static float[][] Title()
    {
        var mixer = new Mixer(32 * BarOf120, loops: true);
        var score = new Score(mixer, 120);
        foreach (int bar in new[] { 0, 8, 24 })
        {
            score.Play(Instrument.Reed, bar, Theme, 0.9f);
            score.Chords(bar, Morning, 1.2f);
            score.Walk(bar, Morning, 0.75f);
        }
        score.Play(Instrument.Bell, 8, Reply, 0.55f);
        score.Play(Instrument.Bell, 24, Reply, 0.55f);
        score.Chords(16, Noon, 1.3f);
        score.Walk(16, Noon, 0.6f);
        score.Play(Instrument.Reed, 16, "B4/2 D5/2|C#5/3 -|A4/2 C#5/2|B4/3 -|G4/2 B4/2|A4/2 E4 G4|F#4/3 -|-/2 E4 G4", 0.7f);
        score.Strike(Instrument.Drum, 0, 32, "x.......", 0.5f);
        score.Strike(Instrument.Brush, 0, 32, "......x.", 0.7f);
        score.Strike(Instrument.Shaker, 0, 32, "x.x.x.x.");
        return mixer.Stereo(Music);
    }

    /// <summary>Tired, not tragic; it rains.</summary>
    static float[][] Slump()
    {
        const double tempo = 96, bar = 4 * 60 / tempo;
        const string grey = "Bm G Em F#m Bm G Em A", drizzle = "G F#m Em Bm G F#m Em6 A";
        var mixer = new Mixer(32 * bar, loops: true);
        var score = new Score(mixer, tempo);
        foreach (int start in new[] { 0, 16 })
        {
            score.Play(Instrument.Reed, start, "F#3 A3 B3 E3/3|-/4|A3 F#3 E3 D3/3|-/4|F#3 A3 B3 D4/2|B3/3 -|A3 G3 F#3 E3/3|-/4", 0.9f, shift: 12);
            score.Chords(start, grey, 1.1f);
            score.Walk(start, grey, 0.5f);
            score.Chords(start + 8, drizzle, 1.2f);
            score.Play(Instrument.Reed, start + 8, "B4/3 -|A4/3 -|G4/2 F#4 E4|F#4/3 -|B4/3 -|C#5/2 A4/2|G4 E4 C#4/2|E4/3 -", 0.6f);
        }
        for (int i = 0; i < 32; i++)
        {
            string drop = new[] { "F#5", "D5", "B5", "A5", "E5" }[i * 7 % 5];
            score.Play(Instrument.Bell, i, $"-/{i % 3 + 1} {drop}/0.5", 0.3f, swing: 0.33);
        }
        score.Play(Instrument.Bell, 31, "-/3 D5", 0.6f);
        score.Strike(Instrument.Brush, 0, 32, "..x...x.", 0.5f);
        return mixer.Stereo(Music);
    }

    /// <summary>Breathless and happy.</summary>
    static float[][] Fever()
    {
        const double tempo = 144, bar = 4 * 60 / tempo;
        const string run = "F#5/0.5 A5/0.5 B5/0.5 E5/1 E5/0.5 F#5/0.5 -/0.5|A5/0.5 F#5/0.5 E5/0.5 D5/1 -/1.5|F#5/0.5 A5/0.5 B5/0.5 E6/1 D6/0.5 B5/0.5 -/0.5|A5/0.5 B5/0.5 A5/0.5 E5/1 -/1.5";
        const string crowd = "D Bm G A D Bm G A";
        var mixer = new Mixer(36 * bar, loops: true);
        var score = new Score(mixer, tempo);
        score.Chords(0, "A A A A7", 1.2f);
        score.Play(Instrument.Bell, 0, "A4 A4 A4 A4|B4 B4 B4 B4|C#5 C#5 C#5 C#5|E5/0.5 E5/0.5 E5/0.5 E5/0.5 G5/0.5 G5/0.5 A5/0.5 A5/0.5", 0.6f);
        foreach (int start in new[] { 4, 12, 28 })
        {
            for (int half = 0; half < 8; half += 4)
            {
                score.Play(Instrument.Bell, start + half, run, 0.6f);
                score.Play(Instrument.Reed, start + half, run, 0.75f, shift: -12);
            }
            score.Chords(start, crowd, 0.7f);
            Octaves(start, "D B G A D B G A");
        }
        score.Chords(20, Noon);
        Octaves(20, "G A F# B G A D A");
        score.Play(Instrument.Reed, 20, "D5/2 B4/2|C#5/2 A4/2|A4/2 C#5/2|D5/3 -|B4/2 D5/2|E5/2 C#5/2|D5/2 F#5/2|E5/3 -", 0.8f);
        score.Strike(Instrument.Drum, 0, 36, "x.x.x.x.", 0.75f);
        score.Strike(Instrument.Brush, 4, 32, "..x...x.", 1.1f);
        score.Strike(Instrument.Shaker, 0, 36, "xxxxxxxx", 1.3f);
        for (int i = 7; i < 36; i += 4) Instrument.Till.Play(mixer, (i + 0.75) * bar, 0, 0, 0.5f);
        return mixer.Stereo(Music);

        void Octaves(int start, string roots)
        {
            foreach (string root in roots.Split(' '))
                score.Play(Instrument.Bass, start++, string.Concat(Enumerable.Repeat($"{root}2/0.5 {root}3/0.5 ", 4)), 0.9f);
        }
    }

    /// <summary>The curtain, the question, and at eight seconds the logo lands.</summary>
    static float[][] TitleOpening()
    {
        var mixer = new Mixer(5 * BarOf120);
        var score = new Score(mixer, 120);
        score.Chords(0, "D G A", 1.3f);
        score.Play(Instrument.Bass, 0, "D2/2 E2/2|F#2/2 G2/2|A2/2 B2/1 C#3/1");
        score.Strike(Instrument.Shaker, 0, 3, "x.xxx.xx", 1.4f);
        score.Play(Instrument.Bell, 3, "F#5/0.75 A5/0.75 B5/0.75 E5/1.5");
        score.Chords(4, "D", 1.8f);
        score.Play(Instrument.Bass, 4, "D2/2 D3/1.5", 1.2f);
        score.Play(Instrument.Reed, 4, "A4/0.5 F#4/0.5 E4/0.5 D4/1.5", 1.1f);
        score.Play(Instrument.Bell, 4, "A5/0.5 F#5/0.5 E5/0.5 D5/1.5", 0.9f);
        Instrument.Drum.Play(mixer, 4 * BarOf120, 0, 0);
        Instrument.Till.Play(mixer, 4 * BarOf120 + 0.75, 0, 0);
        return mixer.Stereo(Jingle);
    }

    static float[][] Rank()
    {
        var mixer = new Mixer(4.6);
        var score = new Score(mixer, 120);
        foreach (int third in new[] { 0, -3 })
            score.Play(Instrument.Reed, 0, "F#4/0.5 A4/0.5 B4/0.5 E5/1.25", third == 0 ? 1 : 0.6f, third);
        score.Play(Instrument.Bell, 0, "F#5/0.5 A5/0.5 B5/0.5 E6/1", 0.7f);
        score.Play(Instrument.Reed, 1, "A4/0.5 F#4/0.5 E4/0.5 D4/2.5");
        score.Play(Instrument.Bell, 1, "A5/0.5 F#5/0.5 E5/0.5 D5/2|", 0.9f);
        score.Play(Instrument.Bell, 1, "-/1.5 A5/2", 0.6f);
        score.Play(Instrument.Bass, 1, "D2/1.5 D3/2");
        score.Strike(Instrument.Drum, 0, 2, "xxx.....x..x....");
        Instrument.Till.Play(mixer, 2.9, 0, 0);
        return mixer.Stereo(Jingle);
    }

    static float[][] Joy()
    {
        var mixer = new Mixer(2.7);
        var score = new Score(mixer, 132);
        score.Play(Instrument.Reed, 0, "A4/0.5 F#4/0.5 E4/0.5 D4/1.5");
        score.Play(Instrument.Bell, 0, "A5/0.5 F#5/0.5 E5/0.5 D5/2");
        score.Play(Instrument.Bell, 0, "-/2 A5/2", 0.8f);
        Instrument.Drum.Play(mixer, 0.68, 0, 0);
        Instrument.Brush.Play(mixer, 0.68, 0, 0);
        return mixer.Stereo(Jingle);
    }

    static float[][] Level()
    {
        var mixer = new Mixer(1.8);
        new Score(mixer, 120).Play(Instrument.Bell, 0, "D5/0.25 F#5/0.25 A5/0.25 D6/2");
        Instrument.Till.Play(mixer, 0.45, 0, 0);
        return mixer.Stereo(Jingle);
    }

    /// <summary>The question, downward; a bass note shrugs.</summary>
    static float[][] Sad()
    {
        var mixer = new Mixer(2.8);
        var score = new Score(mixer, 110);
        score.Play(Instrument.Reed, 0, "E4/0.75 B3/0.75 A3/0.75 G3/0.25 F#3/1.25");
        score.Play(Instrument.Bass, 0, "-/3.75 D2/0.5");
        return mixer.Stereo(Jingle);
    }

    static float[][] Spark()
    {
        var mixer = new Mixer(0.9);
        new Score(mixer, 120).Play(Instrument.Bell, 0, "A5/0.125 D6/0.125 F#6/1");
        return mixer.Mono(SoftEffect);
    }

    static float[][] Sale()
    {
        var mixer = new Mixer(0.8);
        Instrument.Brush.Play(mixer, 0, 0, 0, 2);
        Instrument.Till.Play(mixer, 0.09, 0, 0);
        return mixer.Mono(Effect);
    }

    static float[][] Build()
    {
        var mixer = new Mixer(0.4);
        Instrument.Knock.Play(mixer, 0, 220, 0);
        Instrument.Knock.Play(mixer, 0.11, 330, 0, 0.8f);
        Instrument.Bell.Play(mixer, 0.11, Score.Pitch("A5"), 0, 0.12f);
        return mixer.Mono(SoftEffect);
    }
}
