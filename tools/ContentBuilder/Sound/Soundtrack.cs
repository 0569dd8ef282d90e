namespace Brenquist.ContentBuilder.Sound;

/// <summary>A sound of the game. The program plays it by its number.</summary>
/// <param name="Play">One or two channels, samples from −1 to 1, <see cref="OggFile.Rate"/> a second.</param>
public sealed record Tune(int Number, string Name, Func<float[][]> Play);

/// <summary>
/// A department store early in the morning. Everything is in D and grows from one tune: the question F♯ A B E and the answer
/// A F♯ E D, in the same rhythm. Jingles end on D and A, because the music comes back anywhere.
/// </summary>
public static partial class Soundtrack
{
    const double Music = -20, Jingle = -17, Effect = -18, SoftEffect = -22;

    /// <summary>Bars.</summary>
    const int Section = 8;

    public static IReadOnlyList<Tune> Tunes { get; } =
    [
        new(0, "sad", Sad), new(1, "level", Level), new(2, "slump", Slump), new(3, "day", Day),
        new(4, "fever", Fever), new(5, "titlein", TitleOpening), new(6, "title", Title), new(7, "joy", Joy),
        new(8, "rank", Rank), new(9, "spark", Spark), new(10, "sale", Sale), new(12, "build", Build),
    ];

    // The door: what people hum. It ends low, or high where more follows. Sung again, it comes in early here and there.
    const string Question = "F#4/2 A4 B4/2 E5/3", Begins = Question + "|D5 B4/2 A4/3|";
    const string Low = "|B4 C#5 D5 B4 A#4/2 G4/2|F#4 E4/2 D4/3", High = "|B4 C#5 D5 E5 F#5/2 E5/2|C#5 E5/2 D5/3";
    const string Door = Begins + "A4/2 F#4 E4/2 D4/3|E4 G4/2 E4/3|" + Question + "|F#5 E5/2 D5/3" + Low;
    const string Again = Begins + "A4/2 F#4 E4/2 D4/2 E4/2|- G4/2 E4/3|F#4/2 A4 B4/2 E5/2 F#5/2|- E5/2 D5/3";
    const string DoorAgain = Again + Low, DoorHigh = Again + High;
    const string DoorChords = "D Bm7 Em7 A7 D D7 G/4 Gm6/4 D/6 A7/2", DoorHighChords = "D Bm7 Em7 A7 D D7 G/4 A7/4 D";

    // A second voice that sinks below the tune, and what the bell says where the tune breathes.
    const string Sinking = "D4/8|D4/6|B3/8|C#4/6 B3 C#4|D4/8|C4/8|", Under = Sinking + "B3/4 A#3/4|A3/6", UnderHigh = Sinking + "B3/4 C#4/4|D4/6";
    const string Answers = "|-/6 F#5 A5||-/6 C#5 E5||-/6 A5 F#5||-/6 F#5 A5";

    // The escalator: down a step, down a step, and up.
    const string Escalator = "D5/3 C#5/3 B4/2|C#5/3 B4/3 A4/2|A4/2 C#5/2 E5/4|D5/6|B4/3 A4/3 G4/2|A4/3 G4/3 E4/2|F#4/2 A4/2 D5/3 E5/3|-/2 C#5 B4/2 A4/3";
    const string EscalatorLower = "B4/3 A4/3 F#4/2|A4/3 G4/3 E4/2|F#4/2 A4/2 C#5/4|B4/6|G4/3 E4/3 D4/2|E4/3 E4/3 C#4/2|D4/2 F#4/2 A4/3 C#5/3|-/2 A4 G4/2 E4/3";
    const string Landing = "|||-/6 A5 F#5", EscalatorChords = "Gmaj7 A7 F#m7 Bm7 Em7 A7 D A7";

    // The roof garden: long notes climb under a wide sky.
    const string Roof = "D5/6 C5 D5|E5/6 D5 E5|F#5/3 A5/3 F#5/2|A4/5 - A4 C5|D5/6 C5 D5|E5/6 E5 G5|F#5/3 E5/3 D5/2|E5/4 C#5/2 A4/2";
    const string RoofChords = "A#maj7 C D D A#maj7 C Em7 A7";

