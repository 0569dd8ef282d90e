/*
 * Fills the lists and the game that the page and TakeHome use, by requests on the worker's thread.
 * ThreadStart first gathers what is needed from the player's save, then Run logs in if necessary,
 * sends the player's own store if a picture waits, and does the one job asked for. Results go into
 * userList_, rankList_ or game_, and Update learns of the end through the worker's state. The
 * columns that OwnColumns writes are the ones that Visited and Download read back, so their names
 * and formats must change together.
 */
namespace system.form;

// What the worker asks the server for.
public partial class MatchForm
{
    const int YearsAround = 5;

    /// <summary>A picture of the player's store for others; it goes out, with the store, before the next job.</summary>
    public static byte[]? upload_;

    /// <summary>The player's own game, read before the worker starts.</summary>
    int year_;

    /// <summary>
    /// Reads the save before the worker starts, so that Run works on copies of the year and the
    /// columns. Without a save the year counts as 0 and nothing is sent.
    /// </summary>
    void ThreadStart(int type)
    {
        year_ = apdat_.save_?.ints[AppData.SAVEI_YEAR] ?? 0;
        var own = upload_ == null || apdat_.save_ == null ? null : OwnColumns(upload_);
        worker_.Start(type, () => Run(type, own));
    }

    void Run(int type, (string Name, byte[] Value)[]? own)
    {
        var service = RuvodService.GetInstance();
        if (!service.IsLogin()) service.ConnectLogin(true, false);
        if (own != null)
        {
            var record = new GameDataRecord(0, true);
            foreach (var (name, value) in own) record.Add(name, value);
            service.ConnectGameData([record]);
            // Cleared only after the request has returned; if it throws, the picture stays and
            // goes out with the next job.
            upload_ = null;
        }
        if (type == THTYPE_MATCHING) userList_ = FindUsers(service);
        else if (type == THTYPE_RANKING) rankList_ = [.. FetchRanking(service).Select(list => list.Select(Ranked).ToArray())];
        else game_ = Download(service, dlUser_!);
    }

    /// <summary>What others see of the player's store, and the store itself.</summary>
    (string Name, byte[] Value)[] OwnColumns(byte[] picture)
    {
        var (ints, money) = (apdat_.save_.ints, apdat_.save_.lngs[AppData.SAVEL_MONEY]);
        return
        [
            ("v0", Text($"{ints[AppData.SAVEI_YEAR]}")),
            ("s0", Text(apdat_.save_.strs[AppData.SAVES_NAME])),
            ("s1", Text($"{ints[AppData.SAVEI_YEAR]},{ints[AppData.SAVEI_MONTH]},{ints[AppData.SAVEI_WEEK]},{money}")),
            ("d0", picture),
            ("d1", RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE1 + AppData.currentSaveSlot_)),
            ("is_alive", Text("1")),
        ];

        static byte[] Text(string text) => System.Text.Encoding.UTF8.GetBytes(text);
    }

    UserRecord[] FindUsers(RuvodService service)
    {
        // Searches by year, five to either side: in year 7 it asks for 2 to 12.
        var found = service.ConnectGameDataSearch("friendid, number, v0", $"pid={Config.PID}, ban=0, is_alive=1, reg_friend=1", null,
            "v0", year_, year_ - YearsAround, year_ + YearsAround, "50,50", 2);
        int self = service.GetFriendIdInt();
        // The player's own store is removed before the first three are taken, so it doesn't cost a
        // place. The second request fetches their details, and records that don't exist drop out,
        // which can leave fewer than three.
        GameDataRecord[] asked =
        [
            .. found.Where(record => record.GetFriendId() != self).Take(USER_MAX)
                .Select(record => new GameDataRecord(record.GetFriendId(), record.GetNumber(), "v1,s0,s1,d0,country,t_user.name", false)),
        ];
        return [.. service.ConnectGameData(asked).Where(record => record.Exist()).Select(Visited)];
    }

    static UserRecord Visited(GameDataRecord record)
    {
        string[] state = StringUtil.Split(record.GetString("s1"), ",");
        // The state must be year, month, week and money as OwnColumns joins them, such as
        // "3,4,2,50000". Any other count ends the whole job with an error, and userList_ keeps its
        // former stores.
        if (state.Length != 4) throw new IOException($"a store's state of {state.Length} numbers");
        return new()
        {
            friendId_ = record.GetFriendId(), number_ = record.GetNumber(), visitor_ = Math.Max(0, record.GetInteger("v1")),
            storeName_ = record.GetString("s0") ?? "", country_ = record.GetString("country") ?? "", name_ = record.GetString("t_user.name") ?? "",
            image_ = record.GetData("d0") is { Length: > 0 } picture ? Image.Load(picture) : null,
            year_ = JInteger.ParseInt(state[0]), month_ = JInteger.ParseInt(state[1]), week_ = JInteger.ParseInt(state[2]), money_ = JLong.ParseLong(state[3]),
        };
    }

    GameDataRecord[][] FetchRanking(RuvodService service) => service.ConnectGameDataRanking(service.GetFriendIdInt(),
        "friendid, number, v0, t_user.name, s0", $"pid={Config.PID}, ban=0, is_alive=1", "v0", $"{TOPRANK_MAX}", true, null);

    static UserRecord Ranked(GameDataRecord record) => new()
    {
        friendId_ = record.GetFriendId(), number_ = record.GetNumber(), visitor_ = Math.Max(0, record.GetInteger("v0")),
        name_ = record.GetString("t_user.name") ?? "--", storeName_ = record.GetString("s0") ?? "", rank_ = record.GetInteger("_rank"),
    };

    /// <summary>The server counts the visit.</summary>
    static byte[] Download(RuvodService service, UserRecord user)
    {
        // Adding v1 with "v1+1" raises the count, while the names added without a value ask for
        // columns back. The count therefore rises with the download, even if TakeHome then fails
        // to load the game.
        var record = new GameDataRecord(user.friendId_, user.number_, false);
        record.Add("v1", "v1+1");
        record.Add("d1");
        record.Add("v1");
        return service.ConnectGameData([record])[0].GetData("d1") ?? [];
    }
}
