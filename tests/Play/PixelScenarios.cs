/*
 * Draws small scenes and compares the pixels that come back with colours worked out beforehand.
 * The first group plays lists through a Canvas into a texture of 64 by 64, all within one Do. The
 * later parts need frames to pass, so they run from the scenario: giving a picture back, comparing
 * the window with its capture, and counting the memory of steady frames. These set the program's
 * Painting, which then draws until another takes its place.
 */
namespace Brenquist.Play;

/// <summary>What only a graphics card can answer: colours, edges, clips and letters, in pictures and in the window.</summary>
static class PixelScenarios
{
    const string Title = "Brenquist pixel test";
    const int Side = 64;

    /// <summary>In a lower window all letters would be smoothed.</summary>
    const int Width = 640, Height = 640;

    /// <summary>
    /// Nothing is the default value, zero in all four parts, and stands for a place where nothing
    /// was drawn.
    /// </summary>
    static readonly Rgba White = new(255, 255, 255, 255), Red = new(255, 0, 0, 255), Blue = new(0, 0, 255, 255),
        Grey = new(200, 200, 200, 255), Nothing = default;

    public static int Pixels()
    {
        SkyProgram program = null!;
        return Driver.Run(new() { Title = Title, Width = Width, Height = Height, Clock = new StepClock() }, machine => program = new(machine), play =>
        {
            play.Do(() =>
            {
                var canvas = new Canvas(play.Machine, play.Check);
                Blending(canvas);
                Tinting(canvas);
                Edges(canvas);
                Pictures(canvas);
                Letters(canvas);
            });
            FreedPictures(play);
            WindowLikeCapture(play, program);
            SteadyFramesAllocateNothing(play, program);
        });
    }

    /// <summary>A list, and a picture that it is played into.</summary>
    sealed class Canvas(Machine machine, Check check)
    {
        /// <summary>
        /// Belongs to the canvas and is reused by its checks, so a check that needs an empty ground
        /// has to play with clear.
        /// </summary>
        readonly Texture target = Texture.Target(Side, Side);

        public DrawList List { get; } = new();
        public Check Check => check;
        /// <summary>
        /// Shows the state of the last Play, which reads the pixels back. Rows run from the top, so
        /// 3, 2 is entry 2 * 64 + 3 = 131.
        /// </summary>
        public Rgba this[int x, int y] => target.Pixels[y * Side + x];

        /// <summary>
        /// Empties the list afterwards, so the next check starts with nothing queued. With clear
        /// false the new list is drawn over what the target already holds.
        /// </summary>
        public void Play(bool clear = true)
        {
            machine.Play(List, target, clear);
            List.Clear();
            target.ReadBack();
        }

        public void Expect(string what, Rgba color, params (int X, int Y)[] places)
        {
            foreach (var (x, y) in places) Check.Near($"{what} at {x}, {y}", color, this[x, y]);
        }
    }

    static void Blending(Canvas canvas)
    {
        // Colours are not multiplied by their alpha beforehand. Over on grey gives red 100 / 2 +
        // 200 / 2 = 150, and on alpha 64 the alpha becomes 128 + 64 / 2 = 160. Add gives red 100 /
        // 2 + 200 = 250, and Subtract gives 200 - 100 / 2 = 150. Dim uses only the source's alpha,
        // which halves 200 to 100.
        Rgba source = new(100, 50, 0, 128), thin = new(200, 200, 200, 64);
        (BlendState Blend, Rgba Below, Rgba Expected)[] cases =
        [
            (BlendState.Copy, Grey, source),
            (BlendState.Over, Grey, new(150, 125, 100, 255)), (BlendState.Over, thin, new(150, 125, 100, 160)),
            (BlendState.Add, Grey, new(250, 225, 200, 255)), (BlendState.Add, thin, new(250, 225, 200, 128)),
            (BlendState.Dim, Grey, new(100, 100, 100, 255)),
            (BlendState.SubtractOver, Grey, new(150, 175, 200, 0)),
            (BlendState.Subtract, Grey, new(150, 175, 200, 191)),
        ];
        foreach (var (blend, below, expected) in cases)
        {
            // The ground is laid with Copy so that its alpha arrives unchanged, whichever blend
            // the case before has left.
            canvas.List.Blend = BlendState.Copy;
            canvas.List.Fill(0, 0, Side, Side, below);
            canvas.List.Blend = blend;
            canvas.List.Fill(0, 0, 10, 5, source);
            canvas.Play();
            // The quad covers x 0 to 9 and y 0 to 4, so 9, 4 is its last pixel, and 10, 4 and 9, 5
            // are the first ones beside it.
            canvas.Expect($"{blend} on alpha {below.A}", expected, (0, 0), (9, 4));
            canvas.Expect($"beside {blend}", below, (10, 4), (9, 5));
        }
    }