    /// <summary>Heard for hours: each section has other players, and one is a rest from the tune.</summary>
    static float[][] Day()
    {
        const double tempo = 120;
        const string steps = "1..15..<", stroll = "1--.5--.", offBeat = ".x.x.x.x";
        var mixer = new Mixer(8 * Section * 4 * 60 / tempo, loops: true);
        var score = new Score(mixer, tempo, swing: 0.56);

        score.Play(Instrument.Reed, 0, Door);
        Accompany(0, DoorChords, steps, offBeat);

        score.Play(Instrument.Reed, 8, DoorHigh);
        score.Play(Instrument.Bell, 8, Answers, 0.6f);
        Accompany(8, DoorHighChords, steps, offBeat, next: "G");

        score.Play(Instrument.Flute, 16, Escalator);
        score.Play(Instrument.Bell, 16, Landing, 0.6f);
        score.Hold(16, EscalatorChords, 0.9f);
        Accompany(16, EscalatorChords, stroll, "a.b.c.b.");

        // Wood doesn't ring, so it fills the long notes.
        const string ripple = "- D5 - - A5 - B5 C#6|-/2 F#5 - F#5 D5|- G5 - - G5 - B4 D5|-/2 C#5 - C#5 A4 C#5 E5|"
            + "- D5 - - A5 - B5 E6|-/2 C6 - A5 F#5|-/5 E5 - E5|-/2 A4";
        score.Play(Instrument.Marimba, 24, Door, shift: 12);
        score.Play(Instrument.Marimba, 24, ripple, 0.45f);
        score.Play(Instrument.Bell, 24, Door, 0.8f, shift: 12);
        score.Play(Instrument.Flute, 24, Under, 0.35f);
        Accompany(24, DoorChords, steps, "..x...x.", next: "G");

        // An announcement: the gong, somebody whom nobody understands, and the gong backwards.
        const string lift = "Gmaj7 F#m7 Em7 A7 Gmaj7 F#m7 Em7 A7";
        score.Play(Instrument.Bell, 32, "F#5/2 A5/2 B5/2 E6/2||||||E6/2 B5/2 A5/2 F#5/2", 0.8f);
        score.Play(Instrument.Reed, 34, "- G4 G4 A4 G4 E4/2|G4 G4/2 E4 A4/3|- B4 B4 A4 B4 D5/2|C#5 B4/2 A4 F#4/3", 0.6f);
        score.Hold(32, lift);
        Accompany(32, lift, "1--.....", "a.cb.c.b");

        score.Play(Instrument.Flute, 40, Roof, 0.9f);
        score.Play(Instrument.Bell, 40, Roof, 0.35f);
        score.Hold(40, RoofChords, 0.8f);
        Accompany(40, RoofChords, "1..1..5.", "abcbabcb");

        score.Play(Instrument.Reed, 48, Escalator, 0.9f);
        score.Play(Instrument.Flute, 48, EscalatorLower, 0.7f);
        score.Play(Instrument.Bell, 48, Landing, 0.6f);
        Accompany(48, EscalatorChords, "1..1..5<", "x..x..x.");

        score.Play(Instrument.Reed, 56, DoorAgain);
        score.Play(Instrument.Flute, 56, Under, 0.5f);
        score.Play(Instrument.Bell, 56, Answers, 0.5f);
        score.Hold(56, DoorChords, 0.7f);
        score.Strike(Instrument.Clap, 56, Section, "..x...x.", 0.6f);
        Accompany(56, DoorChords, steps, offBeat);
        return mixer.Stereo(Music);

        void Accompany(int bar, string chords, string bass, string figure, string next = "D")
        {
            bool calm = bass[1] == '-';
            score.Figure(Instrument.Bass, bar, chords, bass, "D2", next: next);
            score.Figure(Instrument.Marimba, bar, chords, figure, "A3", 0.55f);
            score.Strike(Instrument.Drum, bar, Section, calm ? "x......." : "x..oo...", 0.9f);
            score.Strike(Instrument.Brush, bar, Section - 1, calm ? "......o." : "..x...x.", 0.8f);
            score.Strike(Instrument.Brush, bar + Section - 1, 1, bar % 16 == 0 ? "..x..oxo" : "..x.xx.o", 0.8f);
            score.Strike(Instrument.Shaker, bar, Section, calm ? "..o...o." : "oxoxoxox");
            mixer.Play(Instrument.Till, (bar + Section - 0.25) * 4 * 60 / tempo, strength: 0.8f);
        }
    }

