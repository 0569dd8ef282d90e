namespace Brenquist.Game.Tests.menus;

/// <summary>Pages over a screen: where they land, who is seen, and what they answer.</summary>
public sealed class PageTests : IDisposable
{
    GameProgram game = new();
    readonly Screen screen = new();

    public PageTests()
    {
        FormManager.GetInstance().ChangeCurrentForm(screen);
        game.Frames(1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>The game's screen below the pages.</summary>
    sealed class Screen() : MyFormBase(AppData.FORMID_TEST)
    {
        public Action? Updating { get; set; }

        public override bool Update()
        {
            var once = Updating;
            Updating = null;
            once?.Invoke();
            return base.Update();
        }
    }

    static FormBase? Top => FormManager.GetInstance().GetTopForm();

    void Press(params int[] keys)
    {
        foreach (int key in keys)
        {
            Canvas.GetInstance().KeyClick(key);
            game.Frames(2);    // pressed and let go
        }
    }

    SubForm Open(SubForm page)
    {
        screen.Push(page);
        game.Frames(1);
        return page;
    }

    [Fact]
    public void PagesOpenedInOneUpdateAreSeenInThatOrder()
    {
        SubForm[] pages = [SubForm.MakeDialog("1"), SubForm.MakeTalkForm(-1, "2", null), SubForm.MakeDialog("3")];
        screen.Updating = () => Array.ForEach(pages, page => screen.Push(page));
        game.Frames(1);
        foreach (var page in pages)
        {
            Assert.Same(page, Top);
            while (Top == page) Press(Canvas.KEY_SELECT);
        }
        Assert.Same(screen, Top);
    }

    [Fact]
    public void APageThatAnotherOpensBeforeItIsReadyLandsOnTop()
    {
        var first = SubForm.MakeDialog("first");
        var second = SubForm.MakeDialog("second");
        screen.Updating = () =>
        {
            screen.Push(first);
            screen.Push(SubForm.MakeDialog("below"));
            first.Push(second);
        };
        game.Frames(1);
        Assert.Same(second, Top);
    }

    [Theory]
    [InlineData(1, new[] { Canvas.KEY_SELECT }, 1)]
    [InlineData(1, new[] { Canvas.KEY_RIGHT, Canvas.KEY_SELECT }, 0)]
    [InlineData(0, new[] { Canvas.KEY_LEFT, Canvas.KEY_UP, Canvas.KEY_SELECT }, 1)]
    [InlineData(0, new[] { Canvas.KEY_SOFT2 }, -1)]
    public void ADialogAnswersWithTheChosenButton(int first, int[] keys, int answer)
    {
        var page = Open(SubForm.MakeDialog("?", SubForm.BUTTONSTR_HAI_IIE, first));
        Press(keys);
        Assert.Same(screen, Top);
        Assert.Equal(answer, page.result_);
    }

    [Theory]
    [InlineData("", new[] { 120 })]
    [InlineData("はい\tいいえ", new[] { 88, 152 })]
    public void ButtonsStandAroundTheMiddle(string buttons, int[] middles)
    {
        var page = Open(SubForm.MakeDialog("?", buttons));
        var drawn = game.Draw(page.Draw).Where(text => text.Text != "").TakeLast(middles.Length).ToArray();
        for (int i = 0; i < middles.Length; i++) Assert.InRange(drawn[i].X + drawn[i].Width / 2, middles[i] - 1, middles[i] + 1);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(30, 30)]
    public void AWaitHoldsTheScreen(int frames, int updates)
    {
        var page = Open(SubForm.MakeWait(frames));
        int before = screen.update_;
        for (int i = 1; i < updates; i++)
        {
            Assert.Same(page, Top);
            Assert.Equal(before, screen.update_);
            game.Frames(1);
        }
        Assert.Same(screen, Top);
        Assert.Equal(updates, page.update_);
    }

    [Theory]
    [InlineData("ja-JP", "abc")]
    [InlineData("en-US", "abcd")]
    public void ATalkTypesItselfAndGoesOnWithTheNext(string locale, string typed)
    {
        game.Dispose();
        game = new(locale);
        FormManager.GetInstance().ChangeCurrentForm(screen);
        game.Frames(1);
        AppData.talks_ = ["-1\t1\tabcdefghijklm<0>", "5\t-1\tsecondsecond<0>"];
        var page = SubForm.MakeTalkForm(0, "X");
        screen.Push(page);
        game.Frames(1);
        Assert.Contains(typed, Texts());
        Press(Canvas.KEY_SELECT);
        Assert.Contains("abcdefghijklmX", Texts());
        Press(Canvas.KEY_SELECT, Canvas.KEY_SELECT);
        Assert.Contains("secondsecondX", Texts());
        Assert.Equal(-1, page.humanCharaIndex_);
        Press(Canvas.KEY_SELECT);
        Assert.Same(screen, Top);

        IEnumerable<string?> Texts() => game.Draw(page.Draw).Select(drawn => drawn.Text);
    }

    [Theory]
    [InlineData(-1, 1)]
    [InlineData(-2, 5)]
    public void BetweenTwoSpeakersLiesAPause(int second, int updatesUntilSeen)
    {
        var page = SubForm.MakeTalkForm(second, "second", null);
        screen.Updating = () =>
        {
            screen.Push(SubForm.MakeTalkForm(-1, "first", null));
            screen.Push(page);
        };
        game.Frames(1);
        for (int frame = 0; page.update_ == 0; frame++)
        {
            if (frame % 2 == 0) Canvas.GetInstance().KeyClick(Canvas.KEY_SELECT);
            game.Frames(1);
        }
        while (game.Draw(page.Draw).Count == 0) game.Frames(1);
        Assert.Equal(updatesUntilSeen, page.update_);
    }

    /// <summary>Most pages hide under a talk; menus stay, and so does a message under another.</summary>
    [Theory]
    [InlineData(SubForm.TYPE_AREA_INVEST_ADD, SubForm.TYPE_TALK, false)]
    [InlineData(SubForm.TYPE_MAIN_MENU, SubForm.TYPE_TALK, true)]
    [InlineData(SubForm.TYPE_EVENT_RIVALAPPEAR, SubForm.TYPE_DIALOG, true)]
    [InlineData(SubForm.TYPE_DIALOG, SubForm.TYPE_DIALOG, true)]
    [InlineData(SubForm.TYPE_DIALOG, SubForm.TYPE_MAIN_MENU, true)]
    public void WhatStaysUnderAnotherPage(int below, int above, bool seen)
    {
        game.LoadTables();
        game.Data.NewGame(0, "test");
        var page = Open(below == SubForm.TYPE_DIALOG ? SubForm.MakeDialog("below") : new(below));
        Assert.NotEmpty(game.Draw(page.Draw));
        page.Push(above == SubForm.TYPE_TALK ? SubForm.MakeTalkForm(-1, "above", null) : above == SubForm.TYPE_DIALOG ? SubForm.MakeDialog("above") : new(above));
        game.Frames(1);
        Assert.Equal(seen, game.Draw(page.Draw).Count > 0);
    }

    [Fact]
    public void AWindowAnswersItsEdges()
    {
        var page = Open(SubForm.MakeDialog(""));
        game.Draw(g => Assert.Equal([31, 225, 225, 15, 211, 195, 35, 221, 186, 19, 203, 152], page.DrawWindow(g, 210, 210, "", 4, 4, 39, 0, SubForm.WNDFLAG_BOX)));
    }

    /// <summary>A cursor after some keys, and where its window begins. u, d: a row; l, r: a window.</summary>
    [Theory]
    [InlineData(5, 4, "u", 4, 0)]
    [InlineData(5, 4, "u d", 0, 0)]
    [InlineData(4, 9, "d d d d", 4, 1)]
    [InlineData(4, 9, "u", 9, 6)]
    [InlineData(4, 9, "u d", 0, 0)]
    [InlineData(4, 9, "d r", 5, 4)]
    [InlineData(4, 9, "d r r", 7, 6)]
    [InlineData(4, 9, "d r r l l", 1, 0)]
    public void TheCursorOfAList(int rows, int last, string keys, int row, int top)
    {
        var page = Open(SubForm.MakeDialog(""));
        foreach (string key in keys.Split(' '))
        {
            Canvas.GetInstance().KeyClick(key switch { "u" => Canvas.KEY_UP, "d" => Canvas.KEY_DOWN, "l" => Canvas.KEY_LEFT, _ => Canvas.KEY_RIGHT });
            Canvas.GetInstance().DecideKeyState();
            page.Page.MoveInList(rows, last, paging: true);
            Canvas.GetInstance().DecideKeyState();    // the key is up again
        }
        Assert.Equal((row, top), (page.select_, page.scrollValue_));
    }

    [Fact]
    public void AnEventKeepsEveryLetterOfAName()
    {
        var page = SubForm.MakeEvent("0&<0> opens\t1&<0> closes", "A&B");
        Assert.Equal(["A&B opens", "A&B closes"], ((EventCard)page.Page).Texts);
    }

    [Fact]
    public void ACardIsClosedAfterItsEndOnly()
    {
        game.LoadTables();
        var page = Open(new(SubForm.TYPE_EVENT_NEWCUSTOMER, new ArrivalsCard(0, [])));
        Assert.False(Confirm());
        Assert.Equal(75, page.frame_);
        Assert.True(Confirm());

        bool Confirm()
        {
            Canvas.GetInstance().KeyClickImmediate(Canvas.KEY_SELECT);
            return ((CardPage)page.Page).UpdateCard();
        }
    }
}
