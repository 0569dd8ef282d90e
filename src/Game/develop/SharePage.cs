namespace form;

/// <summary>Asks whether the player wants a picture of the store, saves the game and hands over to the main screen.</summary>
sealed class SharePage : Page
{
    const int ShopsAsReward = 1;

    public override void Init()
    {
        if (value1_ == ShopsAsReward) Ask("画面を撮影してシェアでお店を\n入手できます。撮影しますか", 1);
        else if (Language.Japanese()) Ask("あなたのデパートを\n友達に自慢しよう!", 1);
        else BeginCapture();
    }

    public override void Update()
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
