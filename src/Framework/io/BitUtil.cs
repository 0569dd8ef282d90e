namespace ruvod.vavoz.util;

/// <summary>Flags, and two small numbers in one.</summary>
public static class BitUtil
{
    static readonly short[] split_tmpS = new short[2];
    static readonly int[] split_tmpI = new int[2];

    public static bool Check(int v, int bit) => (v & bit) != 0;
    public static bool Check(long v, long bit) => (v & bit) != 0;
    public static int On(int v, int bit) => v | bit;
    public static long On(long v, long bit) => v | bit;
    public static int Off(int v, int bit) => v & ~bit;
    public static long Off(long v, long bit) => v & ~bit;
    public static int Join(short high, short low) => high << 16 | (ushort)low;
    public static long Join(int high, int low) => (long)high << 32 | (uint)low;

    /// <summary>The high and the low half, in one shared array that the next call overwrites.</summary>
    public static short[] Split(int value)
    {
        (split_tmpS[0], split_tmpS[1]) = ((short)(value >> 16), (short)value);
        return split_tmpS;
    }

    public static int[] Split(long value)
    {
        (split_tmpI[0], split_tmpI[1]) = ((int)(value >> 32), (int)value);
        return split_tmpI;
    }
}
