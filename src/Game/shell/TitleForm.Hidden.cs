namespace form;

// Hidden keys: "#" held for two seconds switches them on until the title opens anew, and a star says so.
public partial class TitleForm
{
    const int PoundHeld = 40;

    int POUND_PRESS_CNT;
    bool STAR;

    void UpdateHiddenKeys()
    {
        POUND_PRESS_CNT = canvas_.CheckKeyState(Canvas.KEY_POUND) ? POUND_PRESS_CNT + 1 : 0;
        STAR |= POUND_PRESS_CNT > PoundHeld;
        if (!STAR || !OpeningEnds) return;
        if (state_ == STATE_MENU && canvas_.CheckKeyPulse(Canvas.KEY_1))
        {
            AppData.currentSaveSlot_ = selectSave_;
            apdat_.SendSaveData("送信SYSTEM:" + apdat_.sysSave_.strs[AppData.SYSSAVES_ERROR], scratchpad: true);
        }
        if (canvas_.CheckKeyPulse(Canvas.KEY_ASTERISK)) AskToLoadAgain();
    }

    /// <summary>All resources and tables are read again; games stay.</summary>
    void AskToLoadAgain()
    {
        var question = new Dialog(Dialog.DIALOG_YESNO, "データの再ダウンロード");
        question.SetText("データを再ダウンロードしますか？\n※セーブデータは消えません");
        question.Show(answer =>
        {
            if (answer == Dialog.BUTTON_YES) formMan_.ChangeCurrentForm(apdat_.frmBoot_);
        });
    }

    void DrawHiddenMark(Graphics g)
    {
        if (STAR && OpeningEnds) g.DrawString("☆", 2, 2, TopLeft, Graphics.RED);
    }
}
