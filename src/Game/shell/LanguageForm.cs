namespace system.form;

/// <summary>Lets the player choose a language. It has no picture of its own: the panel of the device lies over the title.</summary>
public partial class LanguageForm : MyFormBase
{
    const int FORMID_LANGUAGE = 908, ButtonValue = 20160614, Distance = 20;

    const int FromButton = 0, AfterFailure = 1, WithoutTemplate = 2;

    /// <summary>What to do in the new language.</summary>
    static Action? callback_;

    /// <summary>Where the player last looked for a pack of his own; it is offered again, also if there was none.</summary>
    static string? langDownloadUrl_;

    /// <summary>Developers hear once of a screen that lays out no marked text.</summary>
    static bool warningTextLayout_;

    readonly int mode_;
    Language.PackFile[] languages_ = [];
    bool start_;

    public LanguageForm() : this(FromButton) { }
    LanguageForm(int mode) : base(FORMID_LANGUAGE) => mode_ = mode;

    public override string ToString() => "LanguageForm";
    public override bool CheckMainWindow() => false;

    public override bool Update()
    {
        base.Update();
        if (update_ == 1) return true;    // the panel lies over the last picture: a message that closed just now has to be gone from it
        if (!start_) Open();
        else if (RuvodPlugin.IsLanguagePanelFinish())
        {
            Pop();
            if (RuvodPlugin.GetLanguagePanelResult() is [{ } answer, var detail]) Follow(answer, detail);
        }
        return true;
    }

    /// <summary>The computer's own language comes first: whoever is lost in another one finds it.</summary>
    void Open()
    {
        start_ = true;
        string own = Language.FileFor(JLocale.GetDefault());
        languages_ = [.. Language.GetSystemLanguagePackFiles().OrderByDescending(language => language.File == own), .. Language.OwnPack()];
        int now = Array.FindLastIndex(languages_, language => language.File == Language.GetLanguagePackFile());
        langDownloadUrl_ ??= Language.GetCustomLanguagePackLocation();
        RuvodPlugin.StartLanguagePanel([.. languages_.Select(language => language.Title)], Math.Max(0, now), langDownloadUrl_,
            Language.IsLanguageCreate() ? mode_ : WithoutTemplate);
    }

    void Follow(string answer, string? detail)
    {
        switch (answer)
        {
            case RuvodPlugin.LANGUAGE_LOAD: Load(detail!); break;
            case RuvodPlugin.LANGUAGE_TEMPLATE: MakeTemplate(detail == "ja"); break;
            case RuvodPlugin.LANGUAGE_HELP: ShowHelp(); break;
            default:
                Speak(languages_[JInteger.ParseInt(answer)].File, null);
                break;
        }
    }

    /// <summary>The language that is spoken already may be chosen, too: then it stays at the next start.</summary>
    static bool Speak(string file, byte[]? data)
    {
        bool isNew = data != null || file != Language.GetLanguagePackFile();
        if (!Language.SetLanguagePack(file, data, save: true)) return false;
        if (isNew) callback_?.Invoke();
        return true;
    }

    /// <summary>A pack of the player's own. If it can't be had, the list comes back.</summary>
    static void Load(string location)
    {
        langDownloadUrl_ = location = location.Trim().Trim('"');
        if (IsAddress(location))
        {
            Fetch(location);
            return;
        }
        byte[]? data = null;
        string file = location;
        try
        {
            file = Path.GetFullPath(location);
            data = SafeFile.ReadShared(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Language.ShowFailure(e is ArgumentException ? null : e);
        }
        if (data == null || !Speak(file, data)) FormManager.GetInstance().Push(new LanguageForm(AfterFailure));
    }

    /// <summary>For developers: without a server the table lies among the player's files and opens in the program for tables.</summary>
    static void MakeTemplate(bool japanese)
    {
        if (RuvodBase.GetCommonServer() != "")
        {
            UploadTemplate(japanese);
            return;
        }
        Machine.Current.Device.OpenFile(Language.SaveLangPackTemplate(japanese, Config.APPLI_VERSION));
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
        if (!Config.DEBUG || warningTextLayout_) return;
        warningTextLayout_ = true;
        if (!Graphics.IsAutoTextLayout())
            RuvodPlugin.ShowToast("自動テキストレイアウトが無効になっています。\nGraphics.SetAutoTextLayout() を使って有効にする事を推奨します。", 1);
    }

    /// <summary>Opens the choice when the button is released. False: it was the button's touch.</summary>
    public static new bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGSEL || e.component.value != ButtonValue) return true;
        if (e.type == TouchEvent.TYPE_UP) FormManager.GetInstance().Push(new LanguageForm());
        return false;
    }
}
