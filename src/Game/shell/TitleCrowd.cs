namespace form;

/// <summary>
/// Everybody who was met in any game walks along the street in front of the title's store; regulars go in and come out
/// with a bag. It moves while it is drawn. Places are thousandths of a unit.
/// </summary>
sealed class TitleCrowd
{
    enum Walk { Street, In, Out }
    enum Slide { Still, Opens, Closes }

    sealed class Visitor(int id, bool regular)
    {
        public readonly int Id = id;
        public readonly bool Regular = regular;
        public int X, Y, VX, VY, Frame, TurnX, Lane, Bag;
        public bool FromRight;
        public Walk Walk;
    }

    const int One = 1000, Lanes = 5, FullWeight = 100, NoBag = -1, Bags = 4;
    const int DoorY = 152 * One, DoorstepY = 160 * One, InsideY = 154 * One, ShadowY = 158 * One;
    const int DoorLeft = 121 * One, DoorRight = 131 * One, DoorOpen = 15, DoorHeld = 5;
    const int LeftEdge = -31 * One, RightEdge = 281 * One, FadeLeft = -6 * One, FadeRight = 256 * One;
    const int SettledAfter = 80;

    /// <summary>Chance in per cent that somebody sets out, by how many tenths of all are in the street.</summary>
    static readonly int[] Chances = [15, 10, 8, 5, 3, 2, 1];

    /// <summary>What lies behind the door: a dark hall, and a lamp that lights a little of it.</summary>
    static readonly (int X, int Y, int Width, int Height, int Colour)[] hall_ =
    [
        (115, 138, 23, 17, Graphics.GetColorOfRGB(36, 28, 52)), (115, 152, 23, 3, Graphics.GetColorOfRGB(66, 48, 62)),
        (121, 143, 11, 9, Graphics.GetColorOfRGB(58, 44, 62)), (123, 142, 7, 7, Graphics.GetColorOfRGB(92, 68, 66)),
        (126, 138, 1, 3, Graphics.GetColorOfRGB(120, 92, 72)), (125, 141, 3, 2, Graphics.GetColorOfRGB(255, 216, 128)),
    ];

    readonly AppData apdat_;
    readonly ResourceManager resTitle_;
    readonly List<Visitor> waiting_ = [], street_ = [], shop_ = [];
    readonly int[][] laneWeights_ = [[100, 100, 100, 100, 100], [100, 100, 100, 100, 100]];
    int door_, age_;
    Slide slide_;

    public TitleCrowd(AppData apdat, ResourceManager resTitle)
    {
        (apdat_, resTitle_) = (apdat, resTitle);
        byte[] visitors = apdat.sysSave_.bins[AppData.SYSSAVEB_VISITORS];
        for (int i = Customer.CLERK_OFFSET; i < visitors.Length; i++)
            if (visitors[i] != 0) waiting_.Add(new(i, visitors[i] == AppData.RegularVisitor));
    }

    public void Draw(Graphics g)
    {
        foreach (var (x, y, width, height, colour) in hall_) g.FillRect(x, y, width, height, colour);
        g.ClipRect(115, 138, 24, 17, push: true);
        g.DrawImage(resTitle_.img[Pictures.Title.Storefront], 114 - 3 * door_, 138, 306, 255, 13, 17);
        g.DrawImage(resTitle_.img[Pictures.Title.Storefront], 126 + 3 * door_, 138, 294, 255, 13, 17);
        g.PopClip();
        // On one lane the order must last, or those who overlap would flicker.
        street_.Sort((a, b) => a.Y != b.Y ? a.Y.CompareTo(b.Y) : a.Id.CompareTo(b.Id));
        foreach (var visitor in street_) DrawVisitor(g, visitor);
    }

    void DrawVisitor(Graphics g, Visitor v)
    {
        int alpha = 255, x = v.X / One, y = v.Y / One;
        bool inDoor = v.Y < ShadowY;
        if (inDoor) alpha += Math.Min(0, 70 * (y - ShadowY / One));
        else if (v.X <= FadeLeft) alpha -= (-x - 5) * 17;
        else if (v.X >= FadeRight) alpha -= (x - 255) * 17;
        if (alpha < 1) return;
        if (inDoor) g.ClipRect(115, 138, 23, 30, push: true);
        g.PushRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        var body = apdat_.resHuman_.seb[v.FromRight ? Sheets.Human.WalkLeft : Sheets.Human.WalkRight]!;
        apdat_.DrawSeb(g, x, y, body, apdat_.resHuman_.img[apdat_.customer[v.Id].imgId_], v.Frame / 4 % body.Length);
        if (v.Bag != NoBag) apdat_.DrawCommonSheet(g, x + (v.FromRight ? -6 : 6), y - 4, Sheets.Common2.Bags, Pictures.Common2.Bags, v.Bag);
        g.PopRenderMode();
        if (inDoor) g.PopClip();
    }

