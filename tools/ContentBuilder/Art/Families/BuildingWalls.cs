using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The shell of the store: what stands around the shops.</summary>
sealed class BuildingWalls : Family
{
    const string Set = "common";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 20, "corridor", 32, 32, Corridor),
    ];

    /// <summary>The plain back wall: calm, since people and shops stand before it and beside it.</summary>
    public static void Corridor(Canvas canvas)
    {
        canvas.Fill(Cream2);
        canvas.LampPool(16, 4, 13, 18);
        canvas.Row(0, 31, 0, Wood3);
        canvas.Row(0, 31, 1, Wood1);
        canvas.Fill(0, 22, 32, 10, Wood1);
        canvas.Row(0, 31, 21, White);
        canvas.Row(0, 31, 22, Wood2);
        for (int x = 0; x < 32; x += 8)
        {
            canvas.Column(x, 23, 30, Wood2);
            canvas.Column(x + 1, 23, 30, Cream2);
        }
        canvas.Row(0, 31, 31, Wood3);
        canvas.Row(14, 17, 2, Slate3);
        canvas.Row(13, 18, 3, Gold1);
        canvas.Row(14, 17, 4, White);
    }
}
