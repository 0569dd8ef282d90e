namespace form;

/// <summary>Over the title: the chosen answer waits for a confirmation, unless the game goes on.</summary>
sealed class SaveMenu : MenuPage
{
    public override void Update()
    {
        if (TakeAnswer() == Yes) Pop();
        else if (ChooseInMenu() is { } entry)
        {
            form_.result_ = entry - SubForm.MENU_CONTINUE;
            if (entry == SubForm.MENU_CONTINUE) Pop();
            else Ask(LT(entry == SubForm.MENU_NEWGAME ? "今のセーブデータに<br>上書きされます" : "今のセーブデータは<br>消えてしまいます"), 1);
        }
    }
}
