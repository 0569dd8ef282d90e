using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>A balloon that holds a word and fills its picture, the tail at the bottom.</summary>
public static class SpeechBalloon
{
    const int TailHeight = 4;

    /// <param name="tail">Where the tail points, from the left; −1 for the middle.</param>
    public static void Balloon(this Canvas canvas, string word, Ramp paper, Colour ink, int tail = -1)
    {
        int width = canvas.Width, height = canvas.Height - TailHeight, x = tail < 0 ? width / 2 : tail;
        canvas.Plate(0, 0, width, height, Ink, 2);
        canvas.Plate(1, 1, width - 2, height - 2, paper.Base);
        canvas.Row(3, width - 4, 1, paper.Light);
        canvas.Row(2, width - 3, height - 2, paper.Shade);
        canvas.Spans(x - 4, height - 1, Ink, "0-8 1-7 2-6 3-5 4");
        canvas.Spans(x - 4, height - 2, paper.Base, "1-7 2-6 3-5 4");
        canvas.Write(word, 0, 1, width, height - 2, ink);
    }
}
