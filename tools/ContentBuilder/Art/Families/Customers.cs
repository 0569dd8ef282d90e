/*
 * Paints one sheet of poses for each customer. Everybody describes the looks as data, and Pictures
 * turns each entry into a picture whose number and name come from its place in the list. When a
 * sheet is painted, a Person is made from the look and Poses asks it for front, side, back and
 * seated views, which it sets into a grid of 8 columns and 3 rows. Portrait cuts the two head
 * pictures out of the front view. To change a customer's clothes, edit the look; to change what a
 * sheet contains, edit Poses, which affects every customer alike.
 */
using static Brenquist.ContentBuilder.Art.Ramp;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Everybody with a name, in all poses, in the order of the pictures; content/tables/customers.txt tells who has which.</summary>
sealed class Customers : Family
{
    /// <summary>
    /// Both measures come from Person, so the grid follows the size of the figures. The portraits
    /// do not: their sizes are fixed numbers in Poses.
    /// </summary>
    const int Cell = Person.Width, High = Person.Height;

    /// <summary>
    /// The position in this list is the customer's identity: the first entry becomes picture 1.
    /// Putting a new look in the middle or removing one shifts the number and name of all that
    /// follow, so customers.txt would point to the wrong people; add at the end instead. Each entry
    /// gives skin, hair, upper and lower clothes, and then only what differs from the defaults.
    /// Styles are plain strings, so the compiler will not notice a misspelt one. Colours are whole
    /// ramps of shades, and a "with" expression changes one shade in a copy, leaving the shared
    /// ramp as it was.
    /// </summary>
    static readonly Look[] Everybody =
    [
        new(Skin.Fair, ("short", Hair.Black), ("shirt", Navy), ("pants", Night)) { Hat = ("cap", Red), With = [("bag", Wood)] },
        new(Skin.Fair, ("bun", Hair.White), ("vest", Lavender), ("dress", Lilac)) { Build = Build.Short, With = [("glasses", Wine), ("scarf", Pink)] },
        new(Skin.Fair, ("bald", Hair.Grey), ("suit", Wood), ("pants", Umber)) { With = [("moustache", Hair.Grey)] },
        new(Skin.Fair, ("bob", Hair.Brown), ("shirt", Sky), ("skirt", Navy)) { Build = Build.Child, Hat = ("cap", Gold), With = [("pack", Red)] },
        new(Skin.Tan, ("short", Hair.White), ("coat", Night), ("pants", Coal)) { Hat = ("cap", White with { Shade = Colour.Navy }), With = [("beard", Hair.White), ("cane", Wood)] },
        new(Skin.Fair, ("wavy", Hair.Red), ("stripe", Teal), ("pants", Night)) { Hat = ("beret", Red), With = [("bag", Gold)] },
        new(Skin.Fair, ("bowl", Hair.Black), ("suit", Iron), ("pants", Coal)) { With = [("glasses", Coal)] },
        new(Skin.Fair, ("bob", Hair.Chestnut), ("shirt", Pink), ("skirt", Wine)) { Hat = ("head", Teal) },
        new(Skin.Brown, ("short", Hair.Black), ("suit", Navy), ("pants", Night)) { Build = Build.Tall, Broad = true, Hat = ("cap", Navy) },
        new(Skin.Fair, ("pony", Hair.Night), ("jersey", Navy), ("skirt", Navy)) { Build = Build.Short },
        new(Skin.Fair, ("curly", Hair.Blond), ("overall", Blue), ("pants", Blue)) { Hat = ("beret", Wine) },
        new(Skin.Fair, ("spiky", Hair.White), ("coat", White), ("pants", Iron)) { Hat = ("goggles", Wood), With = [("scarf", Red)] },
        new(Skin.Fair, ("bun", Hair.Black), ("kimono", Red), ("dress", Red)) { Hat = ("ribbon", Gold) },
        new(Skin.Tan, ("spiky", Hair.Brown), ("tee", Orange), ("shorts", Navy)) { Build = Build.Child, Hat = ("band", White) },
        new(Skin.Fair, ("quiff", Hair.Teal), ("vest", Pine), ("pants", Umber)),
        new(Skin.Tan, ("bowl", Hair.Brown), ("hoodie", Oak), ("pants", Umber)) { Build = Build.Short, Broad = true, Hat = ("ears", Hair.Brown), With = [("scarf", Leaf)] },
        new(Skin.Tan, ("short", Hair.Grey), ("shirt", Blue), ("pants", Oak)) { Build = Build.Tall, Hat = ("band", White), With = [("moustache", Hair.Grey)] },
        new(Skin.Fair, ("bun", Hair.Ginger), ("kimono", Sky), ("dress", Sky)) { Hat = ("flower", Pink), With = [("scarf", White)] },
        new(Skin.Tan, ("short", Hair.Black), ("tee", Red), ("pants", Night)) { Build = Build.Tall, Broad = true, With = [("beard", Hair.Black)] },
        new(Skin.Fair, ("wavy", Hair.Plum), ("coat", Night), ("pants", Night)) { Hat = ("beanie", Lavender) },
        new(Skin.Brown, ("long", Hair.Black), ("tee", Red), ("dress", Red)) { Build = Build.Tall, Hat = ("ribbon", Red) },
        new(Skin.Fair, ("bald", Hair.Brown), ("vest", Umber), ("pants", Coal)) { Build = Build.Short, With = [("glasses", Gold)] },
        new(Skin.Fair, ("long", Hair.Plum), ("coat", Lavender), ("dress", Lavender)) { Hat = ("sun", Lavender) },
        new(Skin.Fair, ("bun", Hair.Brown), ("apron", Sky), ("skirt", Navy)) { Hat = ("band", White) },
        new(Skin.Tan, ("bald", Hair.White), ("apron", Orange), ("pants", Wood)) { Build = Build.Short, Broad = true },
        new(Skin.Tan, ("spiky", Hair.Ginger), ("coat", Leaf), ("pants", Umber)) { Build = Build.Tall, Hat = ("beanie", Red), With = [("pack", Orange)] },
        new(Skin.Fair, ("bob", Hair.Black), ("suit", Teal), ("skirt", Teal)) { Hat = ("pill", Teal) },
        new(Skin.Fair, ("quiff", Hair.White), ("suit", Coal), ("pants", Coal)) { Build = Build.Tall },
        new(Skin.Fair, ("bob", Hair.Black), ("hoodie", Iron), ("skirt", Pink)) { Build = Build.Short, Hat = ("ears", Hair.Black) },
        new(Skin.Tan, ("spiky", Hair.Grey), ("kimono", Teal), ("pants", Night)) { Hat = ("band", Red) },
        new(Skin.Fair, ("bob", Hair.Night), ("coat", Gold), ("skirt", Night)) { With = [("scarf", Sky)] },
        new(Skin.Tan, ("short", Hair.Black), ("kimono", Navy), ("shorts", White)) { Broad = true, Hat = ("band", Red) },
        new(Skin.Fair, ("bun", Hair.Night), ("kimono", Leaf), ("dress", Pine)) { Hat = ("flower", White) },
        new(Skin.Fair, ("short", Hair.Brown), ("coat", White), ("pants", Navy)) { Build = Build.Tall, With = [("glasses", Iron)] },
        new(Skin.Tan, ("pony", Hair.Black), ("tee", White), ("shorts", White)) { Hat = ("band", White) },
        new(Skin.Fair, ("bowl", Hair.Red), ("dots", Gold), ("skirt", Red)) { Build = Build.Short, Hat = ("ribbon", Sky) },
        new(Skin.Tan, ("bald", Hair.Black), ("apron", Red), ("pants", Coal)) { Build = Build.Tall, Broad = true, With = [("beard", Hair.Black)] },
        new(Skin.Fair, ("curly", Hair.Rose), ("apron", Pink), ("skirt", Rose)) { Hat = ("flower", Gold) },
        new(Skin.Fair, ("bowl", Hair.Black), ("apron", Leaf), ("pants", Pine)) { Broad = true, Hat = ("band", White) },
        new(Skin.Fair, ("spiky", Hair.Blond), ("jersey", Blue), ("shorts", Navy)) { Build = Build.Child },
        new(Skin.Tan, ("short", Hair.Brown), ("overall", Navy), ("pants", Navy)) { Hat = ("sun", Gold), With = [("scarf", White)] },
        new(Skin.Fair, ("curly", Hair.Ginger), ("vest", Blue), ("pants", Wine)) { Hat = ("head", Red) },
        new(Skin.Dark, ("long", Hair.Black), ("suit", Cream), ("skirt", Cream)) { Build = Build.Tall },
        new(Skin.Fair, ("quiff", Hair.Brown), ("vest", Wine), ("pants", Oak)) { Broad = true, With = [("moustache", Hair.Brown), ("bag", Wood)] },
        new(Skin.Fair, ("pony", Hair.Black), ("kimono", White), ("dress", Navy)) { Build = Build.Tall },
        new(Skin.Brown, ("short", Hair.Black), ("jersey", Leaf), ("pants", Coal)) { Build = Build.Tall, Broad = true, Hat = ("cap", Leaf) },
        new(Skin.Fair, ("bob", Hair.Grey), ("coat", Coal), ("dress", Coal)) { With = [("glasses", Gold)] },
        new(Skin.Fair, ("curly", Hair.White), ("vest", Oak), ("pants", Wood)) { With = [("glasses", Coal), ("moustache", Hair.White)] },
        new(Skin.Fair, ("bob", Hair.Red), ("suit", Wine), ("skirt", Coal)) { Build = Build.Tall, With = [("bag", Wood)] },
        new(Skin.Fair, ("quiff", Hair.Blond), ("suit", Sky), ("pants", Blue)) { With = [("shades", Coal)] },
        new(Skin.Fair, ("bowl", Hair.Ginger), ("apron", Red), ("pants", Gold)) { Hat = ("beret", Rose) },
        new(Skin.Tan, ("bald", Hair.White), ("coat", Oak), ("pants", Pine)) { Build = Build.Short, Hat = ("sun", Oak), With = [("beard", Hair.White), ("cane", Wood)] },
        new(Skin.Brown, ("bob", Hair.Black), ("stripe", Blue), ("shorts", Blue)) { Hat = ("goggles", Gold) },
        new(Skin.Fair, ("pony", Hair.Chestnut), ("overall", Pine), ("pants", Pine)) { Hat = ("sun", Oak) },
        new(Skin.Fair, ("short", Hair.Black), ("suit", Lavender), ("pants", Night)) { Build = Build.Tall, Hat = ("tophat", Coal), With = [("moustache", Hair.Black)] },
        new(Skin.Fair, ("pony", Hair.Blond), ("suit", Red), ("pants", Cream)) { Build = Build.Tall, Shoes = Coal, Hat = ("cap", Coal) },
        new(Skin.Tan, ("spiky", Hair.Night), ("stripe", Red), ("shorts", Cream)) { Hat = ("cap", Cream) },
        new(Skin.Tan, ("short", Hair.Grey), ("coat", Gold), ("pants", Navy)) { Hat = ("beanie", Night), With = [("beard", Hair.Grey)] },
        new(Skin.Fair, ("long", Hair.White), ("kimono", Lilac), ("dress", Lavender)) { Build = Build.Child, With = [("cane", Wood)] },
        new(Skin.Fair, ("wavy", Hair.Teal), ("dots", Sky), ("pants", Sky)) { Hat = ("beanie", Sky) },
        new(Skin.Fair, ("bowl", Hair.Brown), ("shirt", Oak), ("pants", Iron)) { Build = Build.Short, With = [("glasses", Coal), ("bag", Leaf)] },
        new(Steel, ("robot", Steel), ("jersey", Steel), ("pants", Iron)) { Broad = true, Shoes = Red },
        new(Skin.Brown, ("quiff", Hair.Black), ("dots", Pink), ("pants", Coal)),
        new(Skin.Fair, ("long", Hair.White), ("kimono", Wine), ("dress", Wine)) { With = [("moustache", Hair.White)] },
        new(Skin.Tan, ("short", Hair.Chestnut), ("coat", Wood), ("pants", Oak)) { Build = Build.Tall, Hat = ("goggles", Umber), With = [("scarf", White)] },
        new(Skin.Tan, ("short", Hair.Brown), ("shirt", Oak), ("shorts", Wood)) { Hat = ("fedora", Wood), With = [("pack", Pine), ("beard", Hair.Brown)] },
        new(Skin.Fair, ("wavy", Hair.Blond), ("coat", Plum), ("dress", Plum)) { Build = Build.Tall, Broad = true, Hat = ("ribbon", Red) },
        new(Skin.Dark, ("short", Hair.Black), ("jersey", Orange), ("shorts", Coal)) { Build = Build.Tall, Shoes = Red, Hat = ("band", White) },
        new(Skin.Fair, ("bun", Hair.Sand), ("coat", Teal), ("skirt", Wood)) { With = [("bag", Red)] },
        new(Skin.Fair, ("spiky", Hair.Black), ("stripe", Gold), ("shorts", Blue)) { Broad = true },
        new(Skin.Tan, ("twin", Hair.Blond), ("overall", Leaf), ("skirt", Leaf)) { Build = Build.Child, Hat = ("sun", Gold) },
        new(Skin.Fair, ("short", Hair.Sand), ("hoodie", Blue), ("pants", Coal)) { Hat = ("beanie", Red), With = [("scarf", Orange)] },
        new(Skin.Fair, ("long", Hair.Brown), ("vest", Pine), ("dress", Pine)) { With = [("glasses", Umber)] },
        new(Skin.Tan, ("bald", Hair.White), ("tee", Gold), ("pants", Navy)) { Broad = true, With = [("beard", Hair.White)] },
        new(Skin.Fair, ("curly", Hair.Plum), ("apron", Lavender), ("dress", Lavender)) { Hat = ("beret", Leaf) },
        new(Skin.Fair, ("quiff", Hair.Red), ("dots", Red), ("pants", Gold)) { Hat = ("tophat", Gold) },
        new(Skin.Fair, ("curly", Hair.Night), ("kimono", Lavender), ("dress", Lavender)) { With = [("moustache", Hair.Night)] },
        new(Skin.Tan, ("pony", Hair.Ginger), ("coat", Leaf), ("shorts", Umber)) { Hat = ("fedora", Oak), With = [("pack", Red)] },
        new(Skin.Fair, ("long", Hair.Black), ("kimono", Wine), ("skirt", Wine)) { With = [("scarf", Cream)] },
        new(Skin.Fair, ("bowl", Hair.Blond), ("apron", Oak), ("pants", Cream)) { Hat = ("chef", White) },
        new(Skin.Brown, ("pony", Hair.Black), ("overall", Sky), ("pants", Blue)) { Hat = ("cap", Sky) },
        new(Skin.Fair, ("short", Hair.Night), ("vest", Orange), ("pants", Coal)) { With = [("glasses", Red)] },
        new(Skin.Fair, ("bob", Hair.Chestnut), ("suit", Red), ("skirt", Red)) { Hat = ("pill", Red) },
        new(Skin.Fair, ("twin", Hair.Ginger), ("dots", Leaf), ("skirt", Cream)) { Build = Build.Short, Hat = ("ribbon", Leaf) },
        new(Skin.Fair, ("short", Hair.Grey), ("apron", White), ("pants", Coal)) { Broad = true, Hat = ("chef", White), With = [("moustache", Hair.Grey)] },
        new(Skin.Fair, ("curly", Hair.Brown), ("shirt", Cream), ("shorts", Pine)) { Hat = ("sun", Oak), With = [("glasses", Umber), ("bag", Wood)] },
        new(Skin.Brown, ("curly", Hair.Black), ("vest", Gold), ("pants", Night)) { With = [("bag", Red)] },
        new(Skin.Fair, ("wavy", Hair.Black), ("coat", Rose), ("dress", Pink)) { Hat = ("sun", White) },
    ];

