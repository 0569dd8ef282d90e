/*
 * Paints the sheets of the store's people from Look descriptions. Pictures wraps each Look in a
 * Person, and Moods, Posters and AtWork lay the views of that Person out in cells one Person wide,
 * or twice as large for the posters. The secretary and the presenter appear both in their own
 * sheets and in the posters, so a change to either Look shows in both places. Colour names here
 * are whole ramps, because Ramp is imported and not Colour.
 */
using static Brenquist.ContentBuilder.Art.Ramp;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>People who work in the store: the secretary, the presenter, and the clerks in the order of their table.</summary>
sealed class Staff : Family
{
    const string Set = "common2";
    /// <summary>
    /// Low is how many rows are kept, counted up from the feet, when a figure is cut for a low
    /// cell; what rises above them is lost.
    /// </summary>
    const int Cell = Person.Width, Low = 21;
    const int PosterWidth = 44, PosterHeight = 72;

    static readonly Look
        Secretary = new(Skin.Fair, ("bob", Hair.Chestnut), ("shirt", Navy), ("skirt", Night)) { Build = Build.Short, Hat = ("flower", Leaf), With = [("scarf", Leaf)] },
        Presenter = new(Skin.Fair, ("quiff", Hair.Black), ("suit", Red), ("pants", Coal)) { Build = Build.Short };

    /// <summary>
    /// The place in this list is the identity of a clerk: it gives picture number 200 + index and
    /// the name, so the fourth is 203, "clerk-03". Inserting one in the middle renumbers those
    /// after it.
    /// </summary>
    internal static readonly Look[] Clerks =
    [
        Clerk(Skin.Fair, "pony", Hair.Brown, Orange),
        Clerk(Skin.Tan, "short", Hair.Black, Navy) with { Broad = true },
        Clerk(Skin.Brown, "wavy", Hair.Black, Pink),
        Clerk(Skin.Fair, "bowl", Hair.Night, Gold) with { With = [("glasses", Coal)] },
        Clerk(Skin.Fair, "bun", Hair.Plum, Lavender),
        Clerk(Skin.Fair, "bun", Hair.White, Leaf) with { With = [("glasses", Wine)] },
        Clerk(Skin.Tan, "bald", Hair.Brown, Sky) with { Broad = true },
        Clerk(Skin.Tan, "spiky", Hair.Ginger, Teal),
        Clerk(Skin.Fair, "twin", Hair.Red, Wood),
        Clerk(Skin.Tan, "quiff", Hair.Brown, Red) with { With = [("moustache", Hair.Brown)], Broad = true },
        Clerk(Skin.Fair, "bob", Hair.Teal, Wine),
        Clerk(Skin.Fair, "long", Hair.Grey, Night),
    ];

    static Look Clerk(Ramp skin, string cut, Ramp hair, Ramp waistcoat) =>
        new(skin, (cut, hair), ("uniform", waistcoat), ("pants", Coal)) { Build = Build.Short };

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 100, "presenter", 8 * Cell, Low, canvas => Moods(canvas, new(Presenter))),
        Paint(Set, 101, "secretary", 8 * Cell, Low, canvas => Moods(canvas, new(Secretary))),
        Paint("event", 2, "happy", 2 * PosterWidth, PosterHeight, canvas => Posters(canvas, Pose.Cheer)),
        Paint("event", 3, "sad", 2 * PosterWidth, PosterHeight, canvas => Posters(canvas, Pose.LetDown)),
        .. Clerks.Select((look, index) => Paint(Set, 200 + index, $"clerk-{index:00}", 7 * Cell, 2 * Person.Height, canvas => AtWork(canvas, new(look)))),
    ];

    static void Moods(Canvas canvas, Person person)
    {
        Canvas left = person.Side(Pose.Stand), right = person.Side(Pose.Stand, right: true);
        // Cells 5 and 6 repeat the two standing views, and cell 7 the cheer of cell 4. The width
        // of eight cells in Pictures must match this list.
        Canvas[] cells = [left, right, person.Side(Pose.LetDown), person.Side(Pose.Reach), person.Side(Pose.Cheer), left, right, person.Side(Pose.Cheer)];
        for (int i = 0; i < cells.Length; i++) canvas.Put(cells[i].Cut(0, Person.Height - Low, Cell, Low), i * Cell, 0);
    }

    /// <summary>Both large, side by side and turned to each other: they share good and bad news.</summary>
    static void Posters(Canvas canvas, Pose pose)
    {
        // Both values count on Rounded doubling the figure: it is centred in its half, with its
        // feet on the bottom edge.
        const int Margin = (PosterWidth - 2 * Cell) / 2, Top = PosterHeight - 2 * Person.Height;
        canvas.Put(new Person(Presenter).Side(pose, right: true).Rounded(), Margin, Top);
        canvas.Put(new Person(Secretary).Side(pose).Rounded(), PosterWidth + Margin, Top);
    }

    static void AtWork(Canvas canvas, Person person)
    {
        Canvas front = person.Front();
        // Cell 0 holds two front views cut from the same top row. The upper one stops three rows
        // short of the feet, the lower one starts at row 21 and is whole.
        canvas.Put(front.Cut(1, Person.Height - Low, 14, 18), 0, 0);
        canvas.Put(front.Cut(1, Person.Height - Low, 14, Low), 0, Low);
        Pose[] poses = [Pose.Stand, Pose.NearStep, Pose.Pass, Pose.FarStep, Pose.Bow, Pose.Cheer];
        for (int i = 0; i < poses.Length; i++)
        {
            // Poses fill cells 1 to 6, facing left above and right below. Another pose would need
            // a wider sheet than the 7 cells in Pictures.
            canvas.Put(person.Side(poses[i]), (1 + i) * Cell, 0);
            canvas.Put(person.Side(poses[i], right: true), (1 + i) * Cell, Person.Height);
        }
    }
}
