using System.Globalization;

namespace Brenquist.ContentBuilder.Sound;

/// <summary>
/// Notes written down: "F#4 A4/2 -" are an eighth, a quarter and a rest. A "|" begins the next bar, and a bar may be left
/// short. Chords are written the same way, without an octave; they last a bar unless they say otherwise.
/// </summary>
/// <param name="swing">The part of a beat that its first eighth takes.</param>
sealed class Score(Mixer mixer, double tempo, double swing = 0.5)
{
    const int Bar = 8;
    const double Concert = 440;

    static readonly string[] Names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    /// <summary>Notes of each chord, the root first, as steps above it.</summary>
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus"] = [0, 5, 7],
    };

    readonly record struct Chord(int Start, int Length, int Root, int[] Steps)
    {
        /// <summary>Within an octave from the lowest note on. The bass has the root of the richer ones.</summary>
        public int[] From(int lowest)
        {
            int root = Root;
            return [.. Steps.Skip(Steps.Length - 3).Select(step => lowest + (root + step - lowest % 12 + 12) % 12).Order()];
        }
    }

    /// <summary>A bass looks for the fifth of a higher root below it, so that it doesn't leap about.</summary>
    static readonly int HighRoot = Step("G2");

    static int Step(string note) => Array.IndexOf(Names, note[..^1]) + 12 * (note[^1] - '0');
    static double Pitch(int step) => Concert * Math.Pow(2, (step - Step("A4")) / 12.0);
    public static double Pitch(string note) => Pitch(Step(note));

    static (string Name, double Length) Read(string token, double usual)
    {
        string[] parts = token.Split('/');
        return (parts[0], parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : usual);
    }

    static Chord[] Chords(string names)
    {
        var chords = new List<Chord>();
        int start = 0;
        foreach (string token in names.Split(' '))
        {
            var (name, length) = Read(token, Bar);
            int letters = name.Length > 1 && name[1] == '#' ? 2 : 1;
            chords.Add(new(start, (int)length, Array.IndexOf(Names, name[..letters]), Kinds[name[letters..]]));
            start += (int)length;
        }
        return [.. chords];
    }

    /// <summary>The second at which an eighth begins.</summary>
    double At(double eighth)
    {
        double beat = Math.Floor(eighth / 2), part = eighth / 2 - beat;
        return (beat + (part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing))) * 60 / tempo;
    }

    void Sound(Instrument instrument, double eighth, double length, int step, float strength)
    {
        const double gap = 0.08;
        double start = At(eighth);
        // Short notes off the beat are softer; long ones are beats that come early.
        float weight = eighth % 2 == 0 || length > 1 ? strength : strength * 0.88f;
        mixer.Play(instrument, start, Pitch(step), Math.Round((At(eighth + length) - start) * (1 - gap), 3), weight);
    }

    /// <param name="shift">Half steps up or down.</param>
    public void Play(Instrument instrument, int bar, string notes, float strength = 1, int shift = 0)
    {
        foreach (string measure in notes.Split('|'))
        {
            double eighth = bar++ * Bar;
            foreach (string token in measure.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var (name, length) = Read(token, 1);
                if (name != "-") Sound(instrument, eighth, length, Step(name) + shift, strength);
                eighth += length;
            }
        }
    }

    /// <summary>Held chords, spread from left to right.</summary>
    public void Hold(int bar, string chords, float strength = 1)
    {
        const float width = 0.6f;
        foreach (Chord chord in Chords(chords))
        {
            float side = -width;
            foreach (int step in chord.From(Step("A3")))
            {
                Sound(Instrument.Pad with { Pan = side }, bar * Bar + chord.Start, chord.Length, step, strength);
                side += width;
            }
        }
    }

    /// <summary>
    /// A figure over chords, a letter for each eighth: "x" the whole chord, "a" to "c" its notes from below, "1", "5" and "8" the
    /// root, fifth and octave, "&lt;" leads to the next root, "-" holds on, "." rests. No chord begins on its fifth.
    /// </summary>
    /// <param name="lowest">Roots and chords lie within an octave from here.</param>
    /// <param name="next">The chord that follows.</param>
    public void Figure(Instrument instrument, int bar, string chords, string figure, string lowest, float strength = 1, string next = "D")
    {
        Chord[] all = Chords(chords);
        int low = Step(lowest), after = Chords(next)[0].Root;
        for (int i = 0; i < all.Length; i++)
            for (int eighth = all[i].Start; eighth < all[i].Start + all[i].Length; eighth++)
            {
                char letter = figure[eighth % figure.Length];
                int length = 1, root = From(all[i].Root);
                while (eighth + length < all[i].Start + all[i].Length && figure[(eighth + length) % figure.Length] == '-') length++;
                int[] steps = letter switch
                {
                    'x' => all[i].From(low),
                    >= 'a' and <= 'c' => [all[i].From(low)[letter - 'a']],
                    '5' when eighth > all[i].Start => [root > HighRoot ? root - 5 : root + 7],
                    '1' or '5' => [root],
                    '8' => [root + 12],
                    '<' => [Below(From(i + 1 < all.Length ? all[i + 1].Root : after))],
                    _ => [],
                };
                foreach (int step in steps) Sound(instrument, bar * Bar + eighth, length, step, strength);
            }

        int From(int root) => low + (root - low % 12 + 12) % 12;

        // The nearest lower note of D major.
        static int Below(int step) => (step - 1) % 12 is 1 or 2 or 4 or 6 or 7 or 9 or 11 ? step - 1 : step - 2;
    }

    /// <summary>Each letter is an eighth: "x" strikes, "o" strikes softly, "." rests. The pattern repeats over the bars.</summary>
    public void Strike(Instrument instrument, int bar, int bars, string pattern, float strength = 1)
    {
        for (int i = 0; i < bars * Bar; i++)
            if (pattern[i % pattern.Length] is not '.' and char letter)
                mixer.Play(instrument, At(bar * Bar + i), strength: letter == 'x' ? strength : strength * 0.5f);
    }
}
