using System.Diagnostics;

namespace Brenquist.Framework.Tests.host;

/// <summary>Pointer sequences, one update after the other, and what the touched areas are told.</summary>
public sealed class TouchTests : IDisposable
{
    readonly Program program = new Program().Begin();

    public void Dispose()
    {
        program.Dispose();
    }

    /// <summary>A at 10–60, B at 100–150, on a surface whose units are two pixels, 80 pixels down.</summary>
    static TouchScreen TwoAreas(TouchOption? a = null) => new(new TestSurface(0, 80, 480, 640, 200))
    {
        Areas = surface =>
        {
            surface.Add('A', 10, 10, 50, 20, a);
            surface.Add('B', 100, 10, 50, 20);
        },
    };

    [Theory]
    [InlineData("d60:120 |          | m88:120            | u88:120",
        "A.ENTER A.ON A.DOWN | A.ON | A.DRAG(14,0) A.ON | A.CLICK A.UP A.LEAVE A.LOST")]
    [InlineData("d60:120 | u90:120", "A.ENTER A.ON A.DOWN | A.DRAG(15,0) A.UP A.LEAVE A.LOST")]
    [InlineData("d60:120 u60:120 |", "A.DOWN A.CLICK A.UP A.LEAVE A.LOST | ")]
    [InlineData("d60:120 m70:120 |", "A.ENTER A.ON A.DOWN A.DRAG(5,0) | A.ON")]
    [InlineData("d60:120 | m220:120 | u220:120", "A.ENTER A.ON A.DOWN | B.ENTER B.ON A.LEAVE A.LOST | B.UP B.LEAVE")]
    [InlineData("d60:120 | m0:0 | m60:120 | m62:120", "A.ENTER A.ON A.DOWN | A.LEAVE A.LOST | A.ENTER A.ON | A.MOVE A.ON")]
    [InlineData("d0:0 | u60:120", " | A.ENTER A.UP A.LEAVE")]
    [InlineData("d60:120 | c60:120 |", "A.ENTER A.ON A.DOWN | A.LEAVE A.LOST | ")]
    [InlineData("d60:120 | D60:120:90:120 |", "A.ENTER A.ON A.DOWN | A.LEAVE A.LOST | ")]
    public void Pointer(string updates, string expected)
    {
        var screen = TwoAreas();
        Assert.Equal(expected, string.Join(" | ", updates.Split('|').Select(pointer => screen.Update(pointer))));
    }

    [Fact]
    public void TheEventTellsThePlaceInUnits()
    {
        var screen = TwoAreas();
        var places = new List<(int, int)>();
        screen.Receiver = e => places.Add((e.x, e.y));
        screen.Update("d60:120");
        screen.Update();
        Assert.Equal(Enumerable.Repeat((30, 20), 4), places);
    }

    [Fact]
    public void AFingerHasASpeed()
    {
        var screen = TwoAreas();
        var speed = (0f, 0f);
        screen.Receiver = e => speed = (e.speedX, e.speedY);
        screen.Update();
        screen.Send(new MotionEvent(MotionEvent.ACTION_DOWN, [0], [60, 120], [10, -5, 0.05f], isMousePointer: false));
        screen.Update();
        Assert.Equal((200f, -100f), speed);
    }

    /// <summary>A lies under B, which was registered later.</summary>
    [Theory]
    [InlineData(0, 0, 0, "B.ENTER B.ON B.DOWN")]
    [InlineData(0, 0, TouchOption.FLAG_THROUGH, "B.ENTER B.ON A.ON B.DOWN A.ENTER A.DOWN")]
    [InlineData(0, 0, TouchOption.FLAG_MIN_PRIORITY, "A.ENTER A.ON A.DOWN")]
    [InlineData(TouchOption.FLAG_TOP_PRIORITY, 0, TouchOption.FLAG_MAX_PRIORITY, "A.ENTER A.ON A.DOWN")]
    [InlineData(TouchOption.FLAG_TOP_PRIORITY, TouchOption.FLAG_TOP_PRIORITY, TouchOption.FLAG_MAX_PRIORITY, "A.ENTER A.ON A.DOWN")]
    public void TheFirstAreaTakesTheTouch(int flagA, int deniedA, int flagB, string expected)
    {
        var screen = new TouchScreen(new TestSurface())
        {
            Areas = surface =>
            {
                surface.Add('A', 0, 0, 100, 100, TouchOption.Create(flagA).DenyFlag(deniedA));
                surface.Add('B', 0, 0, 100, 100, TouchOption.Create(flagB));
            },
        };
        Assert.Equal(expected, screen.Update("d20:20"));
    }

