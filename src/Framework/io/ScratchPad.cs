namespace ruvod.vavoz.io;

/// <summary>The small memory of older phones, which is always empty here: nothing is kept and nothing found.</summary>
public static class ScratchPad
{
    public static InputStream? OpenDataInputStream(int id, int position, int length) => null;
    public static OutputStream? OpenDataOutputStream(int id, int position, int length) => null;
    public static InputStream? Open(int id, int position, int length) => null;
    public static byte[]? ReadByteArray(int id, int position, int length) => null;
    public static int ReadInt(int id, int position) => 0;
    public static long ReadLong(int id, int position) => 0;
    public static int GetSPSize(int id) => 0;
    public static void WriteByteArray(int id, int position, byte[]? data) { }
    public static void WriteInt(int id, int position, int data) { }
    public static void WriteLong(int id, int position, long data) { }
}
