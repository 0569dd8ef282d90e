using System.Globalization;

namespace ruvod.vavoz.plugin;

// Panels over the game: questions, text entry, the choice of a language.
public static partial class RuvodPlugin
{
    static TextEntry? fep_;
    static string fepText_ = "";
    static string?[]? langPanelResult_;
    static LanguageSelectForm? languageDialog_;

    static IApplication App => IApplication.GetCurrentApp();

    /// <summary>The forms forget whose turn it was: time stands still under a panel.</summary>
    static void Deactivate() => IApplication.instance_?.Deactivate();

    /// <summary>Asks and waits; answers a button value of <see cref="Dialog"/>, or −1 where dialogs are forms.</summary>
    /// <param name="buttons">Captions with commas between; null for those of the kind.</param>
    public static int ShowDialog(int type, string title, string msg, string? buttons)
    {
        var choice = Dialog.Buttons.Of(type, buttons);
        return Machine.Current.Ui.Run(() =>
        {
            Deactivate();
            return Config.GUI_DIALOG ? -1 : choice.Answer(Device.Ask(title, msg, choice.Captions));
        });
    }

    /// <summary>Lets the player change a text and waits; a cancelled one stays as it was.</summary>
    public static string ImeOnBlock(string text, int displayMode, int inputMode) =>
        EnterText("", text, Language.LT("決定"), Language.LT("中止"), short.MaxValue)[1]!;

    /// <summary>Text entry that the caller waits for; where the host's own panel takes its place nobody can wait.</summary>
    /// <returns>The text twice; when the player cancelled null, and the text as it was.</returns>
    public static string?[] ShowFepPanel(string title, string text, int mode, string positive, string negative, int maxLength) =>
        Config.GUI_INPUTPANEL ? throw new InvalidOperationException("\t\t<<< DA ME DEATH >>>\tCustom Keyboard Change! [A]\t\t")
            : EnterText(title, text, positive, negative, maxLength);

    static string?[] EnterText(string title, string text, string positive, string negative, int maxLength) =>
        Machine.Current.Ui.Run(() =>
        {
            Deactivate();
            return FepResult(Device.Enter(title, text, positive, negative, maxLength).Wait(), text);
        });

    static string?[] FepResult(string? entered, string before) => [entered, entered ?? before];

    /// <summary>Text entry beside the running game, which asks for its end and then for its result.</summary>
    public static void StartFepPanel(string title, string text, int mode, string positive, string negative, int maxLength)
    {
        if (Config.GUI_INPUTPANEL) App.StartGUI_Input(title, text, mode, positive, negative);
        else (fepText_, fep_) = (text, Device.Enter(title, text, positive, negative, maxLength));
    }

    public static bool IsFepPanelFinish() => Config.GUI_INPUTPANEL ? App.IsEndGUI() : fep_ is not { IsOpen: true };

    /// <summary>As <see cref="ShowFepPanel"/> answers.</summary>
    public static string?[] GetFepPanelResult()
    {
        string?[] result = !Config.GUI_INPUTPANEL ? FepResult(fep_?.Result, fepText_)
            : App.GetGUI_Result() == IApplication.Accepted ? [App.GetGUI_InputText(), App.GetGUI_InputText()] : [null, null];
        fep_ = null;
        return result;
    }

    public static void ShowToast(string text, int duration) => Device.Toast(text);

    /// <summary>
    /// Lets the player choose a language. The panel has closed when the call returns; the form that can take its place lies
    /// over the caller, who isn't updated before it has gone.
    /// </summary>
    /// <param name="customPackLocation">The file from which he last took a pack of his own.</param>
    /// <param name="mode">2 when no table for translators can be made.</param>
    public static void StartLanguagePanel(string[] languages, int index, string? customPackLocation, int mode)
    {
        Machine.Current.Ui.Run(() =>
        {
            Deactivate();
            if (Config.FORM_LANGUAGESELECT) FormManagerBase.GetInstance().Push(languageDialog_ = new(languages, index));
            else langPanelResult_ = ShowLanguagePanel(languages, index, customPackLocation, mode);
        }, wait: true);
        Language.SaveNewLanguage();
    }

    static string?[] ShowLanguagePanel(string[] languages, int index, string? customPackLocation, int mode)
    {
        List<(string Text, string Answer)> more = [("言語パックを読み込む…", LANGUAGE_LOAD)];
        if (mode != NoTemplate) more.Add(("翻訳用の表を作る", LANGUAGE_TEMPLATE));
        if (Config.HOST_SITE != "") more.Add(("言語パックについて", LANGUAGE_HELP));
        int chosen = Device.Choose("Language", [.. languages, .. more.Select(row => Language.LT(row.Text))], index);
        if (chosen < 0) return [null, null];
        if (chosen < languages.Length) return [chosen.ToString(CultureInfo.InvariantCulture), null];
        string answer = more[chosen - languages.Length].Answer;
        if (answer != LANGUAGE_LOAD) return [answer, Language.Japanese() ? "ja" : "en"];
        string? file = Device.Enter(Language.LT("言語パックのファイル"), customPackLocation ?? "", Language.LT("決定"), Language.LT("中止"), short.MaxValue).Wait();
        return [string.IsNullOrWhiteSpace(file) ? null : LANGUAGE_LOAD, file];
    }

    const int NoTemplate = 2;
    public const string LANGUAGE_LOAD = "-1", LANGUAGE_TEMPLATE = "-2", LANGUAGE_HELP = "-3";

    public static bool IsLanguagePanelFinish() => true;

    /// <summary>The chosen row's index as text, or what else to do and where; null for no choice.</summary>
    public static string?[]? GetLanguagePanelResult()
    {
        if (!Config.FORM_LANGUAGESELECT) return langPanelResult_;
        string?[] result = languageDialog_?.GetResults() ?? [null, null];
        languageDialog_ = null;
        return result;
    }
}