    [Fact]
    public void ALaterSurfaceLiesAboveAnEarlierOne()
    {
        var screen = new TouchScreen(new TestSurface(), new TestPad(0, 0, 100, 100))
        {
            Areas = surface => surface.Add(surface is TestPad ? 'P' : 'A', 0, 0, 100, 100),
        };
        Assert.Equal("P.ENTER P.ON P.DOWN", screen.Update("d20:20"));
    }

    public static TheoryData<string, Func<TouchOption>, string, string> Drags => new()
    {
        { "steps", () => TouchOption.Drag(20, 0), "m145:200 | m165:200 | m150:200",
            "GRID_DRAG(2,0) | GRID_DRAG(1,0) | DRAG(50,0)" },
        // A list of 10 rows shows 4 of them from row 1 on: one row back, five forward.
        { "steps of a list", () => TouchOption.Drag(0, 20).Arg([10, 4]), "m100:0 | m100:390 | m100:395",
            "GRID_DRAG(0,-1) | GRID_DRAG(0,6) | DRAG(0,195)" },
        { "cells", () => TouchOption.Drag(0, 0, 100, 50, 5, 2), "m45:30 | m130:0 | m0:49",
            "CELL_DRAG(2,1) | CELL_DRAG(4,0) | CELL_DRAG(0,1)" },
        { "cells with a gap", () => GapAfterTwo(), "m20:5 | m30:5 | m60:5 | m95:5",
            "CELL_DRAG(2,0) | CELL_DRAG(2,0) | CELL_DRAG(4,0) | CELL_DRAG(7,0)" },
    };

    static TouchOption GapAfterTwo()
    {
        var option = TouchOption.Create();
        option.dragCell = [0, 0, 100, 10, 10, 1, 2, 3];
        return option;
    }

    [Theory]
    [MemberData(nameof(Drags))]
    public void Drag(string what, Func<TouchOption> option, string updates, string expected)
    {
        var form = new ListForm { [ScrollKind] = 1 };
        FormManagerBase.instance_ = new();
        FormManagerBase.instance_.Push(form);
        var screen = new TouchScreen(new TestSurface())
        {
            Areas = surface => surface.Add('A', 0, 0, 400, 400, option(), ScrollKind),
            Receiver = e => form[ScrollKind] += e.type == TouchEvent.TYPE_GRID_DRAG ? e.dy : 0,
        };
        screen.Update("d100:200");
        var told = updates.Split('|').Select(pointer => screen.Update(pointer));
        Assert.Equal($"{what}: {expected}", $"{what}: {string.Join(" | ", told.Select(text => text.Replace("A.", "").Replace(" ON", "")))}");
    }

    const int ScrollKind = 0x40000, SelectKind = 0x20000;

    /// <summary>Keeps touch values by kind.</summary>
    sealed class ListForm : FormBase
    {
        readonly Dictionary<int, int> values = [];

        public int this[int kind]
        {
            get => values.GetValueOrDefault(kind);
            set => values[kind] = value;
        }

        public override int GetTouchValue(int type, int index) => this[type];
        public override void SetTouchValue(int type, int value) => this[type] = value;
    }

    [Fact]
    public void ATapBesideTheScrollBarMovesTheListAndItsSelection()
    {
        var form = new ListForm { [SelectKind] = 3 };
        FormManagerBase.instance_ = new();
        FormManagerBase.instance_.Push(form);
        var surface = new TestSurface();
        surface.SetScrollComponent('S', ['V']);
        var screen = new TouchScreen(surface)
        {
            Areas = surface =>
            {
                surface.Add('V', 80, 0, 10, 30, TouchOption.Create([30, 10, SelectKind]), ScrollKind);
                surface.Add('S', 0, 0, 5, 100);
            },
        };
        screen.Update("d82:75");
        Assert.Equal((17, 17), (form[ScrollKind], form[SelectKind]));
        Assert.Equal("V.ENTER V.ON V.DOWN", screen.Update());
        Assert.True(surface.CheckFirstTouch('V'));
    }

