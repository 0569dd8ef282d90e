namespace ruvod.vavoz.form;

/// <summary>A question drawn by ourselves, for builds that want no panel of the device: a window with one button or more.</summary>
public class DialogForm : FormBase
{
    const int NoResult = -99, Left = -1, ID_DLGCMD = 2;
    const int Width = 200, TitleHeight = 21, ButtonHeight = 16, ButtonGap = 6, Border = 8, LineHeight = 12, AroundMessage = 58;
    const int KEY_PREVIOUS = Canvas.KEY_LEFT, KEY_NEXT = Canvas.KEY_RIGHT;

    static readonly int TextColor = Graphics.GetColorOfRGB(44, 21, 10), SelectedColor = Graphics.GetColorOfRGB(48, 181, 236);

    static int dialogResult_ = NoResult;

    readonly string title_;
    readonly string[] buttonTexts_;
    readonly int[] buttonResults_;
    readonly int height_, buttonWidth_;
    readonly TextLayout textLay_ = new(true, true);
    int select_;
    bool end_;

    public DialogForm(int type, string title, string message, string? cmds) : base(FORMID_DIALOG)
    {
        dialogResult_ = result_ = NoResult;
        title_ = title;
        (buttonTexts_, buttonResults_) = Buttons(type, cmds?.Split(','));
        int count = buttonTexts_.Length, lines = message.Replace("<br>", "\n").Split('\n').Length, lineSpace = Math.Clamp(24 / lines, 1, 6);
        buttonWidth_ = count == 1 ? 100 : Math.Min(100, (Width - 2 - ButtonGap * count) / count);
        height_ = AroundMessage + lines * (lineSpace + LineHeight);
        textLay_.SetSize(Width - 2 * Border, height_ - AroundMessage);
        textLay_.SetLineSpace(lineSpace);
        textLay_.SetColor(TextColor);
        textLay_.SetText(message);
        textLay_.Flush();
    }

    public int result_;

    static (string[], int[]) Buttons(int type, string[]? labels)
    {
        (string[] own, int[] results) = type switch
        {
            Dialog.DIALOG_YESNO => (["はい", "いいえ"], [Dialog.BUTTON_YES, Dialog.BUTTON_NO]),
            Dialog.DIALOG_YESNOCANCEL => (["はい", "いいえ", "中止"], [Dialog.BUTTON_YES, Dialog.BUTTON_NO, Dialog.BUTTON_CANCEL]),
            _ => (new[] { "了解" }, new[] { Dialog.BUTTON_OK }),
        };
        if (labels == null) return (own, results);
        return labels.Length == own.Length && type <= Dialog.DIALOG_YESNOCANCEL ? (labels, results) : (labels, [.. Enumerable.Range(0, labels.Length)]);
    }

    public static void Start(int type, string title, string message, string? cmds) =>
        FormManagerBase.GetInstance().Push(new DialogForm(type, title, message, cmds));

    public static int GetResult() => dialogResult_;

    /// <summary>Is no dialog on top?</summary>
    public static bool IsEnd() => FormManagerBase.GetInstance().GetTopForm() is not DialogForm;

    public override bool CheckMainWindow() => false;
    public override bool IsShowLowerForm => true;

    public override bool Init()
    {
        SetSoftLabel("", "戻る", null, null);
        return true;
    }

    public override bool Update()
    {
        var canvas = Canvas.GetInstance();
        if (end_) return Pop();
        int count = buttonTexts_.Length;
        if (canvas.CheckKeyRepeat(KEY_PREVIOUS)) select_ = (select_ + count - 1) % count;
        if (canvas.CheckKeyRepeat(KEY_NEXT)) select_ = (select_ + 1) % count;
        if (canvas.CheckKeyPulse(Canvas.KEY_SELECT)) Decide(buttonResults_[select_]);
        else if (canvas.CheckKeyPulse(Canvas.KEY_SOFT2)) Decide(Left);
        return true;
    }

    /// <summary>It disappears in the next update.</summary>
    void Decide(int result) => (result_, dialogResult_, end_) = (result, result, true);

    public override void Draw(Graphics g)
    {
        if (end_ || SurfaceManagerBase.currentSurface_ is not { } surface) return;
        int width = surface.GetGameWidth(), height = surface.GetGameHeight(), x = (width - Width) / 2, y = (height - height_) / 2;
        g.PushOrigin(0, 0, false);
        g.SetColor(0, 0, 0, 192);
        g.FillRect(0, 0, width, height);
        Dovezudu.Window.DrawRectLayer(g, x - Border, y - Border, Width + 2 * Border, height_ + 2 * Border, 0, 0);
        Dovezudu.Window.DrawHorizontalLayer(g, x, y, Width, 0, 9);
        g.SetColor(250, 250, 225);
        g.DrawString(title_, width / 2, y + 5, Graphics.ANCHOR_CENTER);
        textLay_.Draw(g, x + Border, y + TitleHeight + 10);
        int step = buttonWidth_ + ButtonGap, left = x + (Width - buttonWidth_) / 2 - step * (buttonTexts_.Length - 1) / 2, top = y + height_ - 20;
        for (int i = 0; i < buttonTexts_.Length; i++) DrawButton(g, surface, i, left + i * step, top);
        g.PopOrigin();
    }

    void DrawButton(Graphics g, SurfaceBase surface, int index, int x, int y)
    {
        bool selected = index == select_;
        Dovezudu.Window.DrawHorizontalLayer(g, x, y, buttonWidth_, selected ? 2 : 1, 0);
        TextLayout.Draw(g, buttonTexts_[index], x, y, buttonWidth_, ButtonHeight, selected ? SelectedColor : TextColor, 6,
            Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        surface.AddTouchComponent(ID_DLGCMD, x, y - 12, buttonWidth_, 40, index, TouchOption.Create().OnTouchEvent(e =>
        {
            if (e.type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER) select_ = index;
            if (e.type == TouchEvent.TYPE_UP) Decide(buttonResults_[index]);
        }));
    }

    public override bool Finish()
    {
        Dialog.Current?.Finish();
        return true;
    }
}
