using Brenquist.ContentBuilder.Packing;
using Brenquist.Server;

namespace Brenquist.Play;

/// <summary>What no menu opens in a player's game: each page and screen is brought up and photographed, and the store's own picture is taken.</summary>
static class SleepingScenario
{
    public static int Wide() => Run("ja-JP", 1280, 720);
    public static int UprightEnglish() => Run("en-US", 480, 800);

    static int Run(string locale, int width, int height) =>
        Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale, Width = width, Height = height }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        string look = $"sleeping-{locale[..2]}";
        play.Until(() => Top is TitleForm);
        play.Press(KeyCode.Return);
        HiddenTitle(play, look);
        OtherProducts(play, look);
        GameScenario.EnterStore(play);
        play.Do(TourScenario.OpenEverything);
        play.Frames(300);
        foreach (var (name, open) in Pages()) Show(play, $"{look}-{name}", open);
        Photograph(play, look);
        EquipSkills(play, look);
        Support(play, look);
    });

    /// <summary>Nothing can be loaded. Who holds "#" when the game says so comes to the support screen, which has no pictures then.</summary>
    public static int Unloaded() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP", Width = 1280, Height = 720 }, _ =>
    {
        var game = new Main();
        AppData.GetInstance();
        RecordStore.SetResourceFiles([]);
        return game;
    }, play =>
    {
        play.Provokes = "loading";
        play.Until(() => play.Machine.Device.Open.Any());
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.KeypadDivide));
        play.Press(KeyCode.Return);
        play.Until(() => Top is SpForm);
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.KeypadDivide));
        play.Frames(5);
        play.Picture("sleeping-unloaded");
        play.Press(KeyCode.UpArrow);
        play.Press(KeyCode.Return);
        play.Frames(3);
        play.Picture("sleeping-unloaded-error");
        play.Press(KeyCode.Return);
        play.Ends(() => play.Press(KeyCode.RightShift));
    });

    static FormBase Top => FormManagerBase.instance_.GetTopForm()!;

    /// <summary>A key held for two seconds; then everything is loaded again.</summary>
    static void HiddenTitle(Driver play, string look)
    {
        play.Press(KeyCode.KeypadDivide, frames: 45);
        play.Picture($"{look}-star");
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.KeypadMultiply));
        play.Until(() => play.Machine.Device.Open.Any());
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.KeypadMultiply));
        play.Frames(2);
        play.Picture($"{look}-load-again");
        play.Click(look.EndsWith("ja", StringComparison.Ordinal) ? "はい" : "Yes");
        play.Until(() => Top is BootForm);
        play.Until(() => Top is TitleForm);
    }

    /// <summary>Without a server, and with one: the rows, a question, and the transfer there and back.</summary>
    static void Support(Driver play, string look)
    {
        play.Do(() =>
        {
            AppData.GetInstance().SaveGame();
            AppData.GetInstance().SaveGame(true);
        });
        Open("support");
        play.Press(KeyCode.Return);
        play.Frames(3);
        play.Picture($"{look}-support-offline");
        play.Press(KeyCode.Return);
        play.Frames(3);
        play.Do(() => FormManagerBase.instance_.Pop());
        using var server = new TestServer();
        Replies.Fill(server);
        var answers = new ManualResetEventSlim();
        foreach (string file in (string[])["save.php", "save_debug.php"])
            server.Add(file, "", _ =>
            {
                answers.Wait();
                return (Reply?)null;
            });
        play.Do(server.Connect);
        bool debug = Config.DEBUG;
        play.Do(() => Config.DEBUG = true);
        Open("support-again");
        const int all = 4, receive = 6;
        Transfer(all, "support-sending");
        Open("support-sent");
        Transfer(receive, "support-receiving");
        play.Do(() => Config.DEBUG = debug);
        play.Check.True("the screen closes", play.Read(() => Top is TestForm));

        void Open(string name)
        {
            play.Do(() => Top.Push(new SpForm(new IOException("broken"))));
            play.Frames(5);
            play.Picture($"{look}-{name}");
        }

        void Transfer(int row, string name)
        {
            answers.Reset();
            for (int i = 0; i < row; i++) play.Press(KeyCode.DownArrow);
            play.Press(KeyCode.Return);
            play.Frames(5);
            play.Picture($"{look}-{name}-question");
            play.Press(KeyCode.Return);
            play.Frames(30);
            play.Picture($"{look}-{name}");
            answers.Set();
            play.Until(() => play.Machine.Device.Open.Any());
            play.Frames(2);
            play.Picture($"{look}-{name}-over");
            play.Press(KeyCode.Return);
            play.Frames(5);
        }
    }

    /// <summary>Five of them, then none.</summary>
    static void OtherProducts(Driver play, string look)
    {
        play.Do(() =>
        {
            form.LineupForm.Load(Products());
            Top.Push(new form.LineupForm());
        });
        play.Frames(5);
        play.Picture($"{look}-lineup");
        play.Press(KeyCode.UpArrow);
        play.Frames(5);
        play.Picture($"{look}-lineup-end");
        play.Do(() => Config.APPLI_TYPE = Config.APPLITYPE_IPHONE);
        play.Press(KeyCode.Return);
        play.Frames(5);
        play.Picture($"{look}-lineup-question");
        play.Do(() =>
        {
            Config.APPLI_TYPE = Config.APPLITYPE_ANDROID;
            FormManagerBase.instance_.Pop();
            form.LineupForm.Load();
            Top.Push(new form.LineupForm());
        });
        play.Frames(5);
        play.Picture($"{look}-lineup-empty");
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Frames(5);
    }

    /// <summary>The archive that comes with the game, with entries and icons in it.</summary>
    static byte[] Products()
    {
        using var packaged = new JarInflater(Storage.Read(Storage.MEDIA_RESOURCE, false, "lineup.dat")!);
        var archive = new Archive();
        foreach (string name in (string[])["lineup_window.png", "lineup_parts.png"]) archive.Add(name, packaged.Read(name)!);
        for (int icon = 1; icon <= 5; icon++)
        {
            using var picture = new Texture(64, 54);
            picture.Pixels.Fill(new Rgba((byte)(50 * icon), 120, (byte)(255 - 50 * icon), 255));
            archive.Add($"{icon}.png", picture.EncodePng());
        }
        archive.Add("lineup.txt", string.Join('\n', Enumerable.Range(1, 5).Select(i => $"{i}\t{1 + i % 2}\t{i}\tNo. {i}\thttps://example.org/<pid>")));
        return archive.ToArray();
    }

    static IEnumerable<(string Name, Func<SubForm> Open)> Pages()
    {
        yield return ("message", () => new(SubForm.TYPE_DIALOG_CHARA, new TallDialog("一行目<br>二行目<br>三行目<br>四行目", SubForm.BUTTONSTR_HAI_IIE)));
        yield return ("site", () => SubForm.MakeNoMymenu("公式サイトに飛びます"));
        yield return ("list-menu", () => new(SubForm.TYPE_LIST_MENU, 1, 24));    // where the other menus open
        foreach (var (name, type) in new (string, int)[]
        {
            ("attracted", SubForm.TYPE_AREA_ATTRACT), ("investment", SubForm.TYPE_AREA_INVEST_ADD), ("contests", SubForm.TYPE_AREA_BATTLE),
        }) yield return (name, () => new SubForm(type));
    }

    /// <summary>The select key closes it again.</summary>
    static void Show(Driver play, string name, Func<SubForm> open)
    {
        const int longestCard = 75;
        play.Do(() => Top.Push(open()));
        play.Frames(longestCard);
        play.Picture(name);
        play.Press(KeyCode.Return);
        play.Frames(3);
        play.Do(() => AppData.GetInstance().PopAllSubForms());
        play.Frames(3);
    }

    /// <summary>With the keys, from the shop's hidden page to a slot with a skill in it.</summary>
    static void EquipSkills(Driver play, string look)
    {
        int skill = play.Read(() =>
        {
            var store = PlayerData.GetInstance();
            var shop = store.tenantData_v[0];
            int held = AppData.GetInstance().service.First(service => service.quality_ > 0 && service.stockMax_ > 0 && !shop.parent.chip_tenant!.service_id.Contains(service.id_)).id_;
            Array.Fill(store.item_numFind, true);
            store.item_numHave[held] = 2;
            Top.Push(new SubForm(SubForm.TYPE_TENANT_INFO, shop));
            return held;
        });
        play.Frames(3);
        Press(KeyCode.Return, SubForm.TYPE_SKILL_EQUIP, "slots-empty");
        Press(KeyCode.Return, SubForm.TYPE_SKILL_ALL, "skills");
        for (int i = 0; i < skill; i++) play.Press(KeyCode.DownArrow);
        Press(KeyCode.Return, SubForm.TYPE_SKILL_EQUIPCHANGE, "skill-change", frames: 45);
        play.Press(KeyCode.Return);
        Press(KeyCode.Return, SubForm.TYPE_SKILL_EQUIP, "slots");
        play.Check.Same("the skill's copies", (skill, 1), play.Read(() => (PlayerData.GetInstance().tenantData_v[0].service_id[0], PlayerData.GetInstance().item_numHave[skill])));
        play.Do(() => AppData.GetInstance().PopAllSubForms());
        play.Frames(3);

        void Press(KeyCode key, int page, string name, int frames = 5)
        {
            play.Press(key);
            play.Frames(frames);
            play.Picture($"{look}-{name}");
            play.Check.Same($"page {name}", page, play.Read(() => (Top as SubForm)?.type_));
        }
    }

    /// <summary>Through the developers' entry of the main menu; then with a file where the pictures' folder would be.</summary>
    static void Photograph(Driver play, string look)
    {
        string folder = play.Machine.PicturesFolder;
        string told = Shoot(play, look, () =>
        {
            Config.DEBUG_CMD = true;
            AppData.GetInstance().frmTest_.menu_.select_ = 0;
            Top.Push(AppData.GetInstance().frmTest_.menu_);
        }, KeyCode.UpArrow, KeyCode.Return);
        string file = Directory.GetFiles(folder).Single();
        play.Check.True($"\"{told}\" tells where {file} is", told.Contains(file.Replace('\\', '/'), StringComparison.Ordinal));
        File.Copy(file, Path.Combine(Driver.Pictures, $"{look}-photograph.png"), overwrite: true);
        play.Check.True("the game is saved next", play.Read(() => Top is SubForm { type_: SubForm.TYPE_SAVE }));
        play.Do(() => AppData.GetInstance().PopAllSubForms());

        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "in the way");
        play.Provokes = folder;
        told = Shoot(play, look, () => Top.Push(SubForm.MakeShareWindow(1)));
        play.Check.True($"\"{told}\" tells of no file", !told.Contains(folder, StringComparison.Ordinal));
        play.Check.Same("reward", 0, play.Read(() => AppData.GetInstance().sysSave_.ints[AppData.SYSSAVEI_ZUZUZURI_TWITTED]));
        play.Check.True("the store is open", play.Read(() => Top is TestForm && TestForm.state_ == TestForm.STATE_MAIN));
    }

    /// <summary>Answers what the player is told.</summary>
    static string Shoot(Driver play, string look, Action open, params KeyCode[] keys)
    {
        play.Do(open);
        play.Frames(5);
        if (keys.Length > 0) play.Picture($"{look}-menu");
        foreach (var key in keys) play.Press(key);
        play.Do(() => Config.DEBUG_CMD = false);
        play.Frames(5);
        if (play.Read(() => Top is SubForm))
        {
            play.Picture($"{look}-share");
            play.Press(KeyCode.LeftArrow);
            play.Press(KeyCode.Return);
            play.Frames(5);
        }
        play.Picture($"{look}-capture");
        play.Press(KeyCode.Return);
        play.Until(() => play.Machine.Device.Open.Any());
        play.Frames(2);
        play.Picture($"{look}-captured");
        string text = play.Read(() => play.Machine.Device.Open.Single().Text);
        play.Press(KeyCode.Return);
        play.Frames(5);
        return text;
    }
}
