namespace ruvod.vavoz.panel;

/// <summary>
/// A line of text that the player types over the game. The device shows it; when it closes, the panel gets its button
/// pressed. One is open at a time, and the forms ask for its end in each frame.
/// </summary>
public abstract class FepPanel
{
    public const int SOFT_KEY_1 = 0, SOFT_KEY_2 = 1;
    public const int BUTTON_PRESSED = 1, SELECTION_CHANGED = 2, TEXT_CHANGED = 3;

    static FepPanel? current_;

    protected Label label_ = new();
    protected TextBox text_ = new("", 0);

    /// <summary>The first one agrees, the second one goes back.</summary>
    protected Button? btn1_, btn2_;

    public static FepPanel? Current => current_;

    public int GetWidth() => 240;
    public int GetHeight() => 240;

    public void Add(Component? component)
    {
        switch (component)
        {
            case Label label: label_ = label; break;
            case TextBox text: text_ = text; break;
            case Button button when btn1_ == null: btn1_ = button; break;
            case Button button: btn2_ = button; break;
        }
    }

    /// <summary>Waits until the player has answered.</summary>
    public void Show()
    {
        Log.Info("入力パネルはiPhone対応に向けて処理をブロックさせず、tvf.paenl.MainPanel.Show() の第二引数にイベントハンドラを指定する方式に書き換えてください。");
        Close(RuvodPlugin.ShowFepPanel(label_.text_, text_.text_, text_.mode_, Caption(btn1_), Caption(btn2_), text_.maxLength_));
    }

    /// <summary>Returns at once.</summary>
    public void Start() => Start_iOS(text_.maxLength_);

    public void Start_iOS(int maxLen)
    {
        current_ = this;
        RuvodPlugin.StartFepPanel(label_.text_, text_.text_, text_.mode_, Caption(btn1_), Caption(btn2_), maxLen);
    }

    static string Caption(Button? button) => button?.label_ ?? "";

    /// <summary>True when the panel has closed.</summary>
    internal static bool Update()
    {
        if (current_ is not { } panel || !RuvodPlugin.IsFepPanelFinish()) return false;
        current_ = null;    // its button may open it again
        panel.Close(RuvodPlugin.GetFepPanelResult());
        return true;
    }

    void Close(string?[] result)
    {
        text_.text_ = result[1] ?? text_.text_;
        ComponentAction(result[0] != null ? btn1_ : btn2_, BUTTON_PRESSED, 0);
    }

    protected abstract void ComponentAction(Component? c, int type, int param);

    /// <summary>Width in half-width letters.</summary>
    public static int GetStringLength(string s)
    {
        int length = 0;
        foreach (char c in s) length += IsSimpleChara(c) ? 1 : 2;
        return length;
    }

    /// <summary>Half as wide as the others: Latin letters and narrow katakana.</summary>
    public static bool IsSimpleChara(char c) => c is >= ' ' and <= '~' or >= '｡' and <= 'ﾟ';
}
