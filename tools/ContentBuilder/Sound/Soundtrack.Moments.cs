namespace Brenquist.ContentBuilder.Sound;

// What is heard once: the opening, jingles and effects.
public static partial class Soundtrack
{
    /// <summary>The curtain; the question, while the logo falls; it lands with the chord.</summary>
    static float[][] TitleOpening()
    {
        const string chords = "D G A#maj7/4 C/4 A";
        var mixer = new Mixer(5 * TitleBar);
        var score = new Score(mixer, TitleTempo);
        score.Hold(0, chords, 1.3f);
        score.Figure(Instrument.Marimba, 0, chords, "abcbabcb", "D4", 0.6f);
        score.Play(Instrument.Bass, 0, "D2/4 F#2/4|G2/4 B2/4|A#2/4 C3/4|A2/7", 0.9f);
        score.Play(Instrument.Flute, 0, "-/4 A4/4|B4/4 D5/4|F5/4 G5/4", 0.6f);
        score.Strike(Instrument.Shaker, 0, 4, "oxoxoxox", 1.2f);
        score.Play(Instrument.Reed, 3, Question);
        score.Play(Instrument.Bell, 3, Question, 0.8f, shift: 12);
        score.Strike(Instrument.Brush, 3, 1, "x.xx.xxx", 0.8f);

        score.Hold(4, "D/5", 1.8f);
        foreach (string note in new[] { "D4", "A4", "D5" }) score.Play(Instrument.Reed, 4, note + "/5", 0.6f);
        score.Play(Instrument.Bell, 4, "D6 A5 F#5 A5 D6/3", 0.7f);
        score.Play(Instrument.Bass, 4, "D2/5", 1.3f);
        mixer.Play(Instrument.Drum, 4 * TitleBar);
        mixer.Play(Instrument.Clap, 4 * TitleBar);
        mixer.Play(Instrument.Till, 4.5 * TitleBar, strength: 0.8f);
        return mixer.Stereo(Jingle);
    }

    /// <summary>All play the question, take three steps up, and stand on the roof.</summary>
    static float[][] Rank()
    {
        const string fanfare = Question + "|D5/2 F5/2 E5/2 G5/2|A5/6";
        var mixer = new Mixer(4.6);
        var score = new Score(mixer, 160);
        score.Play(Instrument.Reed, 0, fanfare);
        score.Play(Instrument.Reed, 0, "D4/2 F#4 G4/2 C#5/3|A#4/2 D5/2 C5/2 E5/2|D5/6", 0.7f);
        score.Play(Instrument.Bell, 0, fanfare, 0.6f);
        score.Play(Instrument.Bell, 2, "D6 A5 D6 A5 D6/4", 0.5f);
        score.Play(Instrument.Bass, 0, "D2/2 D2 G2/2 A2/3|A#2/2 A#2/2 C3/2 C3/2|D2/2 D3/5", 1.2f);
        score.Strike(Instrument.Drum, 0, 2, "x.xx.x..x.x.x.x.");
        score.Strike(Instrument.Brush, 1, 1, "..x.xxxx", 0.8f);
        score.Strike(Instrument.Clap, 2, 1, "x.......");
        mixer.Play(Instrument.Till, 3.3);
        return mixer.Stereo(Jingle);
    }

    /// <summary>The question, and for once it arrives at home.</summary>
    static float[][] Joy()
    {
        const string tune = "F#4/0.5 A4/0.5 B4/0.5 D5/1.5 A4 D5/3.5";
        var mixer = new Mixer(2.2);
        var score = new Score(mixer, 150);
        score.Play(Instrument.Reed, 0, tune);
        score.Play(Instrument.Bell, 0, tune, 0.8f, shift: 12);
        score.Play(Instrument.Marimba, 0, "-/1.5 A4/1.5 F#4 A4/3", 0.9f);
        score.Play(Instrument.Bass, 0, "-/1.5 D3/1.5 A2 D3/3");
        foreach (double hit in new[] { 0.3, 0.8 }) mixer.Play(Instrument.Drum, hit);
        mixer.Play(Instrument.Clap, 0.8, strength: 0.8f);
        return mixer.Stereo(Jingle);
    }

    static float[][] Level()
    {
        const string stairs = "D5/0.5 F#5/0.5 A5/0.5 B5/0.5 D6/4";
        var mixer = new Mixer(1.8);
        var score = new Score(mixer, 150);
        score.Play(Instrument.Bell, 0, stairs);
        score.Play(Instrument.Marimba, 0, stairs, 1.2f, shift: -12);
        score.Play(Instrument.Marimba, 0, "-/2 A4/2");
        foreach (string note in new[] { "D5", "A5" }) score.Play(Instrument.Flute, 0, $"-/2 {note}/3.5", 0.9f);
        score.Play(Instrument.Bass, 0, "-/2 D3/2");
        mixer.Play(Instrument.Till, 0.55);
        return mixer.Stereo(Jingle);
    }

    /// <summary>The question, downward; two low notes shrug.</summary>
    static float[][] Sad()
    {
        var mixer = new Mixer(2.7);
        var score = new Score(mixer, 130);
        score.Play(Instrument.Sigh, 0, "E5/1.5 B4/1.5 A4/1.5 F#4/3");
        score.Play(Instrument.Marimba, 0, "-/8 D4 A3/2");
        score.Play(Instrument.Bass, 0, "-/8 D3 A2/2", 0.9f);
        return mixer.Stereo(Jingle);
    }

    static float[][] Spark()
    {
        var mixer = new Mixer(0.9);
        new Score(mixer, 120).Play(Instrument.Bell, 0, "A5/0.25 D6/0.25 F#6/0.25 A6/2");
        return mixer.Mono(SoftEffect);
    }

    /// <summary>Paper on a window, then the till.</summary>
    static float[][] Sale()
    {
        var mixer = new Mixer(0.8);
        mixer.Play(Instrument.Clap, 0);
        mixer.Play(Instrument.Knock, 0, Score.Pitch("D4"), strength: 0.4f);
        mixer.Play(Instrument.Till, 0.06, strength: 1.6f);
        return mixer.Mono(Effect);
    }

    static float[][] Build()
    {
        var mixer = new Mixer(0.4);
        mixer.Play(Instrument.Knock, 0, Score.Pitch("A4"));
        mixer.Play(Instrument.Knock, 0.1, Score.Pitch("D5"), strength: 0.8f);
        mixer.Play(Instrument.Bell, 0.1, Score.Pitch("A5"), strength: 0.25f);
        return mixer.Mono(SoftEffect);
    }
}
