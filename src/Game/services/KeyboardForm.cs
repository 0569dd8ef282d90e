namespace system.form;

/// <summary>Asks for one line of text and keeps the answer for whoever opened it.</summary>
public class KeyboardForm : MyFormBase
{
    public static readonly int FORMID_KEYBOARD = 910;

    readonly string title_, text_;
    readonly int maxLength_;
    int frame_;

    KeyboardForm(int inputID, string title, string text, int maxLength) : base(FORMID_KEYBOARD) =>
        (inputID_, title_, text_, maxLength_) = (inputID, title, text, maxLength);

    /// <param name="inputID">Tells the caller's questions apart.</param>
    /// <param name="text">What stands there already.</param>
    public static KeyboardForm MakeKeyboardForm(int inputID, string title, string text, int maxLength) => new(inputID, title, text, maxLength);

    public int inputID_ { get; }

    /// <summary>Null until the panel has closed; then what was typed, or the old text.</summary>
    public string? resultText_ { get; private set; }

    /// <summary>Did the player confirm a text?</summary>
    public bool isChange_ { get; private set; }

    public override string ToString() => "KeyboardForm";

    public override bool Init()
    {
        base.Init();
        frame_ = 0;
        SetSoftLabel("", "", null, null);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        if (frame_++ > 0) return true;
        new panel.InputPanel(title_, text_, maxLength_, 2).Show(canvas_, answer =>
        {
            (resultText_, isChange_) = (answer ?? text_, answer != null);
            Pop();
        });
        return true;
    }
}
