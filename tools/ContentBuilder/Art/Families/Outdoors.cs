using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Skies, ground and weather round the store.</summary>
sealed class Outdoors : Family
{
    const string Set = "common";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 9, "ground", 32, 560, canvas => Ground(canvas, paved: false)),
        Paint(Set, 26, "sky", 480, 720, ClearSky),
        Paint(Set, 46, "ground-paved", 32, 560, canvas => Ground(canvas, paved: true)),
        Paint(Set, 81, "sky-grey", 480, 720, canvas => Sky(canvas, GreyDay)),
        Paint(Set, 82, "weather", 64, 192, Weather),
        Paint(Set, 122, "sky-evening", 480, 720, canvas => Sky(canvas, Evening)),
        new(Set, 128, "sunlight", 240, 100, Sunlight),
    ];

    /// <summary>One sky in other colours: it fades from one into the other, so houses and clouds stay where they are.</summary>
    static readonly Dictionary<Colour, Colour> GreyDay = new()
    {
        [Sky2] = Slate2, [Sky1] = Slate1, [Sky0] = Sky0, [Cream1] = White, [Sky3] = Slate3, [Navy] = Slate4,
        [Mint1] = White, [Teal2] = Slate1, [Teal3] = Slate2,
        [Leaf4] = Night, [Leaf3] = Leaf4, [Leaf2] = Leaf3, [Leaf1] = Leaf3,
    };

    static readonly Dictionary<Colour, Colour> Evening = new()
    {
        [Sky2] = Lav2, [Sky1] = Lav1, [Sky0] = Pink1, [Cream1] = Gold1, [Sky3] = Lav3, [Navy] = Night,
        [White] = Cream1, [Mint1] = Pink1, [Teal2] = Pink1, [Teal3] = Pink2,
        [Leaf4] = Night, [Leaf3] = Leaf4, [Leaf2] = Teal3, [Leaf1] = Teal2,
    };

    static void Sky(Canvas canvas, Dictionary<Colour, Colour> mood)
    {
        ClearSky(canvas);
        canvas.Replace(mood);
    }

    static void ClearSky(Canvas canvas)
    {
        int ground = canvas.Height;
        canvas.Fill(Sky2);
        canvas.SkyBand(ground - 170, Sky1);
        canvas.SkyBand(ground - 100, Sky0);
        canvas.SkyBand(ground - 56, Cream1);
        (int X, int Up, int Width, int Seed)[] clouds =
        [
            (330, 108, 76, 3), (20, 126, 50, 8), (200, 168, 88, 5), (424, 196, 60, 12), (80, 236, 96, 2), (300, 282, 70, 9),
            (10, 330, 56, 4), (180, 372, 90, 7), (400, 410, 80, 1), (60, 470, 64, 6), (270, 520, 76, 10), (430, 580, 50, 11), (120, 620, 84, 13),
        ];
        foreach ((int x, int up, int width, int seed) in clouds) canvas.Cloud(x, ground - up, width, seed);
        canvas.Town(ground, 21, 34, 74, new Ramp(Sky0, Sky1, Sky2, Sky3), Sky0);
        canvas.Town(ground, 6, 16, 44, new Ramp(Sky1, Sky2, Sky3, Navy), Sky1);
        canvas.Trees(ground, 3, Leaf4, Ramp.Leaf);
    }

    /// <summary>A street of 16 rows, below it turf and earth, or the foundations of the store.</summary>
    static void Ground(Canvas canvas, bool paved)
    {
        BuildingWalls.Strip(canvas, onGround: true);
        int right = canvas.Width - 1, depth = canvas.Height;
        canvas.Fill(0, 16, canvas.Width, depth - 16, Wood4);
        if (paved)
        {
            canvas.Fill(0, 16, canvas.Width, 6, Slate3);
            canvas.Row(0, right, 16, Slate2);
            canvas.Row(0, right, 21, Slate4);
            canvas.Row(0, right, 22, Ink);
            for (int x = 3; x < canvas.Width; x += 8) canvas.Fill(x, 18, 3, 1, Slate2);
        }
        else
        {
            canvas.Fill(0, 16, canvas.Width, 5, Leaf4);
            canvas.Row(0, right, 16, Leaf3);
            int[] tufts = [2, 3, 4, 4, 3, 2, 1, 1, 2, 3, 3, 2, 1, 2, 3, 4, 3, 2, 1, 1, 2, 2, 3, 4, 4, 3, 2, 1, 1, 2, 3, 2];
            for (int x = 0; x < canvas.Width; x++) canvas.Column(x, 21, 20 + tufts[x], Leaf4);
        }
        // Layers that run on from picture to picture. A stone would return every 32 pixels.
        for (int y = 44, layer = 0; y < depth - 4; y += 26 + layer % 3 * 7, layer++)
        {
            for (int x = 0; x < canvas.Width; x++)
            {
                int top = y + (int)Math.Round(1.6 * Math.Sin((x + 11 * layer) * Math.PI / 16));
                canvas.Column(x, top, top + layer % 2, Wood3);
            }
        }
    }

    /// <summary>Six bands of 32 rows, two frames each of rain, snow and confetti; the upper rows are the fullest.</summary>
    static void Weather(Canvas canvas)
    {
        int[] depths = [1, 11, 5, 20, 8, 2, 15, 4, 27, 9, 0, 17, 6, 12, 3, 23];
        for (int band = 0; band < 6; band++)
        {
            for (int i = 0; i < depths.Length; i++)
            {
                int x = (i * 4 + depths[(i + band) % 16] % 3) % 64, y = depths[(i + band * 5) % 16], top = band * 32;
                switch (band / 2)
                {
                    case 0:
                        int length = y > 18 ? 2 : 5;
                        for (int drop = 0; drop < length && y + drop < 32; drop++) canvas[(x + 64 - drop / 2) % 64, top + y + drop] = drop == 0 ? Sky0 : Sky1;
                        break;
                    case 1:
                        canvas[x, top + y] = White;
                        if (y < 16) canvas.Dots(White, ((x + 1) % 64, top + y), (x, top + y + 1), ((x + 1) % 64, top + y + 1));
                        break;
                    default:
                        Ramp paper = ((Ramp[])[Ramp.Gold, Ramp.Pink, Ramp.Teal, Ramp.Red, Ramp.Leaf])[i % 5];
                        canvas.Dots(paper.Base, (x, top + y), ((x + 1) % 64, top + y));
                        if (i % 2 == 0) canvas.Dots(paper.Light, (x, top + y + 1));
                        break;
                }
            }
        }
    }

    /// <summary>
    /// A glow in the upper left corner and a fan of rays that fade away. Added to the map and stretched to its width,
    /// therefore faint, and black where there is no light; the store itself stays as it is painted.
    /// </summary>
    static Bitmap Sunlight()
    {
        const double Wide = 1.6;    // as much as most windows stretch it
        int[] rings = [34, 62], rays = [7, 17, 29, 41, 53, 66];
        var light = new Bitmap(240, 100);
        for (int y = 0; y < light.Height; y++)
        {
            for (int x = 0; x < light.Width; x++)
            {
                double distance = Math.Sqrt(Wide * Wide * x * x + y * y), angle = Math.Atan2(y, Wide * x) * 180 / Math.PI;
                double steps = rings.Count(ring => distance < ring), reach = 70 + 80 * Math.Cos(angle * Math.PI / 180);
                if (rays.Count(edge => angle > edge) % 2 == 1) steps += Math.Clamp(2 - 2 * distance / reach, 0, 1);
                light[x, y] = new Rgba((byte)(steps * 14), (byte)(steps * 10), (byte)(steps * 4), 255);
            }
        }
        return light;
    }
}
