using System.Text;

namespace Brenquist.Engine;

/// <summary>A text field with caret, paste and held keys that repeat. What stands in it at first is selected: typing replaces it.</summary>
sealed class EntryPanel : Panel
{
    const int LeastWidth = 200, Margin = 10, Head = 22, FieldHeight = 18, TextMargin = 5;
    const int RepeatDelayMs = 400, RepeatMs = 50;

    static readonly KeyCode[] BackspaceKeys = [KeyCode.Backspace], DeleteKeys = [KeyCode.Delete];

    /// <summary>With A they select the text, with V they paste.</summary>
    static readonly KeyCode[] ShortcutKeys =
        OperatingSystem.IsMacOS() ? [KeyCode.LeftCommand, KeyCode.RightCommand] : [KeyCode.LeftControl, KeyCode.RightControl];

    readonly int maxLength;
    readonly Clock clock;
    readonly Buttons buttons;
    KeyCode[]? repeating;
    TimeSpan repeatDue, caretSince;
    int caret;

    /// <summary>The whole text is; there are no parts.</summary>
    bool selected;

    /// <summary>The buttons have the arrow keys, not the text.</summary>
    bool onButtons;

    /// <summary>Where the text was painted last; none before the first frame.</summary>
    (PanelPainter Painter, int X, int Y)? field;

    public EntryPanel(string title, string text, string yes, string no, int maxLength, Clock clock)
        : base(new(title, text, [yes, no]))
    {
        (this.maxLength, this.clock) = (maxLength, clock);
        buttons = new(Request.Captions);
        Text = text;
        SelectAll();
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
        bool shortcut = ShortcutKeys.Any(key => input.Held(key) || input.WentUp(key));    // a quick hand lets both go within a frame
        if (shortcut && (input.WentDown(KeyCode.A) || input.WentDown(KeyCode.Q))) SelectAll();    // French keyboards have their A in the place of Q
        if (shortcut && input.WentDown(KeyCode.V)) Insert(Window.Clipboard);
        Insert(input.Typed);
        if (Strikes(input, BackspaceKeys)) Delete(caret - Before(), caret);
        if (Strikes(input, DeleteKeys)) Delete(caret, caret + After());
        if (onButtons) buttons.Move(Steps(input, LeftKeys, RightKeys));
        else if (Strikes(input, LeftKeys)) MoveTo(selected ? 0 : caret - Before());
        else if (Strikes(input, RightKeys)) MoveTo(caret + After());
        if (Pressed(input, UpKeys)) MoveTo(caret);
        if (Pressed(input, DownKeys)) LeaveText();
        if (input.WentDown(KeyCode.Home)) MoveTo(0);
        if (input.WentDown(KeyCode.End)) MoveTo(Text.Length);
        if (input.WentDown(KeyCode.MouseLeft)) PointAt(input.X, input.Y);

        int clicked = buttons.Clicked(input);
        if (clicked >= 0) Close(clicked);
        else if (Pressed(input, BackKeys)) Back();
        else if (Pressed(input, ConfirmKeys)) Close(buttons.Chosen);
    }

    /// <summary>True at the press, and again and again while the key is held.</summary>
    bool Strikes(InputState input, KeyCode[] keys)
    {
        if (Pressed(input, keys))
        {
            (repeating, repeatDue) = (keys, clock.Elapsed + TimeSpan.FromMilliseconds(RepeatDelayMs));
            return true;
        }
        if (repeating != keys || !keys.Any(input.Held) || clock.Elapsed < repeatDue) return false;
        repeatDue = clock.Elapsed + TimeSpan.FromMilliseconds(RepeatMs);
        return true;
    }

    void Insert(string text)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (Rune.IsControl(rune)) continue;
            if (selected) Delete(0, Text.Length);
            if (Text.Length + rune.Utf16SequenceLength > maxLength) continue;
            Text = Text.Insert(caret, rune.ToString());
            MoveTo(caret + rune.Utf16SequenceLength);
        }
    }

    /// <summary>What is selected goes instead.</summary>
    void Delete(int from, int to)
    {
        if (selected) (from, to) = (0, Text.Length);
        Text = Text.Remove(from, to - from);
        MoveTo(from);
    }

    void SelectAll()
    {
        MoveTo(Text.Length);
        selected = Text != "";
    }

    /// <summary>To the second button: the first is what Return presses from the text, too.</summary>
    void LeaveText()
    {
        if (!onButtons) buttons.Move(1);
        onButtons = true;
    }

    /// <summary>Whoever moves the caret is in the text. A caret that moves doesn't blink.</summary>
    void MoveTo(int place)
    {
        (caret, caretSince, selected) = (place, clock.Elapsed, false);
        if (onButtons) buttons.Move(-buttons.Chosen);
        onButtons = false;
    }

    int Before() => caret == 0 ? 0 : caret > 1 && char.IsSurrogatePair(Text[caret - 2], Text[caret - 1]) ? 2 : 1;
    int After() => caret == Text.Length ? 0 : caret + 1 < Text.Length && char.IsSurrogatePair(Text[caret], Text[caret + 1]) ? 2 : 1;

    void PointAt(float x, float y)
    {
        if (field is not var (painter, left, top) || y < top * painter.Scale || y >= (top + FieldHeight) * painter.Scale) return;
        MoveTo(0);
        // On from character to character while the pointer is past the middle of the next one.
        while (After() > 0 && x / painter.Scale - left > (painter.TextWidth(Text.AsSpan(0, caret)) + painter.TextWidth(Text.AsSpan(0, caret + After()))) / 2f)
            MoveTo(caret + After());
    }

    public override void Paint(PanelPainter painter)
    {
        int width = painter.PanelWidth(buttons.WidthIn(painter, painter.RoomWidth - 2 * Margin) + 2 * Margin, LeastWidth), inner = width - 2 * Margin;
        int height = Head + FieldHeight + 14 + buttons.HeightIn(painter, inner);
        int x = (painter.Width - width) / 2, y = (painter.Height - height) / 2;
        painter.Dim();
        painter.Frame(x, y, width, height, Request.Title);

        // The field is as wide as what may stand in it: a player sees when a name is full.
        int room = Math.Min(inner - 2 * TextMargin, painter.TextWidth(new string('0', maxLength)) + 1);
        int fieldWidth = room + 2 * TextMargin, fieldX = (painter.Width - fieldWidth) / 2;
        painter.Box(fieldX, y + Head, fieldWidth, FieldHeight);

        int pen = painter.TextWidth(Text.AsSpan(0, caret));
        int shift = Math.Max(0, pen - room);    // the caret stays in sight
        int left = fieldX + TextMargin - shift, top = y + Head;
        field = (painter, left, top);
        painter.Clip(fieldX + 2, top, fieldWidth - 4, FieldHeight);
        if (selected) painter.Fill(left, top + 3, pen, 12, PanelPainter.List);
        painter.Write(Text, left, top + 3, selected ? PanelPainter.White : PanelPainter.Text);
        if (!onButtons && !selected && (clock.Elapsed - caretSince).Milliseconds < 500) painter.Fill(left + pen, top + 3, 1, 12, PanelPainter.List);
        painter.ClearClip();
        buttons.Paint(painter, x + Margin, top + FieldHeight + 7, inner);
    }
}
