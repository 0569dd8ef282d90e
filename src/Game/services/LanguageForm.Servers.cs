namespace system.form;

// What the choice of a language has on the web: packs of others, tables for translators, a page that explains them.
public partial class LanguageForm
{
    static bool IsAddress(string location) =>
        location.StartsWith("https://", StringComparison.OrdinalIgnoreCase) || location.StartsWith("http://", StringComparison.OrdinalIgnoreCase);

    /// <summary>If the pack doesn't come, the list is back below the message.</summary>
    static void Fetch(string address)
    {
        byte[] pack = [];
        FormManager.GetInstance().Push(new HttpForm((_, _) => pack = Http.Connect(address, null, check: false), Show) { ProcessError = false });

        void Show(HttpForm _, HttpForm.ResultData result)
        {
            if (result.Succeed)
            {
                Speak(address, pack);
                return;
            }
            FormManager.GetInstance().Push(new LanguageForm(AfterFailure));
            FormManager.GetInstance().Push(SubForm.MakeDialog(result.Error!));
        }
    }

    /// <summary>The table goes to the server, unless it is there already, and its page opens.</summary>
    static void UploadTemplate(bool japanese)
    {
        const string original = "orgFile", copy = "copyFile";
        FormManager.GetInstance().Push(new HttpForm((_, data) =>
        {
            Language.MakeLangPackTemplate(japanese, Config.APPLI_VERSION, out string file, out string text, out string? copyText, separate: true);
            string name = Path.GetFileNameWithoutExtension(file);
            Upload(original, copyText == null ? file : $"{name}(org).csv", text);
            if (copyText != null) Upload(copy, $"{name}(cpy).csv", copyText);

            void Upload(string key, string file, string text)
            {
                int hash = Hash(text);
                var service = RuvodBase.GetInstance();
                if (service.ConnectLangPackCheck(file, Config.APPLI_VERSION, hash)) service.ConnectLangPackSet(file, Config.APPLI_VERSION, hash, text);
                data.Add(key, file);
            }
        }, (_, data) => RuvodBase.GetInstance().ConnectLangPackWeb((string)data.Get(original)!, (string?)data.Get(copy))));
    }

    /// <summary>The server compares it with those of earlier tables: it never changes for the same text.</summary>
    static int Hash(string text)
    {
        int hash = 0;
        foreach (char letter in text) hash = unchecked(31 * hash + letter);
        return hash;
    }

    static void ShowHelp() => Canvas.OpenBrowser(Config.Address(Config.HOST_SITE, "/language_pack_en.html"));
}