    // A bar of the title: the logo lands after four of them.
    const double TitleBar = 1.96, TitleTempo = 4 * 60 / TitleBar;

    /// <summary>The same tune at ease, on half the beats.</summary>
    static float[][] Title()
    {
        var mixer = new Mixer(4 * Section * TitleBar, loops: true);
        var score = new Score(mixer, TitleTempo);
        score.Play(Instrument.Flute, 0, Door);
        score.Play(Instrument.Bell, 0, Door, 0.35f, shift: 12);
        Accompany(0, DoorChords);

        score.Play(Instrument.Reed, 8, DoorHigh, 0.9f);
        score.Play(Instrument.Flute, 8, UnderHigh, 0.6f);
        score.Play(Instrument.Bell, 8, Answers, 0.5f);
        Accompany(8, DoorHighChords, next: "A#");

        score.Play(Instrument.Flute, 16, Roof);
        score.Play(Instrument.Bell, 16, Roof, 0.4f);
        Accompany(16, RoofChords);

        score.Play(Instrument.Reed, 24, Door, 0.8f);
        score.Play(Instrument.Flute, 24, Under, 0.6f);
        score.Play(Instrument.Bell, 24, Door, 0.4f, shift: 12);
        Accompany(24, DoorChords);
        return mixer.Stereo(Music);

        void Accompany(int bar, string chords, string next = "D")
        {
            score.Hold(bar, chords, 0.95f);
            score.Figure(Instrument.Bass, bar, chords, "1---5--<", "D2", 0.9f, next);
            score.Figure(Instrument.Marimba, bar, chords, "abcbabcb", "D4", 0.5f);

            // The kit comes in with the second round.
            if (bar == 0) return;
            score.Strike(Instrument.Drum, bar, Section, "x.......", 0.7f);
            score.Strike(Instrument.Brush, bar, Section, "....x...", 0.6f);
            score.Strike(Instrument.Shaker, bar, Section, "o.x.o.x.");
        }
    }

    /// <summary>Tired, not tragic; it rains. The question falls where it used to leap, and the second time it comes late.</summary>
    static float[][] Slump()
    {
        const double tempo = 96;
        const string end = "|D5 B4/2 G4/3|G4 F#4 E4 G4 A#4/2 C#5/2|B4/5", greyChords = "Bm Gmaj7 Em7 F#7 Bm G Em7/4 F#7/4 Bm";
        const string grey = "F#4/2 A4 B4/2 E4/3|E4 D4/2 B3/3|G4/2 F#4 E4/2 D4/3|C#4 E4/2 F#4/3|" + Question + end;
        const string late = "- F#4 A4 B4/2 E4/4|- D4/2 B3/3|- G4 F#4 E4/2 D4/3|C#4 E4/2 F#4/3|- F#4 A4 B4/2 E5/3" + end;
        const string window = "D5/6|C#5/6|A4/3 C#5/5|B4/6|G4/2 B4 D5/5|C#5/3 B4/3 A4/2|F#4/3 A4/3 D5/2|C#5/4 A#4/3", windowChords = "Gmaj7 A7 F#m7 Bm Em7 A7 D F#7";
        const string windowLower = "B4/6|A4/6|F#4/3 A4/5|F#4/6|E4/2 G4 B4/5|A4/3 G4/3 E4/2|D4/3 F#4/3 A4/2|A#4/4 F#4/3";
        const string rain = ".b.........a.........c....b.......a.....";
        var mixer = new Mixer(4 * Section * 4 * 60 / tempo, loops: true);
        var score = new Score(mixer, tempo, swing: 0.62);
        score.Play(Instrument.Reed, 0, grey, 0.9f);
        score.Play(Instrument.Reed, 16, late, 0.9f);
        score.Hold(16, greyChords, 0.8f);
        score.Play(Instrument.Reed, 24, windowLower, 0.45f);
        foreach (int bar in new[] { 0, 16 })
        {
            score.Figure(Instrument.Marimba, bar, greyChords, "..x...x.", "A3", 0.5f);
            score.Figure(Instrument.Bass, bar, greyChords, "1--.5--.", "D2", 0.9f);
            score.Figure(Instrument.Bell, bar, greyChords, rain, "D5", 0.5f);
            score.Play(Instrument.Flute, bar + 8, window, 0.9f);
            score.Hold(bar + 8, windowChords);
            score.Figure(Instrument.Bass, bar + 8, windowChords, "1-----5.", "D2", 0.8f);
            score.Figure(Instrument.Bell, bar + 8, windowChords, rain, "D5", 0.5f);
        }
        score.Strike(Instrument.Brush, 0, 4 * Section, "..o...x.", 0.6f);
        score.Strike(Instrument.Shaker, 0, 4 * Section, "o.xoo.xo", 0.8f);
        return mixer.Stereo(Music);
    }

