using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>What screens with good news are made of: a stage, somebody who jumps, a burst, tickets and large letters.</summary>
static class GoodNews
{
    public const int Burst = 40, JumpWidth = 40, JumpHeight = 46, DigitWidth = 9, DigitHeight = 12;

    /// <summary>Rays that fly apart.</summary>
    public static void Bursts(Canvas canvas)
    {
        const int rays = 10;
        (int From, int To)[] lengths = [(2, 7), (5, 13), (10, 18), (15, 19)];
        for (int frame = 0; frame < lengths.Length; frame++)
        {
            double middle = Burst * frame + Burst / 2;
            if (frame == 0) canvas.Ellipse((int)middle - 5, Burst / 2 - 5, 10, 10, Gold1);
            for (int ray = 0; ray < rays; ray++)
            {
                var (sin, cos) = Math.SinCos(ray * 2 * Math.PI / rays);
                for (int r = lengths[frame].From; r <= lengths[frame].To; r++)
                {
                    Colour colour = r > lengths[frame].To - 3 ? Gold2 : ray % 2 == 0 ? White : Gold1;
                    int size = frame == 3 ? 1 : 2;
                    canvas.Fill((int)Math.Round(middle + cos * r) - 1, (int)Math.Round(Burst / 2 + sin * r) - 1, size, size, colour);
                }
            }
        }
    }

    /// <summary>A dark wall, on which a sum can be read, and a spot of light on the platform.</summary>
    public static void Stage(Canvas canvas)
    {
        const int floor = 62, platform = 68, curtain = 11;
        int width = canvas.Width, middle = width / 2;
        canvas.Fill(Night);
        for (int y = 0; y < floor; y++) canvas.Row(middle - 12 - y / 4, middle + 11 + y / 4, y, Navy);
        canvas.Ellipse(middle - 22, 32, 44, 44, Sky3);
        canvas.Ellipse(middle - 18, 36, 36, 40, Sky2);
        for (int i = 0; i < 14; i++) canvas.Fill(curtain + 4 + i * 23 % (width - 2 * curtain - 8), 30 + i * 13 % 30, 2, 1, (i % 4) switch { 0 => Gold2, 1 => Pink2, 2 => Mint1, _ => White });
        for (int i = 0; i < curtain; i++)
        {
            Colour fold = (i % 4) switch { 0 => Red4, 1 => Red3, _ => Red2 };
            canvas.Column(i, 0, floor - i, fold);
            canvas.Column(width - 1 - i, 0, floor - i, fold);
            canvas[i, floor - i] = canvas[width - 1 - i, floor - i] = Gold2;
        }
        canvas.Fill(0, floor, width, canvas.Height - floor, Wood2);
        canvas.Row(0, width - 1, floor, Wood4);
        canvas.Row(0, width - 1, floor + 1, Wood1);
        canvas.Thing(middle - 24, platform, 48, canvas.Height - platform - 2, stage =>
        {
            stage.Fill(Red3);
            stage.Fill(0, 0, 48, 3, Red2);
            stage.Row(0, 47, 0, Red1);
            stage.Row(0, 47, 3, Gold2);
            stage.Row(0, 47, stage.Height - 1, Red4);
        });
    }

    /// <summary>Stands, swings his arms, flies.</summary>
    public static void Jump(Canvas canvas, Look look)
    {
        Pose[] poses = [Pose.Stand, Pose.Reach, Pose.Hop];
        for (int i = 0; i < poses.Length; i++) PutLarge(canvas, new Person(look).Side(poses[i]), i * JumpWidth, JumpWidth);
    }

    /// <summary>Twice as large, with the feet on the lowest row and in the middle of the cell.</summary>
    public static void PutLarge(Canvas canvas, Canvas person, int x, int width)
    {
        Canvas large = person.Rounded();
        int margin = Math.Max(0, (large.Width - width) / 2), above = Math.Max(0, large.Height - canvas.Height);
        canvas.Put(large.Cut(margin, above, large.Width - 2 * margin, large.Height - above), x + Math.Max(0, (width - large.Width) / 2), canvas.Height - large.Height + above);
    }

    public static void Ticket(Canvas canvas)
    {
        canvas.Thing(1, 4, 14, 9, ticket =>
        {
            ticket.Fill(Gold2);
            ticket.Row(0, 13, 0, Gold1);
            ticket.Row(0, 13, 8, Gold3);
            ticket.Dots(None, (0, 4), (13, 4));
            for (int y = 1; y < 8; y += 2) ticket[10, y] = Gold4;
            ticket.Spans(2, 2, Red2, "3 2-4 0-6 1-5 1,5");
        }, shadow: false);
    }

    public static void Get(Canvas canvas)
    {
        for (int i = 0; i < 3; i++) canvas.Put(Tall("GET"[i..(i + 1)]), i * DigitWidth + 1, 0);
    }

    /// <summary>A bold letter with a rim, stretched upwards.</summary>
    public static Canvas Tall(string letter)
    {
        var cell = new Canvas(DigitWidth, DigitHeight);
        (int width, int rows) = Lettering.Measure(letter);
        var shape = new Canvas(width, rows);
        shape.Write(letter, 0, 0, White);
        int height = DigitHeight - 2, left = (DigitWidth - 1 - width) / 2;
        for (int y = 0; y < height; y++)
        {
            Colour colour = y < 3 ? White : y < 7 ? Gold1 : Gold2;
            for (int x = 0; x < width; x++)
                if (shape[x, y * rows / height] != None) cell.Row(left + x, left + x + 1, 1 + y, colour);
        }
        return cell.Outlined(colour: Red4);
    }
}
