namespace form;

// Asks whether the player wants a picture of the store, saves the game and hands over to the main screen.
public partial class SubForm
{
    const int ShopsAsReward = 1;

    static void AddSharePage() => pages_[TYPE_TWITTED] = new(page => page.UpdateShare(), Init: page => page.InitShare());

    /// <param name="kind">1 for a picture that makes some shops free.</param>
    public static SubForm MakeShareWindow(int kind) => new(TYPE_TWITTED, kind);

    void InitShare()
    {
        if (value1_ == ShopsAsReward) Push("画面を撮影してシェアでお店を\n入手できます。撮影しますか", BUTTONSTR_HAI_IIE, 1);
        else if (Language.Japanese()) Push("あなたのデパートを\n友達に自慢しよう!", BUTTONSTR_HAI_IIE, 1);
        else BeginCapture();
    }

    void UpdateShare()
    {
        if (TakeAnswer() == Yes) BeginCapture();
        else Pop();
    }

    void BeginCapture()
    {
        apdat_.PopAllSubForms();
        if (TrySave(() => apdat_.SaveGame(true))) apdat_.frmTest_.CaptureMode(value1_);
        else apdat_.frmTest_.Push("セーブに失敗しました");
    }
}
