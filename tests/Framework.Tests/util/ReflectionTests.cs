namespace Brenquist.Framework.Tests.util;

public class ReflectionTests(lang.MachineFixture computer) : IClassFixture<lang.MachineFixture>
{
    public class Shelf
    {
        public int goods = 3;
        public string Label { get; set; } = "rice";
        public static bool Open { get; set; } = true;
        public string Show(string text, int times) => string.Concat(Enumerable.Repeat(text, times)) + goods;
        public static int Count() => 7;
        public static void Fail() => throw new IllegalFileException("empty");
    }

    const string Name = "[Brenquist.Framework.Tests] Brenquist.Framework.Tests.util.ReflectionTests.Shelf";

    [Fact]
    public void MembersAreFoundByTheirNames()
    {
        var shelf = new Shelf();
        ReflectionUtil.SetValue(shelf, "goods", 5);
        ReflectionUtil.SetValue(shelf, "Label", "tea");
        Assert.Equal((5, "tea", true), (ReflectionUtil.GetValue<int>(shelf, "goods"), ReflectionUtil.GetValue<string>(shelf, "Label"), ReflectionUtil.GetValue<bool>(Name, "Open")));
        Assert.Equal(("xx5", 7), (ReflectionUtil.Invoke<string>(shelf, "Show(String, int)", ["x", 2]), ReflectionUtil.Invoke<int>(Name, "Count", null)));
        Assert.Equal("empty", Assert.Throws<IllegalFileException>(() => ReflectionUtil.Invoke(Name, "Fail", null)).Message);
        Assert.Equal(KeyCode.Return, ReflectionUtil.GetEnum("Brenquist.Engine.KeyCode", (int)KeyCode.Return));    // no brackets
        Assert.Equal(computer.Machine, ReflectionUtil.GetValue<Machine>("Brenquist.Engine.Machine", "Current"));
    }

    [Theory]
    [InlineData("Nowhere.Land", "DLLが見つかりません:Nowhere")]
    [InlineData("[Brenquist.Engine] A.B", "クラスが見つかりません:[Brenquist.Engine] A.B")]
    [InlineData(Name, "メソッド名が見つかりません:Brenquist.Framework.Tests.util.ReflectionTests+Shelf.None")]
    public void WhatIsMissingIsNamed(string type, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => ReflectionUtil.Invoke(type, "None", null)).Message);

    [Theory]
    [InlineData("2021.3.11f1", true)]
    [InlineData(" 2021.3 ", true)]
    [InlineData("2021.3.12", false)]
    [InlineData("2018.4.20", true)]
    public void ReleasesAreComparedByNumbers(string version, bool reached) => Assert.Equal(reached, RavudUzuv.CheckVavozVersion(version));

    [Fact]
    public void PicturesAreLoadedAndResized()
    {
        using var red = new Texture(4, 2);
        red.Pixels.Fill(new(255, 0, 0, 255));
        red.Pixels[3] = new(0, 0, 255, 255);
        using var image = Image.CreateImage(1, 1);
        Assert.False(RavudUzuv.LoadImage(image, [1, 2, 3]));
        Assert.True(RavudUzuv.LoadImage(image, RavudUzuv.EncodeToPNG(red)));
        Assert.Equal((4, 2), (image.Width, image.Height));
        Assert.True(RavudUzuv.Resize(image, 8, 4));
        Assert.Equal((8, 4, unchecked((int)0xFF0000FF), unchecked((int)0xFFFF0000)), (image.Width, image.Height, image.GetARGBPixel(7, 0), image.GetARGBPixel(5, 0)));
    }

    [Fact]
    public void WhatIsSetOfTheDisplayHoldsUntilItIsLookedAtAgain()
    {
        DisplayMetrics.Density = 2;
        DisplayMetrics.WidthPixels = 5;
        Assert.Equal((2f, 1.6f, 5), (DisplayMetrics.Density, DisplayMetrics.ScaledDensity, DisplayMetrics.WidthPixels));
        DisplayMetrics.Update();
        Assert.Equal((1.6f, computer.Machine.Width), (DisplayMetrics.Density, DisplayMetrics.WidthPixels));
    }
}
