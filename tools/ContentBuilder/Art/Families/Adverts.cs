using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>What the window of recommended products is made of.</summary>
sealed class Adverts : Family
{
    const int Width = 8, Height = 77;

    public override IEnumerable<Picture> Pictures => [Paint("lineup_layout", 0, "ground", Width, Height, Ground)];

    /// <summary>A band across the whole view, stretched sideways: each row has one colour.</summary>
    static void Ground(Canvas canvas)
    {
        Band(0, 1, Gold4);
        Band(1, 1, Gold2);
        Band(2, 1, Gold3);
        Band(3, 2, Night);
        Band(5, Height - 10, Navy);
        Band(Height - 5, 2, Night);
        Band(Height - 3, 1, Gold2);
        Band(Height - 2, 1, Gold3);
        Band(Height - 1, 1, Gold4);

        void Band(int y, int height, Colour colour) => canvas.Fill(0, y, Width, height, colour);
    }
}
