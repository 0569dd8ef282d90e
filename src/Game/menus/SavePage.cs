namespace form;

sealed class SavePage() : DialogPage("ゲームセーブ中")
{
    /// <summary>0 about to save, 1 saving, 2 done.</summary>
    int saveState_;

    public override void Update()
    {
        if (saveState_ == 0) saveState_ = 1;    // first the message is seen
        else if (saveState_ == 1)
        {
            text_ = TrySave(() =>
            {
                apdat_.SaveGame();
                apdat_.SaveGame(true);
            }) ? "ゲームセーブ完了" : "セーブに失敗しました";
            saveState_ = 2;
        }
        else CloseOnSelectOrBack();
    }

    public override void Draw(Graphics g)
    {
        DrawMessage(g);
        if (saveState_ == 2) DrawButtons(g);
    }
}
