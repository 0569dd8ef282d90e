namespace Brenquist.Framework.Tests;

/// <summary>Resource archives for tests.</summary>
static class Archives
{
    public static byte[] Make(params (string Name, byte[] Content)[] files)
    {
        var data = new ByteArrayOutputStream();
        int[] offsets = [.. files.Select(file =>
        {
            int offset = (int)data.Size();
            StreamUtil.Write(data, file.Content, true);
            return offset;
        })];
        var archive = new ByteArrayOutputStream();
        foreach (int number in new[] { 0, (int)data.Size(), files.Length }) StreamUtil.WriteInt(archive, number);
        foreach (var (name, _) in files) StreamUtil.WriteString(archive, name);
        foreach (int offset in offsets) StreamUtil.WriteInt(archive, offset);
        foreach (var (_, content) in files) StreamUtil.WriteInt(archive, content.Length);
        StreamUtil.Write(archive, new byte[files.Length]);
        StreamUtil.Write(archive, data.ToByteArray());
        return archive.ToByteArray();
    }
}
