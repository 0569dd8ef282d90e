namespace form;

/// <summary>Waits for the player's key, sends, and tells how it went.</summary>
public class UploadForm(SupportUpload upload) : MyFormBase(AppData.FORMID_SUB)
{
    static readonly int Night = Graphics.GetColorOfRGB(0, 0, 64);

    readonly Worker worker_ = new();
    bool sent_;

    public override string ToString() => $"UploadForm:{apdat_?.sendState_}";

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", "", null, null);
        apdat_.sendState_ = AppData.SENDSTATE_WAIT;
        canvas_.ClearKeyBuffer();
        return true;
    }

    public override bool Update()
    {
        base.Update();
        if (apdat_.sendState_ == AppData.SENDSTATE_WAIT)
        {
            if (!canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) return true;
            apdat_.sendState_ = AppData.SENDSTATE_CONNECTING;
            worker_.Start(0, () => sent_ = upload.Send());
        }
        else if (worker_.Take() != Worker.THSTATE_RUN) Leave();
        return true;
    }

    void Leave()
    {
        Pop();
        if (!sent_) return;
        apdat_.SaveSystem();
        Dialog.Show(Dialog.DIALOG_INFO, "完了", "送信を完了しました。\nご協力ありがとうございます。\n今後も公式サイトを宜しくお願い致します。");
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        Boxes.Page(g, 0, () => DrawPage(g));
    }

    void DrawPage(Graphics g)
    {
        g.FillRect(0, 0, PageSize, PageSize, Night);
        if (apdat_.sendState_ == AppData.SENDSTATE_WAIT) DrawLine("決定キーを押すと送信を開始します。", 100);
        else
        {
            DrawLine("セーブデータの送信中...", 100);
            DrawLine("電源キーを押さないでください。", 116);
        }

        void DrawLine(string text, int y) => g.DrawString(text, PageSize / 2, y, TopCenter, Graphics.WHITE);
    }
}
