namespace form;

// A picture of the store for the player's friends: the map as it is seen, without bars, keys and cursor.
public partial class TestForm
{
    /// <summary>The picture earns a reward.</summary>
    bool unlockShare_;

    /// <summary>The player looks for a view; the next select key takes the picture.</summary>
    /// <param name="unlock_type">Not 0: the picture earns the reward.</param>
    public void CaptureMode(int unlock_type)
    {
        unlockShare_ = unlock_type != 0;
        camera.scope_obj = null;
        ChangeState(STATE_CAPTURE);
    }

    public static bool isCaptureState() => state_ is STATE_CAPTURE or STATE_CAPTURE_EXE;

    public void FinishCapture()
    {
        ChangeState(STATE_MAIN);
        formMan_.DrawAllForms();
    }

    /// <summary>Saves the picture and says where it is. Only a picture that could be saved earns something.</summary>
    public void Capture()
    {
        bool saved = RuvodPlugin.SaveToSd("{date}.png", PhotographStore(), out string? path);
        FinishCapture();
        // Texts show a backslash as a yen sign; Windows takes either stroke.
        Dialog.Show(Dialog.DIALOG_INFO, LT("撮影"), saved ? LT("画像を保存しました<br><0>", path!.Replace('\\', '/')) : LT("画像を保存できませんでした"));
        if (!saved) return;
        if (unlockShare_) SystemSave[AppData.SYSSAVEI_ZUZUZURI_TWITTED] = 1;
        Push(new SubForm(SubForm.TYPE_SAVE));
    }

    /// <summary>What the view shows below the upper bar, drawn once more into a picture as sharp as the window.</summary>
    static byte[] PhotographStore()
    {
        var screen = Graphics.GetCurrent();
        float scale = view_.scaleRatio_;
        int width = Math.Min(view_.width_, Texture.MaxSide), height = Math.Min(view_.height_ - (int)(VIEW_Y * scale / 100), Texture.MaxSide);
        var list = new DrawList();
        using var picture = Texture.Target(width, height);
        try
        {
            var g = new Graphics(list, width, height);
            g.Scale(scale);
            g.SetOrigin(0, -VIEW_Y);
            AppData.GetInstance().frmTest_.DrawStore(g);
            if (AppData.ShowsEffects) Building.Draw_weather(g);
        }
        finally
        {
            if (screen != null) Graphics.SetCurrent(screen);
        }
        Machine.Current.Play(list, picture, clear: true);
        picture.ReadBack();
        foreach (ref var pixel in picture.Pixels) pixel = pixel with { A = 255 };
        return picture.EncodePng();
    }
}
