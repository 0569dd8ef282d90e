namespace form;

// Everything that the game draws, plays and reckons with, in one pass.
public partial class BootForm
{
    /// <summary>A little more than there is: the bar never stands full while something still loads.</summary>
    const int LoadMax = 31;

    internal void Load(AppData data)
    {
        (apdat_, loadCnt_) = (data, 0);
        LoadSet(ref apdat_.resCom_, AppData.RSRES_COMMON);
        LoadSet(ref apdat_.resCom2_, AppData.RSRES_COMMON2);
        LoadSet(ref apdat_.resHuman_, AppData.RSRES_HUMAN);
        LoadSet(ref apdat_.resEvent_, AppData.RSRES_EVENT);
        LoadSet(ref apdat_.resArea_, AppData.RSRES_AREA);
        LoadSet(ref apdat_.resSale_, AppData.RSRES_SALE);
        LoadSet(ref apdat_.frmTitle_.resTitle_, AppData.RSRES_TITLE);
        LoadSounds();
        using (var archive = new JarInflater(RecordStore.ReadArchive(AppData.RS_RESOURCE, AppData.RSRES_XLS)))
        {
            loadCnt_++;
            LoadTables(archive);
            LoadTexts(archive);
        }
        loadCnt_++;
        // The title shows whom the player has met. Those whom everybody knows are there from the start.
        apdat_.RememberVisitors(i => Check(apdat_.customer[i].flag_, Customer.FLAG_REGULAR) ? AppData.RegularVisitor
            : Check(apdat_.customer[i].flag_, Customer.FLAG_INIT) ? AppData.KnownVisitor : (byte)0);
    }

    void LoadSet(ref ResourceManager set, int record)
    {
        set?.Dispose();
        set = new();
        set.Load(RecordStore.ReadArchive(AppData.RS_RESOURCE, record));
        loadCnt_++;
    }

    void LoadSounds()
    {
        apdat_.resSound_?.Dispose();
        var set = apdat_.resSound_ = new();
        set.Load("sound");
        foreach (int number in AppData.BGM)
        {
            set.sound[number]?.SetLoop(SoundPlayer.LOOP_INFINITY);
            set.sound[number]?.SetSoundType(SoundPlayer.TYPE_BGM);
        }
        foreach (int number in AppData.SE) set.sound[number]?.SetSoundType(SoundPlayer.TYPE_SE);
    }

    T[] Table<T>(JarInflater archive, string file, Func<int, string, T> row)
    {
        string[] lines = StringUtil.LoadStringArray(archive, file) ?? throw new FileNotFoundException(file);
        var table = new T[lines.Length];
        for (int i = 0; i < lines.Length; i++) table[i] = row(i, lines[i]);
        loadCnt_++;
        return table;
    }

    void LoadTables(JarInflater archive)
    {
        var models = Table(archive, "tenant.txt", (no, line) => new ChipModel(no, line));
        apdat_.chipModels_K_ = (ChipModel[])apdat_.AdjustDataList(models, AppData.DATA_CHIP)!;
        PlayerData.GetInstance().SetTenantKindRate();
        apdat_.service = Table(archive, "service.txt", (no, line) => new Service(no, line));
        apdat_.spFloor = Table(archive, "sp_floor.txt", (no, line) => new SpFloor(no, line));
        apdat_.apart_area = Table(archive, "apart_area.txt", (no, line) => new ApartArea(no, line));
        apdat_.apart_project2 = Table(archive, "apart_project2.txt", (no, line) => new ApartProject2(no, line));
        ApartArea.SetTaskData(apdat_.apart_area, apdat_.apart_project2);
        apdat_.customer = Table(archive, "customer.txt", (no, line) => new Customer(no, line));
        Customer.SetSpecislCharaId();
        apdat_.customer_comment = Table(archive, "customer_comment.txt", (no, line) => new CustomerComment(no, line));
        apdat_.clerk = Table(archive, "clerk.txt", (no, line) => new Clerk(no, line));
        apdat_.ranking_eva = Table(archive, "ranking_eva.txt", (no, line) => new RankingEva(no, line));
        var events = Table(archive, "events.txt", (_, line) => new EventData(line));
        apdat_.eventData_ = (EventData[])apdat_.AdjustDataList(events, AppData.DATA_EVENT)!;
    }

    /// <summary>Pieces between bars. A tab at the end stays: behind it stands a text without words.</summary>
    string[] Pieces(JarInflater archive, string file)
    {
        byte[] text = archive.GetData(file) ?? throw new FileNotFoundException(file);
        loadCnt_++;
        return Array.ConvertAll(JString.New(text).Split('|'), piece => piece.Trim(' ', '\r', '\n'));
    }

    void LoadTexts(JarInflater archive)
    {
        apdat_.manualTexts_ = Pieces(archive, "manual.txt");
        AppData.talks_ = Pieces(archive, "talk.txt");
        apdat_.eventMsgs_ = Pieces(archive, "evtmsgs.txt");
        string[][] papers = [.. Pieces(archive, "news.txt").Select(paper => paper.Split('\t'))];
        apdat_.newsTypes_ = [.. papers.Select(paper => JInteger.ParseInt(paper[0]))];
        apdat_.newsTitles_ = [.. papers.Select(paper => paper[1])];
        apdat_.newsTexts_ = [.. papers.Select(paper => paper.ElementAtOrDefault(2) ?? "")];    // a translation may be all headline
    }
}
