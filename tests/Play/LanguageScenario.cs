namespace Brenquist.Play;

/// <summary>Languages that came as tables: at the first start the computer's, later the player's choice; and one that a person has begun to translate.</summary>
static class LanguageScenario
{
    static readonly (string English, string French)[] Translated = [("Build", "Construire"), ("Newsstand", "Kiosque"), ("Good morning. I'm Midori Aoi", "Bonjour, je suis Midori Aoi")];

    /// <summary>Each start is a process of its own.</summary>
    public static int Languages()
    {
        using var project = new ProjectCopy();
        project.Build("practice");
        project.Build("template", "fr", "Français");
        Translate(Path.Combine(project.Languages, "fr.csv"));
        project.Build("build");
        int failures = Run("choose-language") + Run("keep-language") + Run("speak-french");
        File.AppendAllText(Path.Combine(project.Languages, "fr.csv"), "#0,=#999999\n");
        project.Build("build");
        return failures + Run("damaged-french");

        int Run(string start)
        {
            using var child = Child.Start(start, project.Data);
            return child.End(TimeSpan.FromMinutes(2)) == 0 ? 0 : 1;
        }
    }

    public static int Choose(string data) => Start("de-DE", data, "player", play =>
    {
        play.Check.Same("the computer's language", "de", play.Read(Language.GetLanguageCode));
        play.Click(1220, 60);
        play.Frames(3);
        play.Picture("languages");
        play.Click("中文(繁體)");
        play.Until(() => Top is TitleForm && Language.GetLanguageCode() == "zh-TW");
    });

    public static int Keep(string data) => Start("fr-FR", data, "player", play => play.Check.Same("the player's choice", "zh-TW", play.Read(Language.GetLanguageCode)));

    public static int French(string data) => Start("fr-FR", data, "other", play =>
    {
        GameScenario.EnterStore(play, atFirstTalk: () => Shows("a talk", Translated[2].French));
        play.Do(() => Top.Push(AppData.GetInstance().frmTest_.menu_));
        play.Frames(20);
        play.Picture("french-menu");
        Shows("a menu", Translated[0].French);
        play.Do(() => Top.Push(new SubForm(SubForm.TYPE_TENANT_ALL)));
        play.Frames(20);
        play.Picture("french-shops");
        Shows("a shop's name", Translated[1].French);

        void Shows(string what, string text) =>
            play.Check.True($"{what} says \"{text}\"", play.Read(() => string.Concat(play.Machine.Shown.Describe().Select(drawn => drawn.Text)).Contains(text, StringComparison.Ordinal)));
    });

    /// <summary>The game says that it can't speak French, and speaks English.</summary>
    public static int Damaged(string data) => Start("fr-FR", data, "third", play =>
    {
        play.Check.Same("the language instead", "en-US", play.Read(Language.GetLanguageCode));
        play.Check.True("the title can be used", play.Read(() => Top is TitleForm && !play.Machine.Device.Open.Any()));
    }, play =>
    {
        play.Provokes = "the language can't be read";
        play.Until(() => play.Machine.Device.Open.Any());
        play.Frames(5);
        play.Picture("damaged-language");
        play.Press(KeyCode.Return);
    });

    static int Start(string locale, string data, string player, Action<Driver> scenario, Action<Driver>? first = null) =>
        Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale, AssetFolder = data, DataFolder = Path.Combine(data, "..", player) }, _ => new Main(), play =>
        {
            play.Where = () => Top.ToString() ?? "nowhere";
            first?.Invoke(play);
            play.Until(() => Top is TitleForm);
            play.Frames(320);
            scenario(play);
        });

    /// <summary>Somebody has done three texts so far.</summary>
    static void Translate(string file)
    {
        string table = File.ReadAllText(file);
        foreach (var (english, french) in Translated) table = table.Replace($",\"{english}", $",\"{french}");
        File.WriteAllText(file, table);
    }

    static FormBase Top => FormManagerBase.instance_.GetTopForm()!;
}
