/*
 * Pins down the bytes that SheetFile and Archive write, and which archives are refused. Each test
 * builds a small archive in memory; the first compares with literal bytes, so a change of the
 * format shows up here.
 */
using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Content.Tests;

public class ArchiveTests
{
    static readonly Cell Left = new(0, 0, 0, 10, 8, -5, -4), Right = new(0, 10, 0, 10, 8, -5, -5);
    static readonly Sheet Mark = new("common", 0, "mark", [[Left], [Right]]);

    [Fact]
    public void SheetAndArchiveHaveTheBytesOfTheFormat()
    {
        byte[] sheet = SheetFile.Write(Mark, handedIn: 0);
        var archive = new Archive();
        archive.Add("seb.inf", "0\tmark.seb");
        archive.Add("mark.seb", sheet);

        // FFFB and FFFC are −5 and −4 in 16 bits, high byte first: the last two numbers of Left.
        // Right has FFFB twice.
        Assert.Equal("FF0001000200020000" + "0000FFFBFFFC00000000" + "00000A000800" + "00010000FFFBFFFB00000A0000000A000800", Convert.ToHexString(sheet));
        byte[] packed = archive.ToArray();
        Assert.Equal(122, packed.Length);
        Assert.Equal("0000003D00000002", Convert.ToHexString(packed[4..12]));
    }

    [Fact]
    public void AChangedPriceIsFoundOut()
    {
        var archive = new Archive();
        archive.Add("tenant.txt", "Café\t1200");
        byte[] packed = archive.ToArray();
        // The unchanged archive must open, or the refusals below would prove nothing.
        _ = new JarInflater(packed);
        // Sealing no data tells how long a seal is; all but its last four bytes are the mark.
        int seal = JarInflater.Seal([]).Length, mark = seal - sizeof(int);
        for (int i = 0; i < packed.Length; i++)
        {
            byte[] changed = [.. packed];
            changed[i] ^= 1;
            // Without its mark it is anybody's archive, and those aren't checked.
            if (i >= packed.Length - seal && i < packed.Length - seal + mark) _ = new JarInflater(changed);
            else Assert.Throws<IllegalFileException>(() => new JarInflater(changed));
        }
    }

    [Fact]
    public void TwoFilesOfOneNameAreRefused()
    {
        var archive = new Archive();
        archive.Add("a.png", "1");
        // The second Add itself refuses, although the contents differ.
        Assert.Throws<ArgumentException>(() => archive.Add("a.png", "2"));
    }
}