    /// <summary>
    /// The list counts from 0 and the pictures from 1, hence the + 1 in both number and name. The
    /// format 00 pads to two digits, so index 0 gives customer-01 and index 11 gives customer-12.
    /// The Person is created inside the painter, so each sheet works with one of its own.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
        Everybody.Select((look, index) => Paint("human", index + 1, $"customer-{index + 1:00}", 8 * Cell, 3 * High, canvas => Poses(canvas, new(look))));

    /// <summary>
    /// The 24 cells are all used: the first cell of rows 0 and 1 makes room for the portraits, and
    /// the other 22 get one pose each. Whoever reads the sheet has to know the cells by position,
    /// as nothing in the picture names them, so a pose must not move to another cell on its own.
    /// </summary>
    static void Poses(Canvas canvas, Person person)
    {
        // The front view is drawn once and used three times, for both portraits and for a cell of
        // the last row. That relies on Cut and Put leaving their source unchanged.
        Canvas front = person.Front();
        // The larger portrait, 23 rows high, lies at the top of column 0, and the smaller one of
        // 17 directly below it, starting at row 23. Together they take 14 columns and 40 rows,
        // which must fit into the two cells kept free here; a larger size would run into the
        // walking figures or the first pose of row 2, and those are painted later and would cover
        // it.
        canvas.Put(Portrait(front, 14, 23), 0, 0);
        canvas.Put(Portrait(front, 14, 17), 0, 23);
        // One full stride in four pictures: between the step with the near leg and the one with
        // the far leg the figure passes through an upright pose, so the sequence can start again
        // at the first picture without a jump.
        Pose[] walk = [Pose.Stand, Pose.NearStep, Pose.Pass, Pose.FarStep];
        for (int i = 0; i < walk.Length; i++)
        {
            // The + 1 skips the column of the portraits, so the stride fills columns 1 to 4. Row 0
            // holds the figure facing left, which is what Side gives when right is not set, and
            // row 1 holds the same steps facing right.
            Put(1 + i, 0, person.Side(walk[i]));
            Put(1 + i, 1, person.Side(walk[i], right: true));
        }
        // These two standing views go into several cells, three for the left one and two for the
        // right one, so they are drawn once and copied.
        Canvas left = person.Side(Pose.Stand), right = person.Side(Pose.Stand, right: true);
        // Columns 5 and 6 hold pairs: standing and reaching in row 0, standing and hopping in row
        // 1. The standing view is repeated so that each pair is complete within its own row.
        Put(5, 0, left);
        Put(6, 0, person.Side(Pose.Reach));
        Put(5, 1, left);
        Put(6, 1, person.Side(Pose.Hop));
        // Column 7 has the seated figure in both rows, first at rest and then eating.
        Put(7, 0, person.Seated(eating: false));
        Put(7, 1, person.Seated(eating: true));
        // The last row starts with standing and reaching to the left and then the same to the
        // right. After these come the front, the back in both variants and, to fill the eighth
        // cell, the right-facing view once more.
        Put(0, 2, left);
        Put(1, 2, person.Side(Pose.Reach));
        Put(2, 2, right);
        Put(3, 2, person.Side(Pose.Reach, right: true));
        Put(4, 2, front);
        Put(5, 2, person.Back(right: false));
        Put(6, 2, person.Back(right: true));
        Put(7, 2, right);

        // Turns a cell into pixels: column 6 in row 1 starts at 6 * Cell and High. It shares its
        // name with the method of the canvas but counts in cells, while the portraits above call
        // the canvas directly because they are placed by pixel.
        void Put(int column, int row, Canvas pose) => canvas.Put(pose, column * Cell, row * High);
    }

    /// <summary>The upper part of a figure, from the top of its head.</summary>
    static Canvas Portrait(Canvas figure, int width, int height)
    {
        // Skips the empty rows above the figure, so that short and tall people, with or without a
        // hat, all have their highest painted pixel at the upper edge of the portrait. The figure
        // must contain at least one painted pixel, as the search has no other end.
        int top = 0;
        while (Enumerable.Range(0, figure.Width).All(x => figure[x, top] == Colour.None)) top++;
        // Keeps the cut within the figure. If a canvas were 30 rows high, a portrait of 23 could
        // start at row 7 at the latest; a head that began at row 9 would then get two empty rows
        // above it instead of a cut running past the lower edge. The requested height must not
        // exceed the figure's own, or the start would become negative.
        top = Math.Min(top, figure.Height - height);
        // The cut is centred across the width of the canvas, not on the painted pixels, so a bag
        // or pack at one side does not push the face away from the middle. If the spare width is
        // odd, the extra column is dropped on the right.
        return figure.Cut((figure.Width - width) / 2, top, width, height);
    }
}