    static void Tinting(Canvas canvas)
    {
        // Half blue over red leaves 127 of the red and adds 128 of blue. Where the texel is half
        // transparent, the blue is halved again to 64, while the red stays 127 and the alpha is
        // the texel's own.
        foreach (var (alpha, expected) in (ReadOnlySpan<(byte, Rgba)>)[(255, new(127, 0, 128, 255)), (128, new(127, 0, 64, 128))])
        {
            using var texel = Picture(1, Red with { A = alpha });
            // Copy puts the tinted colour into the target as it is, so only the tint is measured.
            canvas.List.Blend = BlendState.Copy;
            canvas.List.Picture(texel, 0, 0, Side, Side, White, Blue with { A = 128 });
            canvas.Play();
            canvas.Expect("blue over red", expected, (7, 7));
        }
    }

    static void Edges(Canvas canvas)
    {
        // Lets through x 20 to 24 and y 3 to 9; the places just beyond each side are checked
        // below.
        canvas.List.SetClip(20, 3, 5, 7);
        canvas.List.Fill(0, 0, Side, Side, Red);
        // A clip of no width must let nothing through, not lift the clipping; 42, 42 shows that.
        canvas.List.SetClip(40, 40, 0, 9);
        canvas.List.Fill(0, 0, Side, Side, Red);
        canvas.List.ClearClip();
        // This quad ends at 40.5, where the next one begins. Column 40 is shared between them and
        // has to look like its neighbours, without a gap or a seam.
        canvas.List.Fill(30, 20, 10.5f, 9, White with { A = 128 });
        canvas.List.Fill(40.5f, 20, 10, 9, White with { A = 128 });
        canvas.Play();
        canvas.Expect("inside the clip", Red, (20, 3), (24, 9));
        canvas.Expect("outside the clip", Nothing, (25, 9), (20, 10), (19, 3), (20, 2), (42, 42));
        canvas.Expect("two quads with the same edge", canvas[30, 20], (39, 21), (40, 21), (41, 21), (49, 28));
    }

    static void Pictures(Canvas canvas)
    {
        // Two by two, red and blue above white and grey. Drawn 8 wide, each texel covers a square
        // of 4 by 4.
        using var picture = Picture(2, Red, Blue, White, Grey);
        using var fresh = Texture.Target(8, 8);
        canvas.List.Picture(fresh, 0, 0, 8, 8, White);    // never played into: must not lead the rest astray
        canvas.List.Picture(picture, 0, 0, 8, 8, White);
        // A negative width goes left from 28 and mirrors: blue lands on 20 to 23 and red on 24 to
        // 27.
        canvas.List.Picture(picture, 28, 0, -8, 8, White);
        canvas.Play();
        canvas.Expect("upright", Red, (0, 0), (3, 3));
        canvas.Expect("upright", Blue, (4, 0), (7, 3));
        canvas.Expect("upright", White, (0, 7));
        canvas.Expect("mirrored", Blue, (20, 0), (23, 3));
        canvas.Expect("mirrored", Red, (24, 0), (27, 3));

        picture.Pixels[0] = Grey;
        // Writing to Pixels alone is not enough; Changed announces that the picture has to be
        // taken over anew.
        picture.Changed();
        canvas.List.Picture(picture, 0, 0, 8, 8, White);
        const int quads = 30_000;    // more than one buffer holds
        // The quads go round a block of 16 by 16, so 256 in a row cover it once. The last 256 are
        // blue and must hide the red ones, which shows that neither the end nor the order is lost.
        for (int i = 0; i < quads; i++) canvas.List.Fill(i % 16, 16 + i / 16 % 16, 1, 1, i < quads - 256 ? Red : Blue);
        // Without clearing, the mirrored picture of the play before has to survive at 20, 0.
        canvas.Play(clear: false);
        canvas.Expect("changed", Grey, (0, 0));
        canvas.Expect("kept", Blue, (20, 0));
        canvas.Expect("the last of many", Blue, (0, 16), (15, 31));

        using var texel = Picture(1, Nothing);
        // The drawing calls are the same in each round and only the texel differs, so a result
        // kept from the round before would show up here.
        foreach (var (color, expected) in (ReadOnlySpan<(Rgba, Rgba)>)[(Red, Red), (Blue, Blue), (Blue with { A = 0 }, Nothing)])
        {
            texel.Pixels[0] = color;
            texel.Changed();
            canvas.List.Picture(texel, 0, 0, 8, 8, White);
            canvas.Play();
            canvas.Expect($"the same list with {color} in its picture", expected, (0, 0));
        }
    }

