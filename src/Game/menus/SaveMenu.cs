namespace form;

/// <summary>Over the title: the chosen answer waits for a confirmation if it costs the player a game.</summary>
sealed class SaveMenu : MenuPage
{
    public override void Update()
    {
        if (TakeAnswer() == Yes) Pop();
        else if (ChooseInMenu() is { } entry)
        {
            form_.result_ = entry - SubForm.MENU_CONTINUE;
            if (entry == SubForm.MENU_CONTINUE && !apdat_.WentOn(form_.value1_)) Pop();
            else Ask(LT(Question(entry)), 1);
        }
    }

    static string Question(int entry) => entry switch
    {
        SubForm.MENU_DELETE => "今のセーブデータは<br>消えてしまいます",
        // The next automatic save would replace the one in which the game went on.
        SubForm.MENU_CONTINUE => "中断データは消えます。<br>ここから始めますか？",
        _ => "今のセーブデータに<br>上書きされます",
    };
}
