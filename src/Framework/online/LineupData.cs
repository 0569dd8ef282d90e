namespace ruvod.vavoz.system.lineup.ui;

/// <summary>An advert for another product, in one language.</summary>
public class LineupData
{
    int gameId_, priority_;
    string explain_ = "", url_ = "", file_ = "";

    /// <summary>How often it is drawn: first everywhere, then in single games.</summary>
    (int Game, int Weight)[] ratio_ = [];
    Image? image_;

    public int GetGameId() => gameId_;
    public string GetExplain() => explain_;
    public string GetURL() => url_;
    public int GetPriority() => priority_;
    public Image? GetImage() => image_;

    /// <summary>The picture's name; "" if it couldn't be a plain name of a file.</summary>
    public string GetFileName() => $"gm{gameId_}{file_}.png" is var name && LineupManager.IsPlainName(name) ? name : "";

    /// <param name="entry">Text, link, the picture's ending, priority and weights ("12,8&amp;…"), with "@" between them.</param>
    /// <param name="appliLinkUrl">Where a product of the shop is found; "&lt;0&gt;" stands for its id.</param>
    public void Load(int gameId, string entry, string appliLinkUrl)
    {
        string[] fields = StringUtil.Split(entry, "@");
        (gameId_, explain_, url_, file_, priority_) = (gameId, fields[0], fields[1], fields[2], JInteger.ParseInt(fields[3]));
        ratio_ = [.. StringUtil.Split(fields[4], "&").Select(pair => StringUtil.SplitIntegers(pair, ",")).Select(pair => (pair[0], pair[1]))];
        if (url_ != "" && !url_.Contains("://")) url_ = StringUtil.Replace(appliLinkUrl, url_) ?? "";
    }

    /// <summary>0: not here.</summary>
    public int GetRatio()
    {
        if (explain_ == "" || url_ == "" || gameId_ == Config.PID || ratio_.Length == 0) return 0;
        if (!Array.Exists(RuvodBase.GetInstance().GetAppList(true, true), product => product.Pid == gameId_)) return 0;
        foreach (var (game, weight) in ratio_.AsSpan(1))
            if (game == Config.PID && weight != -1) return weight;
        return Math.Max(ratio_[0].Weight, 0);
    }

    /// <summary>True when its picture is there.</summary>
    public bool LoadImage()
    {
        if (image_ != null) return true;
        string name = GetFileName();
        if (name == "") return false;
        if ((LineupManager.ReadPackaged(name) ?? LineupManager.GetPreferences(name)) is { } data) LoadImage(data);
        return image_ != null;
    }

    internal void LoadImage(byte[] data) => image_ = Image.Load(data);

    public void UnloadImage()
    {
        image_?.Dispose();
        image_ = null;
    }
}
