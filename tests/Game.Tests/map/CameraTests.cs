using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.map;

public sealed class CameraTests : IDisposable
{
    readonly Store store = new();

    static Camera View => Camera.GetInstance();

    [Fact]
    public void ANewGameShowsTheMiddleOfTheStore()
    {
        Assert.Equal((-192, 192, -48, -240), (Camera.limit_left, Camera.limit_right, Camera.limit_top, Camera.limit_bottom));
        Camera.firstInit = true;
        View.Update_move();
        Assert.Equal((120 - TestForm.GetGameWidth() / 2, -100), (Camera.pos.x, Camera.pos.y));
        Assert.Equal((0, -100), (View.cursor_pos.x, View.cursor_pos.y));
    }

    [Fact]
    public void AFlightLandsAfterTwelveSteps()
    {
        View.cursor_pos.Set(0, -100, 0);
        View.SetAutoFocusMode(new(110, -100, 0));
        View.Update_move();
        Assert.Equal(18.33, View.cursor_pos.x, 2);
        for (int i = 1; i < 12; i++) View.Update_move();
        Assert.Equal(110, View.cursor_pos.x, 2);
        Assert.Equal(Camera.CAMERA_MODE_TENANTCUSTOMER, View.camera_mode);
    }

    [Fact]
    public void AViewThatWasDraggedTooFarReturns()
    {
        Camera.touchNow = true;
        Camera.pos.Set(-5000, -100, 0);
        View.SetCameraRect();
        Assert.Equal(Camera.limit_left - 210, Camera.pos.x);

        (Camera.touchNow, Camera.resizeNow) = (false, true);
        Camera.SetModosuSpeed2();
        for (int i = 0; i < 60; i++) View.SetCameraRect();
        Assert.False(Camera.resizeNow);
        Assert.InRange(Camera.pos.x, Camera.limit_left - 40, Camera.limit_left);
    }

    /// <summary>At the smallest zoom a new store is smaller than the view, which can't lie inside its limits then.</summary>
    [Theory]
    [InlineData(100)]
    [InlineData(35)]
    public void ADraggedMapGlidesOn(int scale)
    {
        TestForm.scale_ = scale;
        View.SetCameraRect();
        (Camera.dragSpeedX, Camera.dragSlideNow, Camera.resizeNow) = (20, true, true);
        for (int i = 0; i < 3; i++) View.SetCameraRect();
        Assert.False(Camera.resizeNow);
        Assert.InRange(Camera.dragSpeedX, 1, 19);
    }

    /// <summary>In a very wide window nothing is left to drag.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AViewWiderThanItsLimitsHasTheStoreInItsMiddle(bool dragged)
    {
        TestForm.scale_ = 25;
        Camera.touchNow = dragged;
        Camera.pos.Set(-900, -100, 0);
        View.SetCameraRect();
        Assert.Equal((Camera.Width / 2, false), (Camera.ConvertScreenToCamera([0, 0])[0], Camera.IsDraggedOut));
    }

    [Fact]
    public void ViewAndCursorAreStored()
    {
        Camera.pos.Set(1.5f, -20, 0);
        View.cursor_pos.Set(7.25f, -100, 3);
        byte[] record = Packed.Write(View.Serialize);
        View.Reset();
        View.Deserialize(new ByteArrayInputStream(record));
        Assert.Equal((24, 1.5f, 7.25f, 3f), (record.Length, Camera.pos.x, View.cursor_pos.x, View.cursor_pos.z));
    }

    public void Dispose() => store.Dispose();
}
