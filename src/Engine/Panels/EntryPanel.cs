namespace Brenquist.Engine;

/// <summary>A text field with caret, paste and held keys that repeat.</summary>
sealed class EntryPanel : Panel
{
    const int PanelWidth = 200, PanelHeight = 74, ButtonWidth = 80, ButtonHeight = 20, Field = 24;
    const int RepeatDelayMs = 400, RepeatMs = 50;

    readonly int maxLength;
    readonly Clock clock;
    KeyCode repeating;
    TimeSpan repeatDue;
    int caret, scale = 1, left, top, width = PanelWidth;

    public EntryPanel(string title, string text, string yes, string no, int maxLength, Clock clock)
        : base(new(title, text, [yes, no]))
    {
        (this.maxLength, this.clock) = (maxLength, clock);
        Text = text;
        caret = text.Length;
    }

    public string Text { get; private set; }

    public override void AnswerWith(PanelAnswer answer)
    {
        if (answer.Text != null) Text = answer.Text;
        Close(answer.Index);
    }

    public override void Back() => Close(1);

    public override void React(InputState input)
    {
        if (input.WentDown(KeyCode.Escape)) Back();
        else if (input.WentDown(KeyCode.Return) || input.WentDown(KeyCode.KeypadEnter)) Close(0);
        bool control = input.Held(KeyCode.LeftControl) || input.Held(KeyCode.RightControl);
        if (control && input.WentDown(KeyCode.V)) Insert(Window.Clipboard);
        else if (!control) Insert(input.Typed);
        if (Strikes(input, KeyCode.Backspace) && caret > 0) Delete();
        if (Strikes(input, KeyCode.LeftArrow)) caret -= Before();
        if (Strikes(input, KeyCode.RightArrow)) caret += After();
        if (input.WentDown(KeyCode.Home)) caret = 0;
        if (!input.WentDown(KeyCode.MouseLeft)) return;
        int x = (int)(input.X / scale) - left, y = (int)(input.Y / scale) - top - PanelHeight + ButtonHeight + 6;
        if (y is < 0 or >= ButtonHeight) return;
        if (x >= width / 2 - ButtonWidth - 4 && x < width / 2 - 4) Close(0);
        if (x >= width / 2 + 4 && x < width / 2 + 4 + ButtonWidth) Close(1);
    }

    /// <summary>True at the press, and again and again while the key is held.</summary>
    bool Strikes(InputState input, KeyCode key)
    {
        if (input.WentDown(key))
        {
            (repeating, repeatDue) = (key, clock.Elapsed + TimeSpan.FromMilliseconds(RepeatDelayMs));
            return true;
        }
        if (repeating != key || !input.Held(key) || clock.Elapsed < repeatDue) return false;
        repeatDue = clock.Elapsed + TimeSpan.FromMilliseconds(RepeatMs);
        return true;
    }

    void Insert(string text)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (System.Text.Rune.IsControl(rune) || Text.Length + rune.Utf16SequenceLength > maxLength) continue;
            Text = Text.Insert(caret, rune.ToString());
            caret += rune.Utf16SequenceLength;
        }
    }

    void Delete()
    {
        int count = Before();
        caret -= count;
        Text = Text.Remove(caret, count);
    }

    int Before() => caret == 0 ? 0 : caret > 1 && char.IsLowSurrogate(Text[caret - 1]) ? 2 : 1;
    int After() => caret == Text.Length ? 0 : char.IsHighSurrogate(Text[caret]) && caret + 1 < Text.Length ? 2 : 1;

    public override void Paint(PanelPainter painter)
    {
        scale = painter.Scale;
        width = Math.Min(PanelWidth, painter.Width - 8);
        (left, top) = ((painter.Width - width) / 2, (painter.Height - PanelHeight) / 2);
        painter.Dim();
        painter.Frame(left, top, width, PanelHeight, Request.Title);
        painter.Box(left + 10, top + Field - 2, width - 20, 18);
        int room = width - 30, pen = painter.TextWidth(Text.AsSpan(0, caret));
        int shift = Math.Max(0, pen - room);    // the caret stays in sight
        painter.Clip(left + 12, top + Field - 2, width - 24, 18);
        painter.Write(Text, left + 14 - shift, top + Field + 1, PanelPainter.Text);
        if (clock.Elapsed.Milliseconds < 500) painter.Fill(left + 14 + pen - shift, top + Field + 1, 1, 12, PanelPainter.List);
        painter.ClearClip();
        int y = top + PanelHeight - ButtonHeight - 6;
        painter.Button(left + width / 2 - ButtonWidth - 4, y, ButtonWidth, ButtonHeight, Request.Captions[0], chosen: true);
        painter.Button(left + width / 2 + 4, y, ButtonWidth, ButtonHeight, Request.Captions[1], chosen: false);
    }
}
