namespace Brenquist.Framework.Tests.host;

public class WebBoxTests
{
    [Theory]
    [InlineData(true, "success closed", WebBox.LoadingStates.Success)]
    [InlineData(false, "failure", WebBox.LoadingStates.Failure)]
    public void ABoxIsDoneWhenTheBrowserHasItsPage(bool opens, string told, WebBox.LoadingStates state)
    {
        using var program = new Program().Begin();
        string opened = "";
        program.Machine.Device.Opening = link =>
        {
            opened = link;
            return opens;
        };
        var diary = new List<string>();
        var box = new WebBox(() => diary.Add("closed"))
        {
            OnLoadSuccess = _ => diary.Add("success"),
            OnLoadFailure = _ => diary.Add("failure"),
        };
        box.LoadUrl("http://site.example/?next=http://other.example");
        Assert.StartsWith("https://site.example/?next=https://other.example", opened);
        Assert.Equal((told, state, opens), (string.Join(' ', diary), box.LoadingState, box.IsDispose()));
    }

    [Fact]
    public void ItsPlaceIsToldInTheSurfacesUnits()
    {
        using var program = new Program().Begin();
        var box = new WebBox();
        box.SetViewRect(new TestSurface(x: 7, y: 5, ratio: 150), 10, 20, 30, 40);
        Assert.Equal(new Rect(22, 35, 45, 60), box.DisplayRect);
    }
}
