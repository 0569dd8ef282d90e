namespace form;

/// <summary>Lets the player choose a language. It has no picture of its own: the panel of the device lies over the title.</summary>
public class LanguageForm : MyFormBase
{
    const int FORMID_LANGUAGE = 908, ButtonId = 3, ButtonValue = 20160614, Distance = 20;
    const float Size = 0.5f, PressedSize = 1.1f;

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
        bool pressed = view_.CheckTouch(ButtonId, ButtonValue);
        var button = Dovezudu.ButtonLanguage;
        float size = pressed ? Size * PressedSize : Size;
        if (pressed) g.PushBlendMode(Graphics.BLEND_COLOR, 255, 255, 255, 128);
        g.BeginLocalCoordination(x, y);
        g.PushMatrix(Matrix.ScaleTemporary(size, size, 0, 0));
        button.Draw(g, 0, 0, 0, -1);
        g.PopMatrix();
        g.EndLocalCoordination();
        if (pressed) g.PopBlendMode();
        Language.DrawNewLanguage(g, x, y, -1, 8);
        var r = button.GetBRect(0);
        GameView.AddTouch(g, ButtonId, x + r.X / 2, y + r.Y / 2, r.Width / 2, r.Height / 2, ButtonValue);
    }

    /// <summary>Opens the choice when the button is released. False: it was the button's touch.</summary>
    public static bool OnButtonTouched(TouchEvent e)
    {
        if (e.component.id != ButtonId || e.component.value != ButtonValue) return true;
        if (e.type == TouchEvent.TYPE_UP) FormManager.GetInstance().Push(new LanguageForm());
        return false;
    }
}
