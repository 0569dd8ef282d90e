namespace Brenquist.ContentBuilder.Sound;

/// <summary>A sound of the small synthesiser: what is heard so many seconds after a note began.</summary>
/// <param name="Ring">Seconds that it goes on after its end.</param>
/// <param name="Wave">Gets the time, the pitch in Hertz and the note's length.</param>
sealed record Instrument(float Volume, float Pan, double Ring, Func<double, double, double, double> Wave)
{
    const double Turn = 2 * Math.PI;

    /// <summary>Two sines; the upper dies first.</summary>
    public static readonly Instrument Bell = new(0.30f, 0.25f, 1.6, (t, pitch, _) =>
        (Math.Sin(Turn * pitch * t) * Math.Exp(-3.2 * t) + 0.35 * Math.Sin(Turn * 3.5 * pitch * t) * Math.Exp(-11 * t)) * Attack(t, 0.003));

    /// <summary>A narrow pulse, rounded off, with a slow vibrato.</summary>
    public static readonly Instrument Reed = new(0.26f, -0.15f, 0.12, (t, pitch, length) =>
    {
        double phase = Turn * pitch * t + 0.25 * Math.Sin(Turn * 5 * t) * Math.Min(1, t * 2), sum = 0;
        for (int k = 1; k <= 7; k++) sum += Math.Sin(k * 0.3 * Math.PI) / k * Math.Cos(k * phase) * Math.Exp(-0.22 * k);
        return sum * Attack(t, 0.03) * Release(t, length, 0.12) * (0.75 + 0.25 * Math.Exp(-4 * t));
    });

    /// <summary>Two saws a little apart, behind a soft filter.</summary>
    public static readonly Instrument Pad = new(0.07f, 0, 0.7, (t, pitch, length) =>
    {
        double sum = 0;
        for (int k = 1; k <= 5; k++)
            sum += (Math.Sin(Turn * k * pitch * 1.003 * t) + Math.Sin(Turn * k * pitch * 0.997 * t)) / (k * k);
        return sum * Attack(t, 0.25) * Release(t, length, 0.7);
    });

    /// <summary>A short triangle.</summary>
    public static readonly Instrument Bass = new(0.36f, 0, 0.06, (t, pitch, length) =>
        Math.Asin(Math.Sin(Turn * pitch * t)) * 2 / Math.PI * Attack(t, 0.006) * Release(t, length, 0.06) * Math.Exp(-1.8 * t));

    /// <summary>A sine that drops.</summary>
    public static readonly Instrument Drum = new(0.5f, 0, 0.25, (t, _, _) => Math.Sin(Turn * (52 * t + 5 * (1 - Math.Exp(-24 * t)))) * Math.Exp(-15 * t));

    public static readonly Instrument Brush = new(0.13f, 0.1f, 0.2, (t, _, _) => Noise(t) * Attack(t, 0.004) * Math.Exp(-20 * t));
    public static readonly Instrument Shaker = new(0.035f, -0.35f, 0.08, (t, _, _) => Noise(t) * Attack(t, 0.012) * Math.Exp(-45 * t));

    /// <summary>A click, and two high pings.</summary>
    public static readonly Instrument Till = new(0.12f, 0.4f, 0.9, (t, _, _) =>
        Noise(t) * Math.Exp(-160 * t) + Ping(t - 0.05, 2349.3) + Ping(t - 0.12, 2960));

    /// <summary>Wood on wood.</summary>
    public static readonly Instrument Knock = new(0.5f, 0, 0.2, (t, pitch, _) =>
        (Math.Sin(Turn * pitch * t) + 0.5 * Math.Sin(Turn * 2.7 * pitch * t) * Math.Exp(-30 * t)) * Math.Exp(-34 * t) * Attack(t, 0.001));

    static double Ping(double t, double pitch) => t < 0 ? 0 : Math.Sin(Turn * pitch * t) * Math.Exp(-7 * t) * 0.6;
    static double Attack(double t, double seconds) => Math.Min(1, t / seconds);
    static double Release(double t, double length, double seconds) => t < length ? 1 : Math.Max(0, 1 - (t - length) / seconds);

    /// <summary>The same at the same moment, so that every build gives the same file.</summary>
    static double Noise(double t)
    {
        uint x = (uint)(t * OggFile.Rate) * 2654435761u + 12345u;
        x ^= x >> 15;
        x *= 2246822519u;
        x ^= x >> 13;
        return x / (double)uint.MaxValue * 2 - 1;
    }

    public void Play(Mixer mixer, double start, double pitch, double length, float strength = 1)
    {
        int first = (int)Math.Round(start * OggFile.Rate), count = (int)((length + Ring) * OggFile.Rate);
        for (int i = 0; i < count; i++)
            mixer.Add(first + i, (float)Wave(i / (double)OggFile.Rate, pitch, length) * Volume * strength, Pan);
    }
}
