namespace Brenquist.Framework.Tests.render;

public sealed class OffscreenTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly List<string> painted = [];
    int width = 40;

    public void Dispose()
    {
        Offscreen.DisposeAll();
        program.Dispose();
    }

    void Layout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
        (width, height, format, filter) = (this.width, 20, Image.Format.ARGB32, Image.Filter.Point);

    /// <summary>Its painter skips frames in which nothing is missing.</summary>
    [Fact]
    public void APainterIsToldWhenItsPictureIsEmpty()
    {
        MeshRecord? record = null;
        var target = Offscreen.CreateOffscreen((_, target) =>
        {
            painted.Add(target.IsEmpty ? "all" : "-");
            return target.IsEmpty;
        }, (g, _) =>
        {
            painted.Add("kept");
            g.BeginMeshRecord();
            g.FillRect(0, 0, 5, 5);
            record = g.EndMeshRecord();
            return true;
        }, Layout, 0, 1);
        Assert.Equal((64, 32), (target.Width, target.Height));
        Expect("kept all -", () => program.Frames(2));
        Expect("all -", () =>
        {
            target.Clear(Graphics.RED);
            program.Frames(2);
        });
        Expect("one all", () =>
        {
            target.RenderMultiStatics(3, (_, _, id) =>
            {
                painted.Add(id == 3 ? "one" : "?");
                return true;
            });
            program.Frames(1);
        });
        Expect("all", () =>
        {
            width = 70;
            program.Frames(1);
        });
        Expect("-", () =>
        {
            Assert.True(record!.Delete());
            program.Frames(1);
        });
        Expect("kept all", () =>
        {
            var old = record!;
            target.RenderStatics();
            Assert.False(old.Delete());
            program.Frames(1);
        });
    }

    [Fact]
    public void WhatIsKeptGetsTheDensityOfTheRest()
    {
        Offscreen.CreateOffscreen(null, (_, _) =>
        {
            painted.Add("kept");
            return true;
        }, Layout, 0, 3);
        Expect("kept", () => program.Frames(2));
        Expect("kept", () =>
        {
            width = 2000;
            program.Frames(2);
        });
    }

    [Fact]
    public void EachLayerHasARecordOfItsOwn()
    {
        MeshRecord? outer = null, inner = null;
        var target = Offscreen.CreateOffscreen(null, (g, _) =>
        {
            g.BeginMeshRecord();
            g.DrawString("outer", 1, 2);
            g.SetCurrentMeshManager(1);
            g.BeginMeshRecord();
            g.DrawString("inner", 3, 4);
            inner = g.EndMeshRecord();
            g.SetCurrentMeshManager(0);
            g.DrawString("outer", 5, 6);
            outer = g.EndMeshRecord();
            return true;
        }, Layout, 0, 1);
        target.RenderStatics();
        Assert.True(outer!.Delete());
        Assert.Equal("inner 3,4", Texts(target));
        Assert.True(inner!.Delete());
        Assert.Equal("", Texts(target));
    }

    /// <summary>Pictures in layers and in the painter's last drawing count as used as long as these are kept; when one is gone all the same, they are painted anew.</summary>
    [Fact]
    public void WhatIsKeptKeepsItsPictures()
    {
        Image picture = Image.CreateImage(4, 4), own = Image.CreateImage(4, 4);
        picture.SetExpiration(true, 2);
        own.SetExpiration(true, 2);
        Offscreen.CreateOffscreen((g, target) =>
        {
            if (!target.IsEmpty) return false;
            painted.Add("own");
            g.DrawImage(own, 0, 0);
            return true;
        }, (g, _) =>
        {
            painted.Add("kept");
            g.DrawImage(picture, 0, 0);
            return true;
        }, Layout, 0, 1);
        program.Drawing = () =>
        {
            Config.checkCount_++;
            Image.UnuseExpirationImages();
        };
        Expect("kept own", () => program.Frames(9));
        Assert.False(picture.IsDisposed);
        Assert.False(own.IsDisposed);
        Expect("kept own", () =>
        {
            picture.Dispose();
            picture = Image.CreateImage(4, 4);
            program.Frames(2);
        });
        Expect("own", () =>
        {
            own.Dispose();
            own = Image.CreateImage(4, 4);
            program.Frames(3);
        });
    }

    void Expect(string painted, Action action)
    {
        this.painted.Clear();
        action();
        Assert.Equal(painted, string.Join(' ', this.painted));
    }

    /// <summary>Texts of layers are shown with the picture's own, moved with their layer, and go with their piece.</summary>
    [Fact]
    public void LayersHaveTexts()
    {
        MeshRecord? record = null;
        var target = Offscreen.CreateOffscreen((g, _) =>
        {
            g.DrawString("own", 1, 2);
            return true;
        }, (g, _) =>
        {
            g.DrawString("kept", 3, 4);
            g.BeginMeshRecord();
            g.DrawString("piece", 5, 6);
            record = g.EndMeshRecord();
            return true;
        }, Layout, 0, 2);
        target.SetStaticsTransform(10, 20, 0, 1, 1);
        Assert.Equal("own 1,2 kept 13,24 piece 15,26", Texts(target));
        Assert.Equal("own 1,2 kept 13,24 piece 15,26", Texts(target));
        record!.Delete();
        Assert.Equal("own 1,2 kept 13,24", Texts(target));
        target.Blur = true;
        Assert.Equal("", Texts(target));
    }

    string Texts(Offscreen target)
    {
        program.Frames(1);
        var list = new DrawList();
        new Graphics(list, 200, 200).DrawImage(target.Image, 0, 0);
        return string.Join(' ', list.Describe().Where(drawn => drawn.Text != null).Select(drawn => $"{drawn.Text} {drawn.X},{drawn.Y}"));
    }

    [Fact]
    public void ABrokenPainterHarmsOnlyItsPicture()
    {
        using var picture = Image.CreateImage(8, 8);
        Offscreen.CreateOffscreen(Fail, null, Layout, 0, 1);
        Offscreen.CreateOffscreen((_, _) =>
        {
            painted.Add("other");
            return true;
        }, null, Layout, 1, 1);
        Expect("other", () => program.Frames(1));
        Offscreen.Render(picture, Fail);
        Assert.False(Offscreen.IsRendering());

        static bool Fail(Graphics g, Offscreen target) => throw new InvalidOperationException("broken painter");
    }

    /// <summary>Painting a picture amid the screen's leaves the screen's state alone.</summary>
    [Fact]
    public void APicturePaintedAmidTheScreenDisturbsNothing()
    {
        using var picture = Image.CreateImage(8, 8);
        var screen = new Graphics(new DrawList(), 100, 100);
        bool layout = !Graphics.IsAutoTextLayout(), after = !layout;
        program.Drawing = () =>
        {
            Graphics.PushAutoTextLayout(layout);
            Offscreen.Render(picture, (g, target) => g != screen && target.Width == 8 && Offscreen.IsRendering());
            after = Graphics.PopAutoTextLayout();
        };
        program.Frames(1);
        Assert.Same(screen, Graphics.GetCurrent());
        Assert.Equal(layout, after);
        Assert.False(Offscreen.IsRendering());
    }
}
