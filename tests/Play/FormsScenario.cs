using ruvod.vavoz.ad;

namespace Brenquist.Play;

/// <summary>The framework's own screens, which no menu of the game opens, and the logo before it. Look at their pictures.</summary>
sealed class FormsScenario(Driver play, string name)
{
    const string ReviewPage = "https://review.example/";

    public static int Japanese() => Show(new() { Locale = "ja-JP" }, "forms", "レビューする", "いいえ", "了解", "はい");
    public static int UprightEnglish() => Show(new() { Locale = "en-US", Width = 450, Height = 800 }, "forms-en", "Write a review", "No", "OK", "Yes");

    static int Show(MachineOptions options, string name, string review, string no, string ok, string yes) => Driver.Run(options with { Title = "Brenquist", Clock = new StepClock() }, _ =>
    {
        Config.APPLI_TYPE = Config.APPLITYPE_STEAM;
        return new Main();
    }, play =>
    {
        play.Where = () => Top?.ToString() ?? "nowhere";
        play.Frames(90);
        play.Picture($"{name}-logo");
        play.Frames(120);
        play.Do(() => Config.APPLI_TYPE = Config.APPLITYPE_ANDROID);
        GameScenario.EnterStore(play);

        var forms = new FormsScenario(play, name);
        forms.AskForReview(review);
        forms.ShowAchievements();
        forms.ShowAds();
        forms.ChooseLanguages();
        forms.StartAgain(no, ok, yes);
    });

    void Open(FormBase form, string picture)
    {
        play.Do(() => FormManagerBase.instance_.Push(form));
        play.Frames(30);
        play.Picture($"{name}-{picture}");
    }

    void AskForReview(string review)
    {
        string? link = null;
        play.Do(() =>
        {
            play.Machine.Device.Opening = address => (link = address) != null;
            Config.URL_REVIEW = ReviewPage;
            ReviewManager.Start(3);
        });
        play.Until(() => Top is ReviewForm);
        play.Frames(40);
        play.Picture($"{name}-review");
        play.Click(review);
        play.Frames(30);
        play.Picture($"{name}-review-thanks");
        play.Check.True($"the page for reviews was opened, not {link}", link?.StartsWith(ReviewPage) == true);
        play.Press(KeyCode.Return);
        play.Until(() => Top is not ReviewForm);
        play.Do(() => ReviewManager.Start(0));
        play.Frames(30);
        play.Check.True("nobody is asked twice", play.Read(() => Top is not ReviewForm));
    }

    void ChooseLanguages()
    {
        string[] languages = ["English", "日本語", "Français", "Deutsch", "ไทย", "हिंदी", "Português"];
        Choose(3, "languages-3");
        Choose(languages.Length, "languages-7");
        var (width, height) = play.Read(() => (play.Machine.Width, play.Machine.Height));
        play.Window(InputKind.Resize, 390, 300);    // two columns have no room there, and become smaller
        play.Frames(5);
        Choose(languages.Length, "languages-small");
        play.Window(InputKind.Resize, width, height);
        play.Frames(5);

        void Choose(int count, string picture)
        {
            var form = new LanguageSelectForm(languages[..count], 0);
            Open(form, picture);
            play.Click(languages[2]);
            play.Until(() => Top != form);
            play.Check.True("the clicked language was chosen", form.GetResults()[0] == "2");
        }
    }

    void StartAgain(string no, string ok, string yes)
    {
        int deletions = 0;
        var last = new GameoverForm();
        var start = new SplashForm(last, () => deletions++);
        start.SetState(SplashForm.STATE_AUTOSAVE);
        Open(start, "start");
        play.Do(() => start.SetState(SplashForm.STATE_RESTART));
        play.Frames(5);
        play.Picture($"{name}-question");
        play.Click(no);
        play.Frames(5);
        play.Click(ok);
        play.Frames(5);
        play.Click(yes);
        play.Until(() => Top == last);
        play.Frames(5);
        play.Picture($"{name}-last-message");
        play.Check.Same("deletions of saves", 1, deletions);
    }

    void ShowAchievements()
    {
        play.Do(() =>
        {
            Config.editorPlatform_ = Platforms.x86;
            Trophy.SetData(4);
            Trophy.StartAchievementSystem(["FIRST_SHOP", "FIRST_STAIRS", "THOUSAND_CUSTOMERS", "FOUR_STARS"]);
            Trophy.Unlock(1, true);
        });
        var form = new TrophyManagementForm();
        Open(form, "achievements");
        play.Press(KeyCode.Return);
        play.Check.Same("an achievement after the key", true, play.Read(() => Trophy.IsUnlock(0)));
        play.Do(() =>
        {
            Config.editorPlatform_ = Platforms.Android;
            form.Pop();
        });
    }

    void ShowAds()
    {
        var ad = new Ad();
        var holder = play.Read(() =>
        {
            AdMobPlugin.Loader = _ => ad;
            return new InterstitialAd();
        });
        var viewer = Task.Run(() =>
        {
            holder.SetAdUnitId("sample");
            holder.Load();
            holder.Show();
        });
        Notice("ad-loading", () => true);
        ad.Now = InterstitialAd.State.Loaded;
        Notice("ad-count-down", () => ad.Now == InterstitialAd.State.Loaded);
        play.Until(() => ad.Now == InterstitialAd.State.Show);
        ad.Now = InterstitialAd.State.Close;
        play.Until(() => viewer.IsCompleted);
    }

    void Notice(string picture, Func<bool> shown)
    {
        play.Until(shown);
        play.Frames(10);
        play.Picture($"{name}-{picture}");
    }

    static FormBase? Top => FormManagerBase.instance_.GetTopForm();

    sealed class Ad : IInterstitial
    {
        public volatile InterstitialAd.State Now = InterstitialAd.State.Load;
        int IInterstitial.State => (int)Now;
        public void Show() => Now = InterstitialAd.State.Show;
    }
}
