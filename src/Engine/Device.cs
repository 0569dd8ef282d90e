using System.Diagnostics;
using System.Globalization;

namespace Brenquist.Engine;

/// <summary>What a test answers for the player; null leaves the panel open, to be answered by keys.</summary>
public sealed record PanelAnswer(int Index, string? Text = null);

/// <summary>What a panel asks.</summary>
public sealed record PanelRequest(string Title, string Text, string[] Captions);

/// <summary>The computer around the game: questions on the screen, links, language, battery.</summary>
public sealed class Device
{
    readonly Machine machine;
    readonly List<Panel> panels = [];
    readonly Toasts toasts;
    (TimeSpan Until, (bool, int) Value) battery = (TimeSpan.MinValue, (false, 100));

    internal Device(Machine machine, string? locale, string? timeZone)
    {
        this.machine = machine;
        toasts = new(machine.Clock);
        // What the computer speaks, which is not how it writes numbers.
        string name = locale ?? CultureInfo.CurrentUICulture.Name;
        string[] parts = name.Split('-');    // "ja-JP", "zh-Hans-CN", "es-419", "eo"
        Language = name == "" ? "en" : parts[0];
        Country = parts.Length > 1 && parts[^1].Length <= 3 ? parts[^1] : "";
        TimeZone = timeZone ?? LocalZone();
    }

    /// <summary>Of the computer: "ja", "JP", "Asia/Tokyo"; without any "en", "", "UTC".</summary>
    public string Language { get; }
    public string Country { get; }
    public string TimeZone { get; }

    /// <summary>Asked when a panel opens: tests answer here.</summary>
    public Func<PanelRequest, PanelAnswer?>? Answer { get; set; }

    /// <summary>Gets each link instead of the browser and answers whether it opened: tests look here.</summary>
    public Func<string, bool>? Opening { get; set; }

    static string LocalZone()
    {
        string id = TimeZoneInfo.Local.Id;
        return TimeZoneInfo.TryConvertWindowsIdToIanaId(id, out string? iana) ? iana : id is "" or "Local" ? "UTC" : id;
    }

    /// <summary>Shows a message with its buttons and waits; answers the number of the pressed one, from 0 on.</summary>
    public int Ask(string title, string message, params string[] captions) =>
        machine.Ui.Run(() => OpenQuestion(title, message, captions).Wait());

    /// <summary>Shows a message and returns at once; the game goes on below, without input.</summary>
    public Question OpenQuestion(string title, string message, params string[] captions) =>
        machine.Ui.Run(() =>
        {
            var panel = new MessagePanel(title, message, captions.Length == 0 ? ["OK"] : captions);
            Show(panel);
            return new Question(panel, machine);
        });

    /// <summary>Lets the player choose a row and waits; −1 is no choice.</summary>
    public int Choose(string title, string[] rows, int current) =>
        machine.Ui.Run(() =>
        {
            var panel = new ListPanel(title, rows, current);
            Show(panel);
            machine.WaitFor(panel);
            return panel.Index;
        });

    /// <summary>Opens a text field and returns at once; the game goes on below, without input.</summary>
    public TextEntry Enter(string title, string text, string yes, string no, int maxLength) =>
        machine.Ui.Run(() =>
        {
            var panel = new EntryPanel(title, text, yes, no, maxLength, machine.Clock);
            Show(panel);
            return new TextEntry(panel, machine);
        });

    /// <summary>A short notice that goes by itself.</summary>
    public void Toast(string text) => machine.Ui.Run(() => toasts.Add(text), wait: false);

    void Show(Panel panel)
    {
        machine.Input.Mute();
        if (Answer?.Invoke(panel.Request) is { } answer) panel.AnswerWith(answer);
        else panels.Add(panel);
    }

    /// <summary>The newest panel gets the input, the game gets none.</summary>
    internal void React(InputState input)
    {
        input.WritesText = panels.Count > 0 && panels[^1] is EntryPanel;
        if (panels.Count == 0) return;
        var panel = panels[^1];
        panel.React(input);
        if (panel.Closed)
        {
            panels.Remove(panel);
            input.Mute();
        }
        else input.Hide();
    }

    /// <summary>A text field is open.</summary>
    internal bool IsTyping => panels.Exists(panel => panel is EntryPanel);

    internal void Drop(Panel panel) => panels.Remove(panel);

    /// <summary>The program answers instead of the player.</summary>
    internal void AnswerFor(Panel panel, int index)
    {
        if (panel.Closed) return;
        panel.AnswerWith(new(index));
        Drop(panel);
        machine.Input.Mute();
    }

    /// <summary>What the open panels ask, the newest last.</summary>
    internal IEnumerable<PanelRequest> Open => panels.Select(panel => panel.Request);

    internal void AnswerAllAsBack()
    {
        foreach (var panel in panels) panel.Back();
        panels.Clear();
    }

    internal void Paint(DrawList list, int width, int height)
    {
        if (panels.Count == 0 && toasts.IsEmpty) return;
        var painter = new PanelPainter(list, width, height);
        foreach (var panel in panels) panel.Paint(painter);
        toasts.Paint(painter);
    }

    /// <summary>Opens a page in the player's browser, or a letter in the mail program; only whole addresses.</summary>
    public bool OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto")) return false;
        return Start(uri.AbsoluteUri);
    }

    /// <summary>Opens a file that the game has written in the program that the player uses for such files.</summary>
    public bool OpenFile(string path) => Start(path);

    bool Start(string target)
    {
        if (Opening != null) return Opening(target);
        if (!Machine.HasWindow) return true;
        try
        {
            using var process = Process.Start(new ProcessStartInfo(target) { UseShellExecute = true });
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or FileNotFoundException)
        {
            Console.Error.WriteLine($"No program could be opened for {target}: {e.Message}");
            return false;
        }
    }

    /// <summary>Where the machine tells nothing: not charging, full.</summary>
    public (bool Charging, int Percent) Battery
    {
        get
        {
            var now = machine.Clock.Elapsed;
            if (now >= battery.Until) battery = (now + TimeSpan.FromSeconds(30), Engine.Battery.Read());
            return battery.Value;
        }
    }
}
