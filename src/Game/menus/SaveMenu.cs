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
            // The next automatic save would replace the one in which the game went on.
            if (entry == SubForm.MENU_CONTINUE && !apdat_.WentOn(form_.value1_)) Pop();
            else Ask(LT(entry == SubForm.MENU_DELETE ? "今のセーブデータは<br>消えてしまいます" : "今のセーブデータに<br>上書きされます"), 1);
        }
    }
}
