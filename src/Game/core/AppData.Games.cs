namespace main;

// New, saved and loaded games. Each part of the game writes and reads a blob of its own.
public partial class AppData
{
    public const int Slots = 2;

    /// <summary>An ending that was being shown when the game was saved; it isn't resumed.</summary>
    const int EndingShown = 80;

    /// <summary>What <see cref="SYSSAVEB_VISITORS"/> holds of whom the player has met.</summary>
    internal const byte KnownVisitor = 1, RegularVisitor = 2;

    /// <summary>What a slot's summary holds instead of a date.</summary>
    const int NoGame = -1;

    /// <summary>One after the other is written here.</summary>
    readonly ByteArrayOutputStream parts_ = new();

    static int SummaryDate(int slot, bool auto) => (auto ? SYSSAVEI_AUTO1_DATE : SYSSAVEI_SAVE1_DATE) + slot;

    static Property NewSaveData() => new(defSaveP_, defSaveI_, defSaveL_, defSaveS_, WithService(defSaveB_));

    static int GetRecord(int slot, bool auto) => (auto ? RSSYS_AUTO1 : RSSYS_SAVE1) + slot;

    void ChooseSlot(int slot)
    {
        currentSaveSlot_ = slot;
        sysSave_.ints[SYSSAVEI_CURRENT_SAVE] = slot;
        SaveSystem();
    }

    /// <summary>
    /// Leaves nothing of the game before, or of one that was loaded by half. In place, since others hold these objects.
    /// </summary>
    void ResetGame()
    {
        PlayerData.GetInstance().Reset();
        Map.GetInstance().Reset();
        HumanManager.GetInstance().Reset();
        VehicleManager.GetInstance().Reset();
        Rival.GetInstance().Reset();
        Camera.GetInstance().Reset();
        foreach (var guest in customer) guest.Reset();
        foreach (var area in apart_area) area.Reset();
        eventNum_ = new int[eventData_.Length];
        delayEvents_ = new();
        ClearPopupMessages();
    }

    /// <summary>It gets a record with its first save.</summary>
    public void NewGame(int slot, string name)
    {
        ChooseSlot(slot);
        save_ = NewSaveData();
        save_.strs[SAVES_NAME] = name;
        ResetGame();

        var player = PlayerData.GetInstance();
        player.NewGame();
        foreach (var guest in customer) guest.NewGame();
        foreach (var area in apart_area) area.NewGame();
        Rival.GetInstance().NewGame();
        SpFloor.SetDepartSpFloorBuild();
        var map = Map.GetInstance();
        map.SetInitDepartEntrance(PlayerData.now_HNNum);
        map.SetInitDepartTenant();
        HumanManager.GetInstance().SetClerkData(2, clerk[0]);
        foreach (var tenant in player.tenantData_v) tenant.SetParamData();

        if (sysSave_.bins[SYSSAVEB_DISCOVER_TENANT].Length == 0) ChooseFirstSettings();
        // The list of buildings puts new shops first and new tools last: in both the cheapest come first.
        var known = GetDiscoveries(SYSSAVEB_DISCOVER_TENANT, chipModels_K_.Length)
            .Where(id => !player.chipModel_find[id]).Select(id => chipModels_K_[id]).OfType<ChipModel>();
        foreach (var model in known.OrderBy(model => model.category_ == ChipModel.CATEGORY_ENVIRONMENT ? model.build_cost_ : -model.build_cost_))
            player.DiscoverTenant(model);
        foreach (int id in GetDiscoveries(SYSSAVEB_DISCOVER_SPFLOOR, spFloor.Length)) player.spFloor_numFind[id] = true;
        BeginServiceGame();
        SaveSystem();
    }

    void ChooseFirstSettings()
    {
        sysSave_.ints[SYSSAVEI_CURRENCY] = Language.Japanese() ? 0 : 1;
    }

    /// <summary>What earlier games have found. The table may have grown since.</summary>
    IEnumerable<int> GetDiscoveries(int blob, int length)
    {
        if (sysSave_.bins[blob].Length != length) Array.Resize(ref sysSave_.bins[blob], length);
        return Enumerable.Range(0, length).Where(id => sysSave_.bins[blob][id] == 1);
    }