    static void Letters(Canvas canvas)
    {
        var face = Typeface.Find("default")!;
        canvas.Check.Same("width of 百", 24, face.Width("百", 24));
        canvas.Check.Same("width of A", 12, face.Width("A", 24));
        // A space is as wide as a full stop here.
        canvas.Check.Same("width of a b", face.Width("a.b", 24), face.Width("a b", 24));
        // The widest line counts, not the sum. か alone is 24 wide, so the combining mark and the
        // lone surrogate must add nothing.
        canvas.Check.Same("width of the widest line", 24, face.Width("A\nか\u3099\ud800", 24));
        // The first line is 24 + 12 = 36 wide, and two lines of 24 are 48 high, which gives the
        // size expected below.
        const string text = "百j\nか\u3099";
        using (var painted = face.Picture(text, 24, White))
        {
            canvas.List.Text(face, 24, TextStyle.Plain, text, 0, 0, White);
            canvas.Play();
            canvas.Check.Same("size of a text as a picture", (36, 48), (painted.Width, painted.Height));
            // The same text is drawn in two ways, by the list and as a picture, and both have to
            // agree pixel by pixel. What is not fully opaque in the picture counts as empty.
            for (int i = 0; i < painted.Pixels.Length; i++)
                canvas.Expect("a text as a picture", painted.Pixels[i] is { A: 255 } ? White : Nothing, (i % painted.Width, i / painted.Width));
        }
        foreach (int size in (int[])[16, 24, 36])
        {
            // The underscore reaches low and the ring of Å high. At size 24 the text starts at row
            // 12, so its ink has to stay within rows 12 to 35.
            canvas.List.Text(face, size, TextStyle.Plain, "_Å", 10, size / 2, White);
            canvas.Play();
            var rows = Enumerable.Range(0, Side).Where(y => Enumerable.Range(0, Side).Any(x => canvas[x, y].A != 0)).ToArray();
            canvas.Check.True($"letters of size {size} in rows {rows[0]} to {rows[^1]}", rows[0] >= size / 2 && rows[^1] < size / 2 + size);
        }
        foreach (char letter in "ばびぶべぼバビブベボ")
        {
            using var voiced = face.Picture(letter.ToString(), 24, White);
            // Cuts the last 6 of the 24 columns out of each row, with # for ink, which is where
            // the voicing mark sits.
            var corner = Enumerable.Range(0, 24).Select(y => string.Concat(Enumerable.Range(18, 6).Select(x => voiced.Pixels[y * 24 + x].A == 0 ? ' ' : '#')));
            // In the topmost row with ink two strokes make two runs, while the top of a ring would
            // make one.
            canvas.Check.Same($"{letter} begins with two strokes, not with a ring", 2, corner.First(row => row.Contains('#')).Split(' ', StringSplitOptions.RemoveEmptyEntries).Length);
        }
        canvas.List.SetClip(20, 0, 4, Side);
        canvas.List.Text(face, 24, TextStyle.Plain, "百", 10, 10, White);
        canvas.Play();
        // The clip starts at 20 and is 4 wide, so ink may appear in just these columns although
        // the letter goes from 10 to 33.
        var columns = Enumerable.Range(0, Side).Where(x => Enumerable.Range(0, Side).Any(y => canvas[x, y].A != 0));
        canvas.Check.Same("columns of a text that is cut", "20 21 22 23", string.Join(" ", columns));
    }

    /// <summary>A picture that was given back still shows where this frame has it, and no longer afterwards.</summary>
    static void FreedPictures(Driver play)
    {
        Canvas canvas = null!;
        var picture = Picture(1, Red);
        // Reads the variable picture at the time of the call, so the same drawing can be tried
        // before and after Dispose.
        void Draw(Rgba expected)
        {
            canvas.List.Picture(picture, 0, 0, 8, 8, White);
            canvas.Play();
            canvas.Expect("a picture given back", expected, (0, 0));
        }
        // All of this happens within one Do, so no frame passes between Dispose and the second
        // drawing, which still has to show red.
        play.Do(() =>
        {
            canvas = new(play.Machine, play.Check);
            Draw(Red);
            picture.Dispose();
            Draw(Red);
        });
        play.Frames(2);    // the last screen may still show it
        play.Do(() => Draw(Nothing));
    }

