namespace form;

/// <summary>
/// Other products of the same maker: a list out of the archive "lineup.dat", each with a picture, a text and a way to its
/// page. Nothing opens it, and nothing is in the list yet. Who opens it calls <see cref="Load"/> first.
/// </summary>
public partial class LineupForm() : MyFormBase(AppData.FORMID_TITLE)
{
    const int ACTION_NONE = 0, ACTION_SITE = 1, ACTION_DOWNLOAD = 2;

    /// <summary>One product.</summary>
    public sealed record LineupObj(int icon_, int action_, int gameId_, string explain_, string url_)
    {
        public static LineupObj Parse(string line)
        {
            string[] cells = line.Split('\t', StringSplitOptions.TrimEntries);
            return new(JInteger.ParseInt(cells[0]), JInteger.ParseInt(cells[1]), JInteger.ParseInt(cells[2]),
                cells.ElementAtOrDefault(3) ?? "", (cells.ElementAtOrDefault(4) ?? "").Replace("<pid>", JInteger.ToString(Config.PID), StringComparison.Ordinal));
        }
    }

    const int STATE_SELECT = 0, STATE_DIALOG = 1, SHOW_MAX = 3, BlinkPeriod = 20;

    static LineupObj[] lineup_ = [];
    static Image?[] icons_ = [], images_ = [];

    int state_, focus_, scroll_, animFrame1_, animFrame2_;

    LineupObj? Chosen => lineup_.ElementAtOrDefault(focus_);

    /// <summary>A damaged archive leaves the list as far as it could be read.</summary>
    /// <param name="archive">Null for the one that comes with the game.</param>
    public static void Load(byte[]? archive = null)
    {
        foreach (var image in images_.Concat(icons_)) image?.Dispose();
        (lineup_, icons_, images_) = ([], [], []);
        try
        {
            using var files = new JarInflater(archive ?? Storage.Read(Storage.MEDIA_RESOURCE, false, "lineup.dat")!);
            images_ = Array.ConvertAll(FILENAMES, name => Image.Load(files.Read(name)!));
            string text = StringUtil.GetString(files.Read("lineup.txt")!).Trim();
            if (text != "") foreach (string line in text.Split('\n')) lineup_ = [.. lineup_, LineupObj.Parse(line)];
            icons_ = new Image?[lineup_.Select(entry => entry.icon_).Append(0).Max() + 1];
            foreach (int icon in lineup_.Select(entry => entry.icon_).Distinct()) icons_[icon] = Image.Load(files.Read($"{icon}.png")!);
        }
        catch (Exception e)
        {
            Log.Error("lineup", e);
        }
    }

    public override string ToString() => $"LineupForm:{state_}";

    public override bool Init()
    {
        base.Init();
        (focus_, scroll_, animFrame1_, animFrame2_) = (0, 0, 0, 0);
        ChangeState(STATE_SELECT);
        return true;
    }

    void ChangeState(int state)
    {
        SetSoftLabels(AppData.SOFT_NONE, AppData.SOFT_MODORU);
        state_ = state;
    }

    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        GameView.VALUE_SCROLL => scroll_,
        GameView.VALUE_SELECT => focus_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case GameView.VALUE_SCROLL: scroll_ = value; break;
            case GameView.VALUE_SELECT: focus_ = value; break;
            default: base.SetTouchValue(type, value); break;
        }
    }

    public override bool Update()
    {
        base.Update();
        animFrame1_ = (animFrame1_ + 1) % BlinkPeriod;
        animFrame2_ = (animFrame2_ + 1) % int.MaxValue;
        bool back = apdat_.IsPushSoftLabel(AppData.SOFT_MODORU), select = canvas_.CheckKeyPulse(Canvas.KEY_SELECT) && Chosen is { action_: not ACTION_NONE };
        if (state_ == STATE_SELECT)
        {
            ScrollControl(lineup_.Length, SHOW_MAX);
            if (select)
            {
                if (Config.APPLI_TYPE == Config.APPLITYPE_ANDROID) Canvas.OpenBrowser(Chosen!.url_);
                else ChangeState(STATE_DIALOG);
            }
            else if (back)
            {
                Pop();
                return true;
            }
        }
        else if (select)
        {
            ChangeState(STATE_SELECT);
            Canvas.OpenBrowser(Page(Chosen!));
        }
        else if (back) ChangeState(STATE_SELECT);
        formMan_.DrawAllForms();
        return true;
    }

    static string Page(LineupObj entry) =>
        Config.APPLI_TYPE == Config.APPLITYPE_ANDROID ? entry.url_
        : entry.action_ == ACTION_SITE ? Config.URL_SITE
        : Config.Address(Config.HOST_STORE, $"/WebObjects/MZStore.woa/wa/viewSoftware?id={entry.gameId_}&mt=8");

    public void ScrollControl(int num, int showMax)
    {
        if (num < 1) return;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) focus_ = (focus_ + num - 1) % num;
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) focus_ = (focus_ + 1) % num;
        ScrollUpdate(num, showMax);
    }

    public void ScrollUpdate(int num, int showMax) => ScrollUpdate(num, showMax, focus_);

    /// <summary>Moves the window so that this row is in it, and no empty row behind the last one.</summary>
    public void ScrollUpdate(int num, int showMax, int value) =>
        scroll_ = Math.Clamp(Math.Clamp(scroll_, value - showMax + 1, value), 0, Math.Max(0, num - showMax));
}
