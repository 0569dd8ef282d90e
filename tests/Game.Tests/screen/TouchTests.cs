namespace Brenquist.Game.Tests.screen;

/// <summary>A page with a few areas, what the pointer does, and the keys and numbers that come out.</summary>
public sealed class TouchTests : IDisposable
{
    readonly PageWindow window = new();

    public void Dispose() => window.Dispose();

    const int Select = GameView.VALUE_SELECT, Scroll = GameView.VALUE_SCROLL;

    [Theory]
    [InlineData(GameView.ID_KEYCLICK, 0, "key20")]
    [InlineData(GameView.ID_KEYCLICK, GameView.KEYID_5, "key5")]
    [InlineData(GameView.ID_KEYCLICK, Select | 3, "2=3")]
    [InlineData(GameView.ID_PLUS, Select | 0xFFFF, "2=-1")]
    [InlineData(GameView.ID_KEYDOWN, GameView.KEYID_UP, "key17")]
    [InlineData(GameView.ID_KEYUP, Select | 1, "2=1")]
    [InlineData(GameView.ID_KEYPRESS, GameView.KEYID_UP, "")]
    [InlineData(GameView.ID_DLGPAGE, GameView.KEYID_RIGHT, "key18")]
    [InlineData(GameView.ID_ARROWPRESS_L, Select | 4, "2=4 key16")]
    [InlineData(GameView.ID_ARROWPRESS, Select | 4, "2=4")]
    [InlineData(GameView.ID_TITLEMENU, 2, "3=2 key20")]
    [InlineData(GameView.ID_DLGCMD, Select | 1, "2=1 2=1 key20")]
    [InlineData(GameView.ID_NO, GameView.VALUE_VALUE1 | 7, "e=7")]
    [InlineData(GameView.ID_NOTES, Select | 1, "")]
    public void ATap(int id, int value, string expected) =>
        Assert.Equal(expected, window.Do("d120,120 u . .", g => GameView.AddTouch(g, id, 100, 100, 40, 40, value)));

    [Fact]
    public void OneTapChoosesARowAndLowersItsSetting()
    {
        var told = window.Do("d120,120 u .", g => GameView.AddTouch(g, GameView.ID_MINUS, 100, 100, 40, 40, Select | 2,
            TouchOption.Create().ExtendValues(GameView.VALUE_KEY | GameView.KEYID_LEFT)));
        Assert.Equal("2=2 1=16", told);
    }

    [Fact]
    public void InAMarkingListTheSecondTapActs()
    {
        void Rows(Graphics g)
        {
            for (int i = 0; i < 3; i++)
                GameView.AddTouch(g, GameView.ID_DLGSEL, 50, 50 + 40 * i, 100, 20, Select | i, TouchOption.Create(TouchOption.FLAG_MARKER));
        }

        Assert.Equal("2=0 2=0", window.Do("d60,60 u .", Rows));
        Assert.True(GameView.CheckMarker(GameView.ID_DLGSEL, Select));
        Assert.Equal("2=0 2=0 key20", window.Do("d60,60 u ."));
        Assert.False(GameView.CheckMarker(GameView.ID_DLGSEL, Select));

        window.Do("d60,60 u .");
        Assert.Equal("2=1 2=1", window.Do("d60,100 u ."));
        Assert.True(GameView.CheckMarker(GameView.ID_DLGSEL, Select | 1));
        window.Do("d60,300 u .");
        Assert.False(GameView.CheckMarker(GameView.ID_DLGSEL, Select | 1));
    }

    /// <summary>A bar of 200 units for 20 rows, 8 of them visible, from row 5 on; row 7 is selected.</summary>
    [Theory]
    [InlineData(GameView.ID_VSCROLLBAR, Select, "4=12 2=14")]
    [InlineData(GameView.ID_VSCROLLBAR2, Select, "4=12 2=21")]
    [InlineData(GameView.ID_VSCROLLBAR, GameView.VALUE_PAGE, "4=12")]
    public void AScrollBarTakesTheSelectionAlong(int id, int linked, string expected)
    {
        (window.Page[Scroll], window.Page[Select]) = (5, 7);
        Assert.Equal(expected, window.Do("d202,100 . m202,200 u",
            g => GameView.AddTouch(g, id, 200, 20, 5, 200, Scroll, TouchOption.Create([20, 8, linked]))));
    }