    /// <summary>The window upside up, clips and all: every pixel as in the picture that is taken of it.</summary>
    static void WindowLikeCapture(Driver play, SkyProgram program)
    {
        using var picture = Picture(2, Red, Blue, White, Grey);
        // Mixes clips, large and styled text, a subtracting blend and a mirrored picture, because
        // a window that is turned or shifted would show in any of them.
        program.Painting = screen =>
        {
            screen.Fill(0, 0, 10, 5, White);
            screen.SetClip(20, 3, 5, 7);
            screen.Fill(0, 0, Width, Height, Red);
            screen.SetClip(100, 50, 200, 60);
            screen.Text(Typeface.Find("default")!, 48, TextStyle.Plain, "百貨店\nBrenquist", 90, 40, White);
            screen.ClearClip();
            screen.Text(Typeface.Find("default")!, 20, TextStyle.Bold | TextStyle.Italic, "か\u3099 = が, e\u0301 = é, 🏬", 100, 150, White);
            screen.Blend = BlendState.SubtractOver;
            screen.Picture(picture, 400, 100, -80, 60, White with { A = 100 });
        };
        play.Frames(2);
        play.Picture("pixels");
        // Looking at the real window needs this tool on Linux. Elsewhere the part ends with the
        // picture, and CoarsePicture is left out too, since it needs the window's number.
        if (!OperatingSystem.IsLinux() || !Tools.Has("xdotool")) return;
        string window = WindowScenarios.Hand("search", "--name", Title);
        // The capture and the look at the window share one Do, so that no other frame comes
        // between them.
        play.Do(() =>
        {
            using var capture = play.Machine.Capture();
            var seen = Screen.Look(window, capture.Width, capture.Height);
            // Stops once five failures are counted; a wrong window could otherwise report up to
            // 640 * 640 = 409,600 pixels.
            for (int i = 0; i < seen.Length && play.Check.Failures < 5; i++)
                play.Check.Near($"window at {i % capture.Width}, {i / capture.Width}", capture.Pixels[i], seen[i]);
        });
        CoarsePicture(play, program, window);
    }

    /// <summary>A quarter of the pixels fills the same window.</summary>
    static void CoarsePicture(Driver play, SkyProgram program, string window)
    {
        program.Painting = screen =>
        {
            screen.Fill(0, 0, 160, 90, Red);
            screen.Fill(160, 90, 160, 90, Blue);
        };
        // Half of each side gives a picture of 320 by 320, shown in a window that stays 640 by
        // 640.
        play.Do(() => play.Machine.PictureShare = 0.5f);
        play.Frames(3);
        play.Do(() =>
        {
            play.Check.Same("size of the picture", (Width / 2, Height / 2), (play.Machine.Width, play.Machine.Height));
            var seen = Screen.Look(window, Width, Height);
            // Each pixel is doubled, so red from 0 to 159 fills 0 to 319 in the window and blue
            // starts at 320. The corners on both sides of the border would show an offset of one
            // pixel.
            foreach (var (x, y, color) in (ReadOnlySpan<(int, int, Rgba)>)[(0, 0, Red), (319, 179, Red), (320, 180, Blue), (639, 359, Blue)])
                play.Check.Near($"coarse window at {x}, {y}", color, seen[y * Width + x]);
            // Back to the full size, for the program goes on running with this setting.
            play.Machine.PictureShare = 1;
        });
        play.Frames(2);
    }

    static void SteadyFramesAllocateNothing(Driver play, SkyProgram program)
    {
        using var picture = Picture(2, Red, Blue, White, Grey);
        var face = Typeface.Find("default")!;
        // Each frame draws 1,000 quads with a picture, 1,000 without one and 200 texts, so an
        // allocation in any of these ways of drawing would be repeated many times.
        program.Painting = screen =>
        {
            for (int i = 0; i < 2000; i++) screen.Picture(i < 1000 ? picture : null, i % 50 * 12, i / 50 * 8, 10, 6, White);
            for (int i = 0; i < 200; i++) screen.Text(face, 12, TextStyle.Plain, "百貨店 Store", i % 8 * 80, i / 8 * 14, Red);
        };
        // These frames let buffers and letters reach their final size before counting starts.
        play.Frames(20);
        // The count belongs to the thread that asks, so it is read through the Driver, on the side
        // that draws the frames.
        long before = play.Read(GC.GetAllocatedBytesForCurrentThread);
        play.Frames(1000);
        long after = play.Read(GC.GetAllocatedBytesForCurrentThread);
        // What is left are the scenario's own two questions.
        play.Check.True($"{after - before} bytes allocated in 1,000 frames", after - before < 1000);
    }

    /// <summary>
    /// The height follows from the number of pixels, given row by row from the top: four at width 2
    /// make two rows. The number has to be a multiple of the width, or the copy does not fit and
    /// throws.
    /// </summary>
    static Texture Picture(int width, params ReadOnlySpan<Rgba> pixels)
    {
        var picture = new Texture(width, pixels.Length / width);
        pixels.CopyTo(picture.Pixels);
        return picture;
    }
}