    public void DeleteGame(int slot, bool auto)
    {
        using (var store = RecordStore.OpenRecordStore(RS_SYSTEM)) store.RemoveRecord(GetRecord(slot, auto));
        sysSave_.ints[SummaryDate(slot, auto)] = NoGame;
        SaveSystem();
    }

    public void SaveGame() => SaveGame(false);

    /// <summary>Whatever goes wrong, the caller hears of it, and tells the player.</summary>
    public void SaveGame(bool auto)
    {
        save_.pros[SAVEP_EVENT_NUM].SetData(eventNum_);
        Write(SAVEB_DELAY_EVENTS, stream =>
        {
            StreamUtil.WriteInt(stream, delayEvents_.Size());
            foreach (var delayed in delayEvents_) delayed.Serialize(stream);
        });
        Write(SAVEB_DEPART, Map.GetInstance().Serialize);
        Write(SAVEB_PLAYERDATA, PlayerData.GetInstance().Serialize);
        Write(SAVEB_CUSTOMER_OBJ, HumanManager.GetInstance().Serialize);
        Write(SAVEB_CUSTOMERDATA, stream => Array.ForEach(customer, guest => guest.Serialize(stream)));
        Write(SAVEB_CAMERA, Camera.GetInstance().Serialize);
        Write(SAVEB_VEHICLE, VehicleManager.GetInstance().Serialize);
        Write(SAVEB_APART, stream => Array.ForEach(apart_area, area => area.Serialize(stream)));
        Write(SAVEB_RIVAL, Rival.GetInstance().Serialize);
        StoreServiceGame(auto);
        bool[] found = PlayerData.GetInstance().customer_find;
        RememberVisitors(i => customer[i].IsRegular ? RegularVisitor : found[i] ? KnownVisitor : (byte)0);

        byte[] record = save_.ToByteArray();
        RecordStore.WriteRecord(RS_SYSTEM, GetRecord(currentSaveSlot_, auto), record);
        Summarize(save_, currentSaveSlot_, auto);
        SaveSystem();    // the game is there, whatever becomes of the settings
        Log.Info($"save:{record.Length}byte ({record.Length / 1024}.{record.Length % 1024 * 100 / 1024}kb)");
    }

    void Write(int blob, Action<OutputStream> write)
    {
        parts_.Reset();
        write(parts_);
        save_.bins[blob] = parts_.ToByteArray();
    }

    /// <summary>The best acquaintance ever reached with each customer, in any game: it never sinks.</summary>
    internal void RememberVisitors(Func<int, byte> acquaintance)
    {
        ref byte[] visitors = ref sysSave_.bins[SYSSAVEB_VISITORS];
        Array.Resize(ref visitors, customer.Length);    // the table may have grown
        for (int i = Customer.CLERK_OFFSET; i < visitors.Length; i++) visitors[i] = Math.Max(visitors[i], acquaintance(i));
    }

    /// <summary>What the system record knows of a saved game.</summary>
    /// <param name="Date">In the player's words.</param>
    public sealed record GameSummary(string Name, long Money, string Date);

    public bool HasGame(int slot, bool auto) => sysSave_.ints[SummaryDate(slot, auto)] != NoGame;

    /// <summary>Null without a game.</summary>
    public GameSummary? GetSummary(int slot, bool auto)
    {
        if (!HasGame(slot, auto)) return null;
        int date = sysSave_.ints[SummaryDate(slot, auto)];
        int year = date / Year + 1, month = date % Year / Month + 1, week = date % Month + 1;
        return new(sysSave_.strs[(auto ? SYSSAVES_AUTO1_NAME : SYSSAVES_SAVE1_NAME) + slot],
            JLong.ParseLong(sysSave_.strs[(auto ? SYSSAVES_AUTO1_MONEY : SYSSAVES_SAVE1_MONEY) + slot]),
            Language.LT("<0>年<1>月<2>週", $"{year,2}\t{month,2}\t{week}"));
    }

