using static Brenquist.ContentBuilder.Art.Ramp;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The ticket shop: its keeper, her rival from the trading company, the clerks who wonder, and the good news.</summary>
sealed class TicketShop : Family
{
    const string Set = "billing";
    const int OwnerWidth = 40, OwnerHeight = 50, DoorWidth = 26, DoorHeight = 36;

    static readonly Look
        Keeper = new(Skin.Fair, ("long", Hair.Rose), ("suit", Night), ("dress", Night)) { Hat = ("tophat", Wine), With = [("scarf", Gold)] },
        Merchant = new(Skin.Tan, ("short", Hair.Grey), ("coat", Teal), ("pants", Umber)) { Hat = ("beanie", Lavender), With = [("beard", Hair.Grey)] };

    static readonly Look[] Owners = [Merchant, Keeper];

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "owners", 2 * OwnerWidth + Person.Width, OwnerHeight, AtCounter),
        Paint(Set, 1, "owners-at-door", 2 * DoorWidth, DoorHeight, AtDoor),
        Paint(Set, 2, "ticket", 16, 16, GoodNews.Ticket),
        Paint(Set, 3, "clerks", 2 * Person.Width, Person.Height, Clerks),
        Paint(Set, 4, "stage", 92, 78, GoodNews.Stage),
        Paint(Set, 5, "jump", 120, 46, canvas => GoodNews.Jump(canvas, Staff.Clerks[8] with { Build = Build.Child })),
        Paint(Set, 6, "get", 30, 12, GoodNews.Get),
        Paint(Set, 7, "keeper", 16, 20, canvas => canvas.Put(new Person(Keeper).Front(), 0, 0)),
        Paint(Set, 8, "burst", 160, 40, GoodNews.Bursts),
    ];

    /// <summary>Both large, and the ticket shop's once more, as small as the clerks.</summary>
    static void AtCounter(Canvas canvas)
    {
        for (int i = 0; i < Owners.Length; i++) GoodNews.PutLarge(canvas, new Person(Owners[i]).Side(Pose.Stand), i * OwnerWidth, OwnerWidth);
        canvas.Put(new Person(Keeper).Side(Pose.Reach), 2 * OwnerWidth, OwnerHeight - Person.Height);
    }

    static void Clerks(Canvas canvas)
    {
        canvas.Put(new Person(Staff.Clerks[10]).Side(Pose.Stand, right: true), 0, 0);
        canvas.Put(new Person(Staff.Clerks[7]).Side(Pose.Stand, right: true), Person.Width, 0);
    }

    /// <summary>Down to the waist, turned to the name of their shop. The frame hides the back of their heads.</summary>
    static void AtDoor(Canvas canvas)
    {
        const int margin = 2;
        for (int i = 0; i < Owners.Length; i++)
        {
            Canvas large = new Person(Owners[i]).Side(Pose.Stand, right: true).Rounded();
            canvas.Put(large.Cut(large.Width - DoorWidth - margin, 0, DoorWidth, DoorHeight), i * DoorWidth, 0);
        }
    }
}
