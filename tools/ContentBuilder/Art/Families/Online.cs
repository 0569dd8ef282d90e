using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The online screens: clerks who bring good news, guests who ask, tickets and what stands round them.</summary>
sealed class Online : Family
{
    const string Friend = "friend";
    const int Burst = 40, ClerkWidth = 28, ClerkHeight = 50, JumpWidth = 40, JumpHeight = 46, DigitWidth = 9, DigitHeight = 12;

    static readonly Look[] Guests =
    [
        new(Skin.Fair, ("twin", Hair.Red), ("tee", Ramp.Leaf), ("skirt", Ramp.Navy)) { Build = Build.Short },
        new(Skin.Tan, ("spiky", Hair.Black), ("shirt", Ramp.Orange), ("pants", Ramp.Coal)),
        new(Skin.Brown, ("wavy", Hair.Brown), ("tee", Ramp.Pink), ("pants", Ramp.Night)) { Build = Build.Short },
    ];

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Friend, 0, "onlookers", 66, 14, Onlookers),
        Paint(Friend, 1, "callers", 34, 46, Callers),
        Paint(Friend, 2, "name-card", 70, 17, NameCard),
        Paint(Friend, 3, "attention", 21, 28, Attention),
        Paint(Friend, 4, "burst", 4 * Burst, Burst, Bursts),
        Paint(Friend, 5, "stage", 84, 78, Stage),
        Paint(Friend, 6, "jump", 3 * JumpWidth, JumpHeight, canvas => Jump(canvas, Staff.Clerks[0] with { Build = Build.Child })),
        Paint(Friend, 7, "talk", 8 * ClerkWidth, ClerkHeight, canvas => Assistants(canvas, Pose.Stand, Pose.Stand, Pose.Reach, Pose.Reach)),
        Paint(Friend, 8, "clap", 8 * ClerkWidth, ClerkHeight, canvas => Assistants(canvas, Pose.Reach, Pose.Cheer, Pose.Reach, Pose.Hop)),
        Paint(Friend, 9, "ticket", 16, 16, Ticket),
        Paint(Friend, 10, "digits-ticket", 10 * DigitWidth, DigitHeight, TicketDigits),
        Paint(Friend, 11, "get", 30, DigitHeight, Get),
    ];

    static void Onlookers(Canvas canvas)
    {
        const int step = 22, headTop = 1;
        for (int i = 0; i < Guests.Length; i++)
        {
            Canvas guest = new Person(Guests[i]).Front();
            int top = 0;
            while (Enumerable.Range(0, guest.Width).All(x => guest[x, top] == None)) top++;
            int x = 3 + i * step;
            canvas.Put(guest.Cut(0, top, guest.Width, canvas.Height - headTop), x, headTop);
            foreach (int hand in (int[])[x - 2, x + guest.Width - 2]) canvas.Thing(hand, canvas.Height - 3, 4, 2, palm => palm.Fill(Guests[i].Skin.Base), shadow: false);
        }
    }

    /// <summary>Each with a heart in a balloon above.</summary>
    static void Callers(Canvas canvas)
    {
        const int width = 17;
        for (int i = 0; i < 2; i++)
        {
            int x = i * width;
            canvas.Put(new Person(Guests[i]).Side(Pose.Cheer, right: i == 1), x, canvas.Height - Person.Height);
            canvas.Plate(x, 4, width - 1, 14, Lav3, 3);
            canvas.Plate(x + 1, 5, width - 3, 12, White, 2);
            canvas.Spans(x + 6, 17, White, "0-3 1-2 1");
            canvas.Spans(x + 4, 8, Pink2, "1-2,5-6 0-7 0-7 1-6 2-5 3-4");
            canvas.Dots(White, (x + 5, 9));
        }
    }

    static void NameCard(Canvas canvas)
    {
        canvas.Thing(2, 2, 42, 13, card =>
        {
            card.Fill(White);
            card.Fill(0, 0, 42, 3, Red2);
            card.Row(0, 41, 0, Red1);
            card.Fill(3, 5, 7, 6, Sky1);
            card.Spans(4, 6, Navy, "1-3 1-3 0-4 0-4 0-4");
            card.Row(13, 34, 6, Slate2);
            card.Row(13, 28, 9, Slate2);
        });
        canvas.Thing(45, 3, 22, 10, pen =>
        {
            for (int i = 0; i < 18; i++) pen.Column(i + 3, 7 - i / 3, 9 - i / 3, i > 14 ? Gold2 : Sky3);
            for (int i = 0; i < 15; i++) pen[i + 3, 7 - i / 3] = Sky1;
            pen.Spans(0, 8, Ink, "1-2 0-2");
        });
    }

    static void Attention(Canvas canvas)
    {
        var mark = new Canvas(canvas.Width, canvas.Height);
        mark.Spans(4, 2, Gold2, "3-10 2-11 2-11 2-11 2-11 3-10 3-10 3-10 3-10 4-9 4-9 4-9 4-9 5-8 5-8");
        mark.Spans(4, 2, Gold1, "4-5 3-5 3-5 3-5 3-5 4-5 4-5 4-5 4-5");
        mark.Spans(4, 2, Gold3, ". 11 11 11 11 10 10 10 10 9 9 9 9 8 8");
        mark.Ellipse(7, 19, 8, 7, Gold2);
        mark.Spans(8, 20, Gold1, "1-2 0-1");
        mark.Spans(8, 22, Gold3, "5 5 4");
        canvas.Put(mark.Outlined(colour: Red4).Outlined(colour: White), 0, 0);
    }

    /// <summary>Rays that fly apart.</summary>
    internal static void Bursts(Canvas canvas)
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
    internal static void Stage(Canvas canvas)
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
    internal static void Jump(Canvas canvas, Look look)
    {
        Pose[] poses = [Pose.Stand, Pose.Reach, Pose.Hop];
        for (int i = 0; i < poses.Length; i++) PutLarge(canvas, new Person(look).Side(poses[i]), i * JumpWidth, JumpWidth);
    }

    /// <summary>In the first half those who stand at the right and look to the left, then the others.</summary>
    static void Assistants(Canvas canvas, params Pose[] poses)
    {
        for (int i = 0; i < poses.Length; i++)
        {
            PutLarge(canvas, new Person(Staff.Clerks[4]).Side(poses[i]), i * ClerkWidth, ClerkWidth);
            PutLarge(canvas, new Person(Staff.Clerks[7]).Side(poses[i], right: true), (poses.Length + i) * ClerkWidth, ClerkWidth);
        }
    }

    /// <summary>Twice as large, with the feet on the lowest row and in the middle of the cell.</summary>
    internal static void PutLarge(Canvas canvas, Canvas person, int x, int width)
    {
        Canvas large = person.Rounded();
        int margin = Math.Max(0, (large.Width - width) / 2), above = Math.Max(0, large.Height - canvas.Height);
        canvas.Put(large.Cut(margin, above, large.Width - 2 * margin, large.Height - above), x + Math.Max(0, (width - large.Width) / 2), canvas.Height - large.Height + above);
    }

    internal static void Ticket(Canvas canvas)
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

    internal static void TicketDigits(Canvas canvas)
    {
        for (int digit = 0; digit < 10; digit++) canvas.Put(Tall($"{digit}"), digit * DigitWidth, 0);
    }

    internal static void Get(Canvas canvas)
    {
        for (int i = 0; i < 3; i++) canvas.Put(Tall("GET"[i..(i + 1)]), i * DigitWidth + 1, 0);
    }

    /// <summary>A bold letter with a rim, stretched upwards.</summary>
    static Canvas Tall(string letter)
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
