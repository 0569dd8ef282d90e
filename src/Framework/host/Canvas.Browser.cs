using System.Text.RegularExpressions;

namespace ruvod.vavoz.ui;

// Pages outside the program: on the web, and of programs at their shops.
public partial class Canvas
{
    /// <summary>Opens a web page in the player's browser, in his language, or a program's page at its shop. Anything else is refused; it never throws.</summary>
    public static bool OpenBrowser(string url)
    {
        try
        {
            if (Config.APPLI_TYPE == Config.APPLITYPE_IPHONE && StorePage().Match(url) is { Success: true } foreign) url = FindOnIPhone(foreign.Groups[1].Value);
            string page = StorePage().Match(url) is { Success: true } program ? Config.GetStorePage(program.Groups[1].Value) : InLanguage(url);
            if (page == "") return false;
            return Machine.Current.Ui.Run(() =>
            {
                FormManagerBase.ProcessEvent(AppEventType.Browser, [url]);
                Log.Info($"[OpenURL] {page}");
                return Machine.Current.Device.OpenLink(page);
            });
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info("ブラウザの起動に失敗しました。" + url, e);
            return false;
        }
    }

    [GeneratedRegex(@"^market://details\?id=([a-zA-Z0-9._<>]+)")]
    private static partial Regex StorePage();

    /// <summary>The page of the program with this package's name, of its edition in the player's language if there is one. Developers hear of a missing one.</summary>
    static string FindOnIPhone(string package)
    {
        bool japanese = Language.Japanese();
        var found = RuvodBase.GetInstance().GetAppList(false, false)
            .Where(program => !string.IsNullOrEmpty(program.IOSId) && (IsThis(program.AndPkg) || IsThis(program.IOSPkg)))
            .OrderByDescending(program => program.Language == "ja" == japanese).ToArray();
        if (found.Length > 0 || !Config.DEBUG) return Config.GetStorePage(found.FirstOrDefault());
        Dialog.Show(Dialog.DIALOG_ERROR, "OpenBrowser", $"ﾊﾟｯｹｰｼﾞ「{package}」からAppleIdへの変換に失敗しました。\n共有DBに登録されているか確認してください。");
        return "";

        bool IsThis(string? name) => package.Equals(name, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>"" for anything but a web page.</summary>
    static string InLanguage(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return "";
        int fragment = url.LastIndexOf('#');
        if (fragment < 0) fragment = url.Length;
        return url.Insert(fragment, $"{(url.Contains('?') ? '&' : '?')}_lh={Language.GetLanguageCode()}");
    }

    /// <summary>Opens the page on which players review the game.</summary>
    public static bool JumpReview() =>
        OpenBrowser(Config.Address(Config.HOST_REVIEW, $"/?gid={Config.PID}&lh={(Language.Japanese() ? "ja" : "en")}&action=write-review"));

    // Shops that this edition isn't sold at.
    public static bool JumpStore(long id) => false;
    public static bool JumpStore(string id) => false;
    public static bool JumpStoreMorvantis() => false;
}