    [Fact]
    public void TwoPointersPinchWhatLiesUnderBoth()
    {
        var screen = new TouchScreen(new TestSurface(0, 0, 400, 400, 200)) { Areas = surface => surface.Add('A', 0, 0, 200, 200) };
        Assert.Equal("A.PINCH_START A.PINCH(15)", screen.Update("d0:0 D0:0:100:0 m0:0:130:0").Replace(" A.ON", ""));
        Assert.Equal("A.PINCH(-15) A.LEAVE A.LOST", screen.Update("m0:0:100:0").Replace(" A.ON", ""));
        screen.Update("U0:0:100:0");
        Assert.Equal("", screen.Update());
    }

    [Fact]
    public void OnlyATouchThatBeganOnTheSameKindReachesAnAreaThatAsksForIt()
    {
        var screen = new TouchScreen(new TestSurface())
        {
            Areas = surface =>
            {
                surface.Add('A', 0, 0, 50, 50);
                surface.Add('B', 100, 0, 50, 50, TouchOption.Create(TouchOption.FLAG_SAME_ID), 1);
                surface.Add('B', 200, 0, 50, 50, TouchOption.Create(TouchOption.FLAG_SAME_ID), 2);
            },
        };
        program.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft);
        program.Frames(1);
        screen.Update("d20:20");
        screen.Update();
        Assert.Equal("A.LEAVE A.LOST", screen.Update("m120:20"));
        screen.Update("u120:20");
        screen.Update("d120:20");
        Assert.Equal("B.ENTER B.ON B.LEAVE B.LOST", screen.Update("m220:20"));
    }

    [Fact]
    public void ATouchEndsWhenItsAreaIsGone()
    {
        var screen = TwoAreas();
        screen.Update("d60:120");
        screen.Areas = _ => { };
        screen.Picture();
        Assert.Equal("A.CANCEL A.CANCEL", screen.Update());
        Assert.Equal("", screen.Update("u60:120"));
    }

    [Fact]
    public void ClearingEndsTouchesAndSkipsInputButNotOnAPad()
    {
        TestSurface view = new(), pad = new TestPad(0, 200, 400, 200);
        var screen = new TouchScreen(view, pad) { Areas = surface => surface.Add(surface is TestPad ? 'P' : 'A', 0, 0, 100, 100) };
        screen.Update("d20:20");
        view.ClearTouchEvent();
        Assert.Equal("A.LEAVE A.LOST", screen.Update());
        Assert.Equal("", screen.Update("d20:20 m30:20"));
        Assert.Equal("P.ENTER P.ON P.DOWN", screen.Update("u30:20 d20:220"));
        pad.ClearTouchEvent();
        Assert.Equal("P.ON", screen.Update());
    }

    [Fact]
    public void AReceiverMayEndAllTouches()
    {
        var screen = TwoAreas();
        screen.Receiver = e => e.component.surface_.ClearTouchEvent();
        Assert.Equal("A.ENTER A.ON A.DOWN", screen.Update("d60:120"));
        screen.Receiver = null;
        Assert.Equal("A.LEAVE A.LOST", screen.Update());
    }

    [Fact]
    public void WhatArrivesWhileAnUpdateIsJudgedBelongsToTheNext()
    {
        var screen = TwoAreas();
        screen.Receiver = e =>
        {
            screen.Receiver = null;
            screen.Send(new MotionEvent(MotionEvent.ACTION_UP, [0], [60, 120], null, isMousePointer: true));
        };
        Assert.Equal("A.ENTER A.ON A.DOWN", screen.Update("d60:120"));
        Assert.Equal("A.CLICK A.UP A.LEAVE A.LOST", screen.Update());
    }

    [Fact]
    public void AnErrorInAReceiverDoesntRepeatTheClick()
    {
        TestSurface view = new(), other = new(0, 200);
        var screen = new TouchScreen(view, other) { Areas = surface => surface.Add(surface == view ? 'A' : 'B', 0, 0, 100, 100) };
        screen.Update("d20:20");
        screen.Receiver = e =>
        {
            if (e.type == TouchEvent.TYPE_CLICK) throw new InvalidOperationException("broken screen");
        };
        Assert.Throws<InvalidOperationException>(() => screen.Update("u20:20"));
        Assert.Equal("", screen.Update());
        Assert.Equal("B.ENTER B.ON B.DOWN", screen.Update("d20:220"));
    }

    [Fact]
    public void CallbackThenHookThenSurface()
    {
        FormBase below = new(), top = new(), ending = new() { formProcMode_ = FormManagerBase.MODE_FINISH };
        FormManagerBase.instance_ = new();
        FormManagerBase.instance_.Push(below);
        FormManagerBase.instance_.Push(top);
        var log = new List<string>();
        SurfaceBase.OnTouchEventDelegate Hook(string name, bool passOn) => e =>
        {
            log.Add($"{name} {e.component.value}");
            return passOn || e.component.value != 2;
        };
        var surface = new TestSurface();
        surface.RegistTouchEventHook(below, Hook("below", true));
        surface.RegistTouchEventHook(top, Hook("old", true));
        surface.RegistTouchEventHook(top, Hook("top", false));
        surface.RegistTouchEventHook(ending, Hook("ending", false));
        var screen = new TouchScreen(surface)
        {
            Areas = surface =>
            {
                surface.Add('A', 0, 0, 50, 50, TouchOption.Create().OnTouchEvent(e => log.Add("own 1")), 1);
                surface.Add('A', 100, 0, 50, 50, null, 2);
                surface.Add('A', 200, 0, 50, 50, null, 3);
                surface.Add('A', 300, 0, 50, 50, TouchOption.Create(TouchOption.FLAG_CANCEL_TOUCH), 4);
            },
        };
        screen.Receiver = e => log.Add($"surface {e.component.value}");
        for (int x = 20; x < 400; x += 100) screen.Update($"d{x}:20 u{x}:20");
        Assert.Equal(["own 1", "top 2", "top 3", "surface 3"], log.Distinct());
    }

    /// <summary>A full store: 300 areas in every picture, the pointer moving over them.</summary>
    [Fact]
    public void ManyAreasCostLittleAndAllocateNothing()
    {
        const int Areas = 300, Cycles = 200;
        var surface = new SilentSurface();
        var screen = new TouchScreen(surface)
        {
            Areas = surface =>
            {
                for (int i = 0; i < Areas; i++)
                    surface.Add('A', i % 20 * 20, i / 20 * 20, 30, 30, TouchOption.Create(i % 7 == 0 ? TouchOption.FLAG_THROUGH : 0).Keys(1), i);
            },
        };
        var move = new MotionEvent(MotionEvent.ACTION_DOWN, [0], [0, 0], null, isMousePointer: true);
        void Run()
        {
            for (int i = 0; i < Cycles; i++)
            {
                move.action = i % 50 == 0 ? MotionEvent.ACTION_DOWN : i % 50 == 49 ? MotionEvent.ACTION_UP : MotionEvent.ACTION_MOVE;
                (move.pointerPos[0], move.pointerPos[1]) = (i * 7 % 400, i * 3 % 300);
                screen.Picture();
                screen.Send(move);
                screen.DoEvents();
            }
        }

        for (int i = 0; i < 20; i++) Run();    // pools fill, code is compiled
        long before = GC.GetAllocatedBytesForCurrentThread();
        double each = double.MaxValue;
        for (int i = 0; i < 10; i++)    // the best of several: other programs use the processor, too
        {
            long started = Stopwatch.GetTimestamp();
            Run();
            each = Math.Min(each, Stopwatch.GetElapsedTime(started).TotalMilliseconds / Cycles);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(each < 0.5, $"{each} ms for {Areas} areas");
        Assert.True(surface.Events > Cycles);
    }

    sealed class SilentSurface : TestSurface
    {
        public int Events { get; private set; }

        public override void OnTouchEvent(TouchEvent e) => Events++;
    }
}
