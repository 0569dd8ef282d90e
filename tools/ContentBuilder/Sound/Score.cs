using System.Globalization;

namespace Brenquist.ContentBuilder.Sound;

/// <summary>
/// Notes written down: "F#4 A4 B4 E4/2 -" are a quarter each, a half with "/2", a rest with "-". A "|" begins the next bar,
/// and a bar may be left short.
/// </summary>
sealed class Score(Mixer mixer, double tempo)
{
    const int BeatsInBar = 4;
    const double Concert = 440;

    static readonly string[] Names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    /// <summary>Notes of each chord, the root first, as steps above it.</summary>
    static readonly Dictionary<string, int[]> Kinds = new() { [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["m6"] = [0, 3, 7, 9], ["7"] = [0, 4, 7, 10], ["sus"] = [0, 5, 7] };

    double Beat => 60 / tempo;

    static int Step(string note) => Array.IndexOf(Names, note[..^1]) + 12 * (note[^1] - '0');
    static double Pitch(int step) => Concert * Math.Pow(2, (step - Step("A4")) / 12.0);
    public static double Pitch(string note) => Pitch(Step(note));

    /// <param name="shift">Half steps up or down.</param>
    public void Play(Instrument instrument, int bar, string notes, float strength = 1, int shift = 0, double swing = 0)
    {
        foreach (string measure in notes.Split('|'))
        {
            double beat = 0;
            foreach (string token in measure.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] parts = token.Split('/');
                double length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
                if (parts[0] != "-")
                    instrument.Play(mixer, (bar * BeatsInBar + beat + swing) * Beat, Pitch(Step(parts[0]) + shift), length * Beat * 0.92, strength);
                beat += length;
            }
            bar++;
        }
    }

    static (int Root, int[] Steps) Chord(string name)
    {
        int length = name.Length > 1 && name[1] == '#' ? 2 : 1;
        return (Array.IndexOf(Names, name[..length]), Kinds[name[length..]]);
    }

    /// <summary>One chord a bar, held in the middle of the keyboard.</summary>
    public void Chords(int bar, string chords, float strength = 1)
    {
        foreach (string name in chords.Split(' '))
        {
            var (root, steps) = Chord(name);
            foreach (int step in steps)
            {
                int note = (root + step) % 12 + 12 * 4;
                Instrument.Pad.Play(mixer, bar * BeatsInBar * Beat, Pitch(note < Step("E4") ? note + 12 : note), BeatsInBar * Beat, strength);
            }
            bar++;
        }
    }

    /// <summary>Walks from each chord to the next, a quarter a step.</summary>
    public void Walk(int bar, string chords, float strength = 1)
    {
        string[] names = chords.Split(' ');
        for (int i = 0; i < names.Length; i++)
        {
            var (root, steps) = Chord(names[i]);
            int low = root + 24, next = Chord(names[(i + 1) % names.Length]).Root + 24;
            int[] line = [low, low + steps[1], low + steps[2], next > low ? next - 2 : next + 2];
            for (int beat = 0; beat < BeatsInBar; beat++)
                Instrument.Bass.Play(mixer, ((bar + i) * BeatsInBar + beat) * Beat, Pitch(line[beat] < Step("E2") ? line[beat] + 12 : line[beat]), Beat * 0.7, strength);
        }
    }

    /// <summary>Each letter is half a beat: "x" strikes, "." rests. The pattern repeats over the bars.</summary>
    public void Strike(Instrument instrument, int bar, int bars, string pattern, float strength = 1)
    {
        for (int i = 0; i < bars * BeatsInBar * 2; i++)
            if (pattern[i % pattern.Length] == 'x') instrument.Play(mixer, (bar * BeatsInBar + i / 2.0) * Beat, 0, 0, strength);
    }
}