    /// <summary>How far each record's week had come, which no summary tells.</summary>
    readonly int[] savedTimes_ = new int[RSSYS_AUTO2 + 1];

    /// <summary>
    /// Does the automatic save hold more than the player's own? After a crash his own may be the later one of the same week.
    /// </summary>
    public bool WentOn(int slot)
    {
        if (GetSummary(slot, auto: true) is not { } left) return false;
        if (GetSummary(slot, auto: false) is not { } own || left with { Money = own.Money } != own) return true;
        int ahead = savedTimes_[GetRecord(slot, auto: true)] - savedTimes_[GetRecord(slot, auto: false)];
        return ahead > 0 || ahead == 0 && left != own;    // hearts and levels cost no money, and little time
    }

    void Summarize(Property game, int slot, bool auto)
    {
        sysSave_.ints[SummaryDate(slot, auto)] =
            game.ints[SAVEI_YEAR] * Year + game.ints[SAVEI_MONTH] * Month + game.ints[SAVEI_WEEK];
        sysSave_.strs[(auto ? SYSSAVES_AUTO1_MONEY : SYSSAVES_SAVE1_MONEY) + slot] = JLong.ToString(game.lngs[SAVEL_MONEY]);
        sysSave_.strs[(auto ? SYSSAVES_AUTO1_NAME : SYSSAVES_SAVE1_NAME) + slot] = game.strs[SAVES_NAME];
        savedTimes_[GetRecord(slot, auto)] = game.ints[SAVEI_TIME];
    }

    public void LoadGame(int slot) => LoadGame(slot, false);

    /// <summary>The slot stays chosen even when its record can't be read.</summary>
    public void LoadGame(int slot, bool auto)
    {
        ChooseSlot(slot);
        byte[] record = RecordStore.ReadRecord(RS_SYSTEM, GetRecord(slot, auto));
        save_ = NewSaveData();
        save_.Load(record);
        ResetGame();
        // The table of events may have grown or shrunk since.
        int[] counts = save_.pros[SAVEP_EVENT_NUM].ints ?? [];
        Array.Copy(counts, eventNum_, Math.Min(counts.Length, eventNum_.Length));

        Read(SAVEB_DELAY_EVENTS, stream =>
        {
            int count = StreamUtil.ReadInt(stream);
            for (int i = 0; i < count; i++)
            {
                var delayed = new DelayEvent();
                delayed.Deserialize(stream);
                delayEvents_.AddElement(delayed);
            }
        });
        Read(SAVEB_PLAYERDATA, PlayerData.GetInstance().Deserialize);
        Read(SAVEB_DEPART, Map.GetInstance().Deserialize);
        Read(SAVEB_CUSTOMER_OBJ, HumanManager.GetInstance().Deserialize);
        Read(SAVEB_CUSTOMERDATA, stream => ReadRows(stream, customer, guest => guest.Deserialize(stream), guest => guest.NewGame()));
        Read(SAVEB_CAMERA, Camera.GetInstance().Deserialize);
        Read(SAVEB_VEHICLE, VehicleManager.GetInstance().Deserialize);
        Read(SAVEB_APART, stream => ReadRows(stream, apart_area, area => area.Deserialize(stream), area => area.NewGame()));
        Read(SAVEB_RIVAL, Rival.GetInstance().Deserialize);
        if (save_.ints[SAVEI_ENDING] == EndingShown) save_.ints[SAVEI_ENDING] = 0;
        // No save holds the sums over the shops.
        PlayerData.GetInstance().SetDapartData();
        LoadServiceGame();
        save_.ints[SAVEI_SAVEVER] = defSaveI_[SAVEI_SAVEVER];    // it has all fields now
    }

    /// <summary>The table may have grown since: rows that the game didn't know begin as in a new one.</summary>
    static void ReadRows<T>(InputStream stream, T[] rows, Action<T> read, Action<T> begin)
    {
        foreach (var row in rows)
        {
            if (stream.Available() > 0) read(row);
            else begin(row);
        }
    }

    void Read(int blob, Action<InputStream> read)
    {
        using var stream = new ByteArrayInputStream(save_.bins[blob]);
        read(stream);
    }
}
