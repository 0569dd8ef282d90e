namespace form;

/// <summary>The player looks for a view of which he takes a picture.</summary>
sealed class CaptureTool : Tool
{
    const int ShutterFrame = 3, ShutterWidth = 72, ShutterHeight = 24;

    public override void Update()
    {
        if (TestForm.state_ == TestForm.STATE_CAPTURE_EXE) screen_.Capture();
        else base.Update();
    }

    protected override void Select()
    {
        TestForm.camera.notDisp_cnt = 0;    // without it the map is painted once more before the picture is taken
        screen_.ChangeState(TestForm.STATE_CAPTURE_EXE);
    }

    protected override void GoBack() => screen_.FinishCapture();

    public override void DrawOver(Graphics g)
    {
        if (TestForm.state_ == TestForm.STATE_CAPTURE_EXE) return;
        int middle = MyFormBase.view_.GetGameWidth() / 2, left = middle - ShutterWidth / 2, top = MyFormBase.view_.GetGameHeight() - 2 * ShutterHeight;
        apdat_.DrawCommonSheet(g, left, top, Sheets.Common2.MenuRows, Pictures.Common2.MenuRows, ShutterFrame);
        g.DrawString(LF("10"), LT("撮影"), middle, top + 6, Graphics.ANCHOR_CENTER, Graphics.GetColorOfRGB(240, 240, 240));
        screen_.AddTouchList(GameView.ID_KEYCLICK, left, top, ShutterWidth, ShutterHeight, Canvas.KEYID_SELECT, null);
    }
}
