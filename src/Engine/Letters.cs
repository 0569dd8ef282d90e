namespace Brenquist.Engine;

/// <summary>Goes through a text letter by letter, and tells where each stands: the pen's place at the top of its line, in whole pixels.</summary>
ref struct Letters
{
    readonly Typeface face;
    readonly ReadOnlySpan<char> text;
    readonly int size;
    readonly float left;
    int next;
    float pen;

    public Letters(Typeface face, int size, ReadOnlySpan<char> text, float left, float top)
    {
        (this.face, this.size, this.left) = (face, size, left);
        this.text = text;
        (pen, Y) = (left, top);
    }

    public int Character { get; private set; }
    public float X { get; private set; }
    public float Y { get; private set; }

    public bool Next()
    {
        for (; next < text.Length; next++)
        {
            if (text[next] == '\n')
            {
                (pen, Y) = (left, Y + size);
                continue;
            }
            Character = Typeface.Character(text, ref next);
            if (Character < 0) continue;
            X = MathF.Floor(pen + 0.5f);
            pen += face.Advance(Character) * size;
            next++;
            return true;
        }
        return false;
    }
}
