using System.Text;

namespace system.form;

/// <summary>
/// News of the maker, each with a banner: from the server, or what the last good answer left on this computer. It has no
/// page of its own. Worker thread, except for the readers.
/// </summary>
public class NewsForm() : MyFormBase(FORMID_NEWS)
{
    public const int FORMID_NEWS = 913;
    const string PRE_DIR = "news/", FILE_NAME = "news.bin";
    const int IMG_NAME = 0, INTRO = 1, BNR_INTRO = 2, URL = 3;
    const char DELIMITER = '#';

    static NewsForm? news_ { get => Only<NewsForm>.Value; set => Only<NewsForm>.Value = value; }
    static string domein_ => RuvodBase.GetCommonServer();
    static string imgPath_ => domein_ + "com/news/res/";

    byte[] byteDataList_ = [];
    byte[][] byteImgList_ = [];
    string[] imgNameList_ = [], introList_ = [], bnrIntroList_ = [], urlList_ = [];
    Image[] bnrImgList_ = [];

    /// <summary>Written last: the lists are whole.</summary>
    volatile bool active_;

    public static NewsForm GetInstance()
    {
        if (news_ is { } news) return news;
        news_ = new();
        news_.Init();
        return news_;
    }

    public Image[] GetBnrImgList() => bnrImgList_;
    public string[] GetIntroList() => introList_;
    public string[] GetBnrIntroList() => bnrIntroList_;
    public string[] GetUrlList() => urlList_;
    public bool isNewsActive() => active_;

    public void GetNewsData()
    {
        active_ = false;
        string[]? list = GetNewsDataFrmSrv();
        bool fresh = list != null;
        list ??= GetNewsDataFrmDevice();
        if (list == null)
        {
            Log.Info("表示できるお知らせ情報がありません。");
            return;
        }
        string[] names = GetDataFromList(list, IMG_NAME);
        byte[][] banners = new byte[names.Length][];
        var images = new Image[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            if ((GetPreferences(names[i]) ?? GetImgDataFrmSrv(names[i])) is not { } banner || Image.Load(banner) is not { } image) return;
            (banners[i], images[i]) = (banner, image);
        }
        (imgNameList_, byteImgList_, bnrImgList_) = (names, banners, images);
        (introList_, bnrIntroList_, urlList_) = (GetDataFromList(list, INTRO), GetDataFromList(list, BNR_INTRO), GetDataFromList(list, URL));
        if (fresh) SetNewsDataToDevice();
        active_ = true;
    }

    /// <summary>The entries of a list; null for an empty one, or one with an entry that isn't whole.</summary>
    static string[]? Entries(byte[]? data)
    {
        if (data is not { Length: > 0 }) return null;
        string[] entries = Encoding.UTF8.GetString(data).Split('|');
        return Array.TrueForAll(entries, entry => entry.Split(DELIMITER).Length > URL) ? entries : null;
    }

    static string[] GetDataFromList(string[] list, int field) => [.. list.Select(entry => entry.Split(DELIMITER)[field])];

    string[]? GetNewsDataFrmSrv() => domein_ == "" ? null : Entries(byteDataList_ = GetNewsDataListFrmSrv() ?? []);

    static byte[]? GetNewsDataListFrmSrv()
    {
        try
        {
            return RuvodBase.Connect($"{domein_}com/cgi/getNews.php?lang={GetLangCodeByNews()}");
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info("サーバ取得に失敗したため、端末からお知らせ情報を復帰します。", e);
            return null;
        }
    }

    static string GetLangCodeByNews() => Language.GetLanguageCode().Replace("-", "");

    static string[]? GetNewsDataFrmDevice() => Entries(GetPreferences(FILE_NAME));

    /// <summary>Null if there is none.</summary>
    static byte[]? GetImgDataFrmSrv(string name)
    {
        if (domein_ == "" || !LineupManager.IsPlainName(name)) return null;
        try
        {
            return Http.Connect($"{imgPath_}getImgData.php?img={name}", null, check: false) is { Length: > 0 } banner ? banner : null;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info("バナー画像の取得に失敗しました。", e);
            return null;
        }
    }

    /// <summary>The list last: all that it names is there.</summary>
    void SetNewsDataToDevice()
    {
        for (int i = 0; i < imgNameList_.Length; i++) PutPreferences(imgNameList_[i], byteImgList_[i]);
        PutPreferences(FILE_NAME, byteDataList_);
    }

    // Names come from the server: one that could lead elsewhere counts as missing.
    static bool ExistPreferences(string key) => LineupManager.IsPlainName(key) && Storage.Exists(Storage.MEDIA_DATAFOLDER, PRE_DIR + key);
    static byte[]? GetPreferences(string key) => ExistPreferences(key) ? Storage.Read(Storage.MEDIA_DATAFOLDER, false, PRE_DIR + key) : null;

    static void PutPreferences(string key, byte[] data)
    {
        if (LineupManager.IsPlainName(key)) Storage.Write(Storage.MEDIA_DATAFOLDER, false, PRE_DIR + key, data);
    }
}
