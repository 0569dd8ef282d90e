namespace Brenquist.Framework.Tests.platform;

public sealed class FileTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose() => program.Dispose();

    [Fact]
    public void TwoPicturesOfOneSecondBothStay()
    {
        Assert.True(RuvodPlugin.SaveToSd("png", [1], out string? first));
        Assert.True(RuvodPlugin.SaveToSd("png", [2], out string? second));
        Assert.Matches(@"^\d{8}-\d{6}\.png$", Path.GetFileName(first));
        Assert.Equal((1, 2), (RuvodPlugin.ReadFile(first!)![0], RuvodPlugin.ReadFile(second!)![0]));
        Assert.StartsWith(program.Machine.PicturesFolder, first);
    }

    [Fact]
    public void AFolderThatCantBeWrittenIsToldByTheAnswer()
    {
        File.WriteAllText(program.Machine.PicturesFolder, "in the way");
        Assert.False(RuvodPlugin.SaveToSd("{date}_a.png", [1], out string? save));
        Assert.Null(save);
    }

    [Fact]
    public void TemporaryPicturesGoTogether()
    {
        Assert.True(RuvodPlugin.SaveToTmpCaptureDirectory("{date}.png", [1], out string? save));
        Assert.True(RuvodPlugin.FileExists(save!));
        Assert.True(RuvodPlugin.ExistsSaveDirectory("tmp/capture"));
        RuvodPlugin.DeleteTmpCaptureDirectory();
        Assert.Null(RuvodPlugin.ReadFile(save!));
    }

    [Fact]
    public void ATextIsPaintedWithRoomForThickerStrokes()
    {
        const int color = unchecked((int)0xFF0000FF);
        var plain = RuvodPlugin.MakeFontTexture("あi\nう", color, 20)!;
        Assert.Equal((30, 40), (plain.Width, plain.Height));
        Assert.Equal(new SizeF(30, 40), RuvodPlugin.GetFontTextureSize("あi\nう", 20));
        Assert.Equal((color, 0xFF), (plain.GetARGBPixel(5, 5), plain.GetARGBPixel(25, 30)));    // ink, and nothing beside the second line
        var bold = RuvodPlugin.MakeFontTextureBold("あ", color, 20, 2, 1)!;
        Assert.Equal((24, 24, color, 0xFF), (bold.Width, bold.Height, bold.GetARGBPixel(0, 10), bold.GetARGBPixel(0, 0)));
    }
}
