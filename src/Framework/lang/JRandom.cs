namespace java.util;

/// <summary>Equal seeds give equal sequences; no value is negative.</summary>
public class JRandom
{
    /// <summary>Every generator made afterwards starts the same way.</summary>
    public static bool fix_;

    Random random_ = null!;

    public JRandom() : this(JSystem.CurrentTimeMillis()) { }
    public JRandom(long seed) => SetSeed(seed);

    public int NextInt() => random_.Next();
    public int NextInt(int n) => NextInt() % n;
    public long NextLong() => NextInt();
    public void SetSeed(long seed) => random_ = new(fix_ ? 0 : unchecked((int)seed));
}