    /// <summary>Breathless and happy.</summary>
    static float[][] Fever()
    {
        const double tempo = 144;
        const string run = "F#4 A4 B4 E5/2 D5 B4|A4 F#4 E4 D4/2 E4 F#4|G4 B4 D5 G5/2 F#5 D5|E5/2 C#5 A4/2 B4 C#5|"
            + "F#4 A4 B4 E5/2 D5 B4|D5 D5 E5 F#5/2 E5 D5|D5/2 F5/2 E5/2 G5/2|F#5/2 D5 A5/4";
        const string runChords = "D D G A7 D Bm7 A#/4 C/4 D", doors = "G A7 A#maj7 C";
        const string crowd = "D5/3 C#5/3 B4/2|C#5/3 B4/3 A4/2|A4/2 C#5/2 E5/4|D5/6|D5/3 C#5/3 B4/2|C#5/3 E5/3 G5/2|D5/6 C5 D5|E5/6 E5 G5";
        const string crowdChords = "Gmaj7 A7 F#m7 Bm7 Gmaj7 A7 A#maj7 C";
        var mixer = new Mixer(36 * 4 * 60 / tempo, loops: true);
        var score = new Score(mixer, tempo);
        score.Play(Instrument.Reed, 0, "D5/2 B4/2 D5/2 G5/2|E5/2 C#5/2 E5/2 A5/2|F5/2 D5/2 F5/2 A5/2|G5 G5 E5 E5 G5 G5 G5 G5", 0.8f);
        Accompany(0, doors);
        foreach (int bar in new[] { 4, 12, 28 })
        {
            score.Play(Instrument.Reed, bar, run);
            score.Play(Instrument.Bell, bar, run, 0.45f, shift: bar == 12 ? 0 : 12);
            Accompany(bar, runChords, next: bar == 4 ? "D" : "G");
        }
        score.Play(Instrument.Reed, 20, crowd, 0.8f);
        score.Play(Instrument.Flute, 20, crowd + "|A3/8|A3/8|B3/8|C#4/8|D4/8|D4/8|F4/4 G4/4|A4/7", 0.7f);
        score.Hold(20, crowdChords);
        Accompany(20, crowdChords);
        score.Strike(Instrument.Drum, 0, 36, "x.x.x.x.", 0.9f);
        score.Strike(Instrument.Clap, 4, 32, "..x...x.");
        score.Strike(Instrument.Brush, 3, 1, "o.o.xxxx");
        score.Strike(Instrument.Shaker, 0, 36, "oxoxoxox", 1.4f);
        for (int bar = 7; bar < 36; bar += 4) mixer.Play(Instrument.Till, (bar + 0.75) * 4 * 60 / tempo, strength: 0.5f);
        return mixer.Stereo(Music);

        void Accompany(int bar, string chords, string next = "D")
        {
            score.Figure(Instrument.Bass, bar, chords, "1818581<", "A1", 0.9f, next);
            score.Figure(Instrument.Marimba, bar, chords, ".x.xx.x.", "A3", 0.5f);
        }
    }
}
