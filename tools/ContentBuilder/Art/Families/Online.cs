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
        Paint(Friend, 4, "burst", 4 * Burst, Burst, GoodNews.Bursts),
        Paint(Friend, 5, "stage", 84, 78, GoodNews.Stage),
        Paint(Friend, 6, "jump", 3 * JumpWidth, JumpHeight, canvas => GoodNews.Jump(canvas, Staff.Clerks[0] with { Build = Build.Child })),
        Paint(Friend, 7, "talk", 8 * ClerkWidth, ClerkHeight, canvas => Assistants(canvas, Pose.Stand, Pose.Stand, Pose.Reach, Pose.Reach)),
        Paint(Friend, 8, "clap", 8 * ClerkWidth, ClerkHeight, canvas => Assistants(canvas, Pose.Reach, Pose.Cheer, Pose.Reach, Pose.Hop)),
        Paint(Friend, 9, "ticket", 16, 16, GoodNews.Ticket),
        Paint(Friend, 10, "digits-ticket", 10 * DigitWidth, DigitHeight, TicketDigits),
        Paint(Friend, 11, "get", 30, DigitHeight, GoodNews.Get),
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

    /// <summary>In the first half those who stand at the right and look to the left, then the others.</summary>
    static void Assistants(Canvas canvas, params Pose[] poses)
    {
        for (int i = 0; i < poses.Length; i++)
        {
            GoodNews.PutLarge(canvas, new Person(Staff.Clerks[4]).Side(poses[i]), i * ClerkWidth, ClerkWidth);
            GoodNews.PutLarge(canvas, new Person(Staff.Clerks[7]).Side(poses[i], right: true), (poses.Length + i) * ClerkWidth, ClerkWidth);
        }
    }

    static void TicketDigits(Canvas canvas)
    {
        for (int digit = 0; digit < 10; digit++) canvas.Put(GoodNews.Tall($"{digit}"), digit * DigitWidth, 0);
    }
}