    public void Update()
    {
        for (int i = street_.Count - 1; i >= 0; i--) Move(i);
        MoveDoor();
        for (int i = shop_.Count - 1; i >= 0; i--)
        {
            var v = shop_[i];
            if (v.Frame-- > 0) continue;
            (v.Frame, v.VY, v.Bag) = (0, -v.VY, GameUtil.Random(Bags));
            shop_.RemoveAt(i);
            street_.Add(v);
        }
        foreach (int[] side in laneWeights_)
            for (int j = 0; j < Lanes; j++) side[j] = Math.Min(FullWeight, side[j] + 2);
        if (waiting_.Count > 0 && GameUtil.Random(100) < Chance()) SetOut();
        age_ = Math.Min(age_ + 1, 100);
    }

    void MoveDoor()
    {
        if (slide_ == Slide.Opens && ++door_ >= DoorOpen) slide_ = Slide.Closes;
        else if (slide_ == Slide.Closes && --door_ <= 0) slide_ = Slide.Still;
    }

    /// <summary>Nobody is caught between the doors.</summary>
    void HoldDoor() => (door_, slide_) = (Math.Min(door_, DoorHeld), Slide.Opens);

    void Move(int index)
    {
        var v = street_[index];
        int before = v.X;
        v.X += v.VX;
        v.Y += v.VY;
        v.Frame++;
        if (v.VX < 0 ? v.X <= LeftEdge : v.VX > 0 && v.X >= RightEdge)
        {
            street_.RemoveAt(index);
            waiting_.Add(v);
            return;
        }
        switch (v.Walk)
        {
            case Walk.Street when v.TurnX != 0 && (before < v.TurnX) != (v.X < v.TurnX):
                int steps = Math.Max(1, Math.Abs(DoorY - v.Y) / One);
                (v.VX, v.VY) = (((v.FromRight ? DoorLeft : DoorRight) - v.X) / steps, (DoorY - v.Y) / steps);
                (v.TurnX, v.Walk) = (0, Walk.In);
                break;
            case Walk.In when v.Y <= InsideY:
                (v.Walk, v.Frame) = (Walk.Out, GameUtil.Random(40) + 80);
                street_.RemoveAt(index);
                shop_.Add(v);
                break;
            case Walk.Out when v.Y >= v.Lane:
                (v.VX, v.VY, v.TurnX, v.Walk) = (v.FromRight ? -One : One, 0, 0, Walk.Street);
                break;
            case Walk.In or Walk.Out when v.Y < DoorstepY:
                HoldDoor();
                break;
        }
    }

    /// <summary>The first comes at once; the fuller the street, the rarer somebody new. It begins slowly.</summary>
    int Chance()
    {
        int all = street_.Count + waiting_.Count, share = 100 * street_.Count / all;
        if (share == 0) return 100;
        if (share >= 10 * Chances.Length) return 0;
        int chance = Chances[share / 10] * (all <= 4 ? 50 : all <= 9 ? 75 : 100) / 100;
        if (age_ < SettledAfter) chance = chance * (age_ < 10 ? 10 : age_ / 20 * 20 + 20) / 100;
        return Math.Max(1, chance);
    }

    void SetOut()
    {
        var v = waiting_[GameUtil.Random(waiting_.Count)];
        int side = GameUtil.Random(2), lane = ChooseLane(laneWeights_[side]);
        v.FromRight = side == 1;
        (v.X, v.VX) = v.FromRight ? (270 * One, -One) : (-20 * One, One);
        v.Y = v.Lane = (174 + 6 * lane + 3 * side) * One;
        (v.VY, v.Frame, v.TurnX, v.Bag, v.Walk) = (0, 0, 0, NoBag, Walk.Street);
        if (v.Regular && GameUtil.Random(3) == 0)
        {
            int early = 5 * lane, late = GameUtil.Random(15), some = GameUtil.Random(early + 1);
            v.TurnX = (v.FromRight ? 141 + early + some - late : 101 + late - early - some) * One;
        }
        waiting_.Remove(v);
        street_.Add(v);
    }

    /// <summary>A lane that was just taken is rarely taken again.</summary>
    static int ChooseLane(int[] weights)
    {
        int draw = GameUtil.Random(weights.Sum()), lane = 0;
        while (draw >= weights[lane]) draw -= weights[lane++];
        weights[lane] = 1;
        return lane;
    }
}