    void List(Graphics g)
    {
        for (int i = 0; i < 4; i++) GameView.AddTouch(g, GameView.ID_SLIST, 50, 50 + 20 * i, 100, 20, GameView.VALUE_VALUE1 | i);
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR, 200, 50, 5, 80, Scroll, TouchOption.Create([10, 4, Select]));
    }

    [Fact]
    public void DraggingOutOfAListScrollsIt()
    {
        window.Page[Select] = 3;
        string told = window.Do("d100,120 . m100,180 . . u", List);
        Assert.StartsWith("e=3 2=4 4=1 2=5 4=2 2=6 4=3", told);
    }

    [Fact]
    public void NeighboursShareTheRoomBetweenThem()
    {
        window.Do(".", g =>
        {
            GameView.AddTouch(g, GameView.ID_DLGSEL, 50, 100, 100, 20, Select);
            GameView.AddTouch(g, GameView.ID_DLGSEL, 50, 124, 100, 20, Select | 1);
        });
        var (first, second) = (window.View.GetComponent(0), window.View.GetComponent(1));
        Assert.Equal((92, 122), (first.y, first.y + first.height));
        Assert.Equal((122, 152), (second.y, second.y + second.height));
    }

    [Fact]
    public void OnlyTheTopFormOwnsTouches()
    {
        string told = "";
        window.Page.Drawing = g => told += GameView.AddTouch(g, GameView.ID_KEYCLICK, 0, 0, 100, 100) == null ? "-" : "+";
        window.Frames(1);
        FormManager.GetInstance().Push(new Page());
        window.Frames(1);
        Assert.Equal("+-", told);
    }

    [Fact]
    public void SoftKeysPressTheirBits()
    {
        window.Page.SetSoftLabel("セーブ", "", "", null);
        window.Frames(2);
        // The pad's band begins 342 units down; its keys lie at its edges and in its middle.
        Assert.Equal("key21", window.Do("d30,360 u ."));
        Assert.Equal("", window.Do("d210,360 u ."));
        window.Page.SetSoftLabel("セーブ", "戻る", "順番", null);
        window.Frames(2);
        Assert.Equal("key22", window.Do("d210,360 u ."));
        Assert.Equal("key23", window.Do("d120,360 u ."));
    }

    [Fact]
    public void TheSmallKeyOpensTheWholeKeypadForGood()
    {
        Assert.Equal("", window.Do("d114,386 u . ."));
        Assert.Equal(GamePad.MODE_FULL, SurfaceManager.gpad_.mode_);
        var stored = AppData.instance_!.sysSave_;
        Assert.Equal(GamePad.MODE_FULL, stored.ints![AppData.SYSSAVEI_PADMODE]);
        Assert.Equal("key17", window.Do("d120,290 u ."));
        window.Do("d120,290 .");
        Assert.True(Canvas.GetInstance().CheckKeyState(Canvas.KEY_UP));
        window.Resize(1280, 720);    // where the pad has no arrows
        window.Frames(3);
        Assert.False(Canvas.GetInstance().CheckKeyState(Canvas.KEY_UP));
    }

    /// <summary>A page of the menus with one row; its own update and picture don't matter here.</summary>
    sealed class Menu(int type, int id, int value) : SubForm(type)
    {
        int chosen;

        public override bool Init() => true;
        public override bool Update() => true;
        public override bool Finish() => true;
        public override bool OnTouchEvent(TouchEvent e) => true;
        public override int GetTouchValue(int type, int index) => chosen;
        public override void SetTouchValue(int type, int value) => chosen = value;
        public override void Draw(Graphics g) => GameView.AddTouch(g, id, 20 + 100 * (id - GameView.ID_MAINMENU), 100, 40, 20, Select | value);
    }

    [Fact]
    public void AnotherEntryOfTheMainMenuClosesTheSubmenu()
    {
        var forms = FormManager.GetInstance();
        var main = new Menu(SubForm.TYPE_MAIN_MENU, GameView.ID_MAINMENU, 2);
        var sub = new Menu(SubForm.TYPE_INFO_MENU, GameView.ID_SUBMENU, 1);
        forms.Push(main);
        forms.Push(sub);
        window.Frames(4);
        window.Do("d30,110 u . .");
        Assert.Same(main, forms.GetTopForm());
        Assert.Equal(2, main.GetTouchValue(Select, 0));

        forms.Push(sub);
        window.Frames(4);
        window.Do("d30,110 u . .");    // that entry is open
        Assert.Same(sub, forms.GetTopForm());
    }
}
