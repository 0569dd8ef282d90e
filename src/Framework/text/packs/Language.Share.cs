using ruvod.vavoz.analytics;

namespace ruvod.vavoz.util;

// Where somebody counts page views, he hears which languages are spoken, and of packs on the web that players like to share.
public static partial class Language
{
    const string PREF_CUSTOM_LANG_SEND = "_language_pack_send";

    /// <summary>A pack from a new address: may others know it? Where a file lies on the player's disk is nobody's business.</summary>
    static void AskToShare(string location)
    {
        if (!AnalyticsTracker.IsSetup || GetCustomLanguagePackLocation() == location) return;
        bool agreed = false;
        if (location.Contains("://", StringComparison.Ordinal))
        {
            var dialog = new Dialog(Dialog.DIALOG_YESNO, "Message");
            dialog.SetText($"Data downloaded.\nUpload language pack and creator's name to {MAKER} for sharing?\nNo personal data will be sent.");
            agreed = dialog.ShowSelection() == Dialog.BUTTON_YES;
        }
        PlayerPrefs.SetInt(PREF_CUSTOM_LANG_SEND, agreed ? 1 : 0);
    }

    static void CountLanguage()
    {
        bool shared = Pack != null && !ArchivePack().IsMatch(GetLanguagePackFile()) && PlayerPrefs.GetInt(PREF_CUSTOM_LANG_SEND, 0) == 1;
        string[] page = Pack == null ? [GetLanguagePackFile()] : shared ? [langPackCode_, langPackAuthor_, URLEncoder.Encode(GetLanguagePackFile())] : [langPackCode_];
        AnalyticsTracker.TrackPageView(true, Config.ANALYTICS_ID_LANGUAGE, page);
    }
}
