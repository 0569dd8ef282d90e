namespace Brenquist.ContentBuilder.Sound;

/// <summary>A sound of the small synthesiser: what is heard so many seconds after a note began.</summary>
/// <param name="Room">How much of it the room gives back.</param>
/// <param name="Ring">Seconds that it goes on after its end.</param>
/// <param name="Wave">Gets the time, the pitch in Hertz and the note's length.</param>
sealed record Instrument(float Volume, float Pan, float Room, double Ring, Func<double, double, double, double> Wave)
{
    const double Turn = 2 * Math.PI, Fade = 0.005;

    /// <summary>Two sines; the upper dies first.</summary>
    public static readonly Instrument Bell = new(0.24f, 0.35f, 0.5f, 1.4, (t, pitch, _) =>
        (Math.Sin(Turn * pitch * t) * Math.Exp(-3.6 * t) + 0.35 * Math.Sin(Turn * 3.5 * pitch * t) * Math.Exp(-11 * t)) * Attack(t, 0.002));

    /// <summary>A narrow pulse, rounded off.</summary>
    public static readonly Instrument Reed = new(0.25f, -0.12f, 0.35f, 0.1, (t, pitch, length) =>
        Pulse(pitch, Sung(t)) * Attack(t, 0.015) * Release(t, length, 0.1) * (0.7 + 0.3 * Math.Exp(-5 * t)));

    /// <summary>A reed that sinks by a tone at its end.</summary>
    public static readonly Instrument Sigh = Reed with { Wave = Sighing };

    public static readonly Instrument Flute = new(0.16f, 0.18f, 0.55f, 0.14, (t, pitch, length) =>
    {
        double phase = Turn * pitch * Sung(t);
        return (Math.Sin(phase) + 0.24 * Math.Sin(2 * phase) + 0.09 * Math.Sin(3 * phase) + 0.05 * Noise(t) * Math.Exp(-30 * t)) * Attack(t, 0.035) * Release(t, length, 0.14);
    });

    /// <summary>A wooden bar, struck softly.</summary>
    public static readonly Instrument Marimba = new(0.27f, -0.4f, 0.3f, 0.5, (t, pitch, _) =>
        (Math.Sin(Turn * pitch * t) * Math.Exp(-8 * t) + 0.4 * Math.Sin(Turn * 4 * pitch * t) * Math.Exp(-24 * t)) * Attack(t, 0.002));

    /// <summary>Two saws a little apart, behind a soft filter.</summary>
    public static readonly Instrument Pad = new(0.036f, 0, 0.6f, 0.6, (t, pitch, length) =>
    {
        double sum = 0;
        for (int k = 1; k <= 6; k++)
            sum += (Math.Sin(Turn * k * pitch * 1.002 * t) + Math.Sin(Turn * k * pitch * 0.998 * t)) / Math.Pow(k, 1.6);
        return sum * Attack(t, 0.18) * Release(t, length, 0.6);
    });

    /// <summary>Its overtones let small speakers hint at what they can't play.</summary>
    public static readonly Instrument Bass = new(0.15f, 0, 0.05f, 0.06, (t, pitch, length) =>
    {
        double phase = Turn * pitch * t;
        return (Math.Sin(phase) + 0.5 * Math.Sin(2 * phase) + 0.35 * Math.Sin(3 * phase) * Math.Exp(-6 * t) + 0.2 * Math.Sin(5 * phase) * Math.Exp(-12 * t))
            * Attack(t, 0.005) * Release(t, length, 0.06) * Math.Exp(-2 * t);
    });

    /// <summary>A sine that drops, and the stick.</summary>
    public static readonly Instrument Drum = new(0.3f, 0, 0.05f, 0.28, (t, _, _) =>
        Math.Sin(Turn * (58 * t + 5 * (1 - Math.Exp(-28 * t)))) * Math.Exp(-14 * t) + 0.12 * Noise(t) * Math.Exp(-250 * t));

    public static readonly Instrument Brush = new(0.15f, 0.08f, 0.3f, 0.25, (t, _, _) =>
        (Noise(t) + 0.8 * Math.Sin(Turn * 196 * t) * Math.Exp(-12 * t)) * Attack(t, 0.003) * Math.Exp(-20 * t));

    public static readonly Instrument Shaker = new(0.14f, -0.3f, 0.1f, 0.1, (t, _, _) => Hiss(t) * Attack(t, 0.008) * Math.Exp(-45 * t));

    /// <summary>Several hands, not quite together.</summary>
    public static readonly Instrument Clap = new(0.13f, 0.15f, 0.4f, 0.25, (t, _, _) =>
        (Noise(t) + Hiss(t) * 0.3) * (t < 0.024 ? Math.Exp(-150 * (t % 0.012)) : Math.Exp(-24 * (t - 0.024))));

    /// <summary>A click, and two high pings.</summary>
    public static readonly Instrument Till = new(0.1f, 0.45f, 0.4f, 0.8, (t, _, _) =>
        0.6 * Noise(t) * Math.Exp(-160 * t) + Ping(t - 0.04, 1760) + Ping(t - 0.11, 2349.3));

    /// <summary>Wood on wood.</summary>
    public static readonly Instrument Knock = new(0.5f, 0, 0.15f, 0.2, (t, pitch, _) =>
        (Math.Sin(Turn * pitch * t) + 0.5 * Math.Sin(Turn * 2.7 * pitch * t) * Math.Exp(-30 * t)) * Math.Exp(-34 * t) * Attack(t, 0.001));

    static double Sighing(double t, double pitch, double length)
    {
        double late = Math.Max(0, t - length * 0.35);
        return Pulse(pitch, Sung(t) - 0.084 * late * late / length) * Attack(t, 0.02) * Release(t, length, 0.1);
    }

    static double Pulse(double pitch, double t)
    {
        double sum = 0;
        for (int k = 1; k <= 12 && k * pitch < 9000; k++) sum += Math.Sin(k * 0.3 * Math.PI) / k * Math.Cos(Turn * k * pitch * t) * Math.Exp(-0.09 * k);
        return sum;
    }

    static double Ping(double t, double pitch) => t < 0 ? 0 : Math.Sin(Turn * pitch * t) * Math.Exp(-8 * t) * Attack(t, 0.002) * 0.6;
    static double Attack(double t, double seconds) => Math.Min(1, t / seconds);
    static double Release(double t, double length, double seconds) => t < length ? 1 : Math.Max(0, 1 - (t - length) / seconds);

    /// <summary>Long notes begin to waver.</summary>
    static double Sung(double t) => t + 0.00018 * Math.Clamp(4 * t - 0.8, 0, 1) * Math.Sin(Turn * 5.4 * t);

    /// <summary>The same at the same moment, so that every build gives the same file.</summary>
    static double Noise(double t)
    {
        uint x = (uint)Math.Round(t * OggFile.Rate) * 2654435761u + 12345u;
        x ^= x >> 15;
        x *= 2246822519u;
        x ^= x >> 13;
        return x / (double)uint.MaxValue * 2 - 1;
    }

    /// <summary>Noise without its low half.</summary>
    static double Hiss(double t) => Noise(t + 1.0 / OggFile.Rate) - Noise(t);

    /// <summary>A whole note; its end never clicks.</summary>
    public float[] Sound(double pitch, double length)
    {
        var samples = new float[(int)((length + Ring) * OggFile.Rate)];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (float)(Wave(i / (double)OggFile.Rate, pitch, length) * Math.Min(1, (samples.Length - i) / (Fade * OggFile.Rate))) * Volume;
        return samples;
    }
}
