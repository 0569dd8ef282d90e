namespace ruvod.vavoz.ui;

// Panels beside the running game, which asks for their end and then for their result.
public abstract partial class IApplication
{
    public const int GUI_MODE_NONE = 0, GUI_MODE_INPUT = 1, GUI_MODE_DIALOG = 2;

    internal const int Accepted = 1, Cancelled = 2;
    const int GuardMs = 100;

    TextEntry? entry_;
    Question? question_;
    Dialog.Buttons buttons_;
    string inputText_ = "";
    int guiResult_;

    int GuiMode => entry_ != null ? GUI_MODE_INPUT : question_ != null ? GUI_MODE_DIALOG : GUI_MODE_NONE;

    /// <summary>Opens a text field; it takes the place of an open panel.</summary>
    public void StartGUI_Input(string title, string text, int mode, string positive, string negative)
    {
        BeginPanel(text);
        entry_ = Machine.Current.Device.Enter(InOneLine(title), text, positive, negative, short.MaxValue);
    }

    /// <summary>Opens a message with buttons, as <see cref="Dialog"/> knows them.</summary>
    /// <param name="type">The dialog's kind.</param>
    /// <param name="title">Its title.</param>
    /// <param name="msg">The message.</param>
    /// <param name="cmds">Captions with commas between; null for those of the kind.</param>
    public void StartGUI_Dialog(int type, string title, string msg, string? cmds)
    {
        BeginPanel(msg);
        buttons_ = Dialog.Buttons.Of(type, cmds);
        question_ = Machine.Current.Device.OpenQuestion(InOneLine(title), msg, buttons_.Captions);
    }

    static string InOneLine(string title) => title.Replace("<br>", " ", StringComparison.Ordinal).Replace('\n', ' ');

    void BeginPanel(string text)
    {
        CancelGUI_Dialog();
        (inputText_, guiResult_) = (text, 0);
        Canvas.GetInstance().ClearKeyBuffer();
    }

    /// <summary>True when the panel has ended since the last question.</summary>
    public bool UpdateGUI() => GuiMode switch
    {
        GUI_MODE_INPUT => UpdateGUI_InputField(),
        GUI_MODE_DIALOG => UpdateGUI_Dialog(),
        _ => false,
    };

    public bool UpdateGUI_InputField()
    {
        if (entry_ is not { IsOpen: false } entry) return false;
        (entry_, inputText_) = (null, entry.Text);
        return EndPanel(entry.Result != null ? Accepted : Cancelled);
    }

    public bool UpdateGUI_Dialog()
    {
        if (question_ is not { IsOpen: false } question) return false;
        question_ = null;
        return EndPanel(buttons_.Answer(question.Result));
    }

    /// <summary>What closed it is not for the game.</summary>
    bool EndPanel(int result)
    {
        guiResult_ = result;
        Canvas.GetInstance().SetInputGuard(GuardMs);
        return true;
    }

    /// <summary>Is no panel open?</summary>
    public bool IsEndGUI() => GuiMode == GUI_MODE_NONE || UpdateGUI();

    public void EndGUI_InputOK() => EndInput(true);
    public void EndGUI_InputCancel() => EndInput(false);

    void EndInput(bool accept)
    {
        entry_?.End(accept);
        UpdateGUI_InputField();
    }

    /// <summary>Ends the dialog with this result, whatever its buttons are.</summary>
    public void EndGUI_DialogButton(int result)
    {
        if (question_ == null) return;
        question_.End();
        question_ = null;
        EndPanel(result);
    }

    /// <summary>Cancels the text field, or presses the dialog's chosen button.</summary>
    public void CancelGUI_Dialog()
    {
        EndInput(false);
        question_?.End();
        UpdateGUI_Dialog();
    }

    public string GetGUI_InputText() => inputText_;
    public int GetGUI_Result() => guiResult_;

    /// <summary>None: a panel has one text.</summary>
    public string[]? GetGUI_ResultTexts() => null;
}
