namespace form;

/// <summary>Lets the player choose a language. It has no picture of its own: the panel of the device lies over the title.</summary>
public class LanguageForm : MyFormBase
{
    const int FORMID_LANGUAGE = 908, ButtonValue = 20160614, Distance = 20;

    /// <summary>What to do in the new language.</summary>
    static Action? callback_;

    public LanguageForm() : base(FORMID_LANGUAGE) { }

    public override string ToString() => "LanguageForm";
    public override bool CheckMainWindow() => false;

    public override bool Update()
    {
        base.Update();
        string own = Language.FileFor(JLocale.GetDefault());
        Language.PackFile[] languages = [.. Language.systemLangPackFiles_.OrderByDescending(language => language.File == own)];
        int now = Array.FindIndex(languages, language => language.File == Language.langPackFile_);
        RuvodPlugin.StartLanguagePanel([.. languages.Select(language => language.Title)], now, null, 0);
        Language.SaveNewLanguage();
        string? answer = RuvodPlugin.GetLanguagePanelResult()?[0];
        Pop();
        if (answer != null && JInteger.ParseInt(answer) is var chosen && chosen != now && Language.SetLanguagePack(languages[chosen].File, save: true))
            callback_?.Invoke();
        return true;
    }

    /// <summary>The button in a corner of the view, or in the middle of a side.</summary>
    public static void DrawButton(Graphics g, Action callback, int anchor)
    {
        int x = (anchor & Graphics.ANCHOR_CENTER) != 0 ? view_.GetGameWidth() / 2 : (anchor & Graphics.ANCHOR_RIGHT) != 0 ? view_.GetGameWidth() - Distance : Distance;
        int y = (anchor & Graphics.ANCHOR_MIDDLE) != 0 ? view_.GetGameHeight() / 2 : (anchor & Graphics.ANCHOR_BOTTOM) != 0 ? view_.GetGameHeight() - Distance : Distance;
        DrawButton(g, x, y, callback);
    }

    public static void DrawButton(Graphics g, int x, int y, Action callback)
    {
        if (!Language.IsLanguageSwitch()) return;
        callback_ = callback;
        Boxes.Button(g, x, y, Dovezudu.ButtonLanguage, ButtonValue);
        Language.DrawNewLanguage(g, x, y, -1, 8);
    }

    /// <summary>Opens the choice when the button is released. False: it was the button's touch.</summary>
    public static bool OnButtonTouched(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGSEL || e.component.value != ButtonValue) return true;
        if (e.type == TouchEvent.TYPE_UP) FormManager.GetInstance().Push(new LanguageForm());
        return false;
    }
}
