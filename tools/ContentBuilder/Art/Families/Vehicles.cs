/*
 * Paints a train, a bus and a helicopter, and the pieces of road, tunnel and pillar that go with
 * them. Family.Paint runs each drawing method on a fresh canvas when its picture is asked for.
 * Train and bus are painted through Thing, in coordinates of their own that begin one pixel inside
 * the picture. Beam and pillar share the columns 12 to 19 and their shading, so one fits onto the
 * other. The helicopter's four frames are painted singly and set side by side in one picture.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Train, bus and helicopter with their ways.</summary>
sealed class Vehicles : Family
{
    const string Set = "common2";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 49, "train", 46, 28, Train),
        Paint(Set, 51, "road-beam", 32, 16, RoadBeam),
        Paint(Set, 52, "pillar", 32, 48, canvas => Pillar(canvas, 47)),
        Paint(Set, 53, "pillar-foot", 32, 48, PillarFoot),
        Paint(Set, 54, "tunnel", 32, 48, Tunnel),
        Paint(Set, 66, "helicopter", 136, 20, Helicopters),
        Paint(Set, 107, "bus", 41, 20, Bus),
        Paint(Set, 108, "bus-road", 32, 32, Road),
    ];

    static void Train(Canvas canvas) => canvas.Thing(1, 1, 44, 26, car =>
    {
        car.Plate(0, 0, 44, 23, Slate1);
        car.Row(1, 42, 0, White);
        car.Row(0, 43, 1, White);
        car.Fill(0, 13, 44, 3, Gold3);
        car.Row(0, 43, 13, Gold2);
        car.Row(0, 43, 19, Slate2);
        car.Row(0, 43, 20, Slate3);
        foreach (int x in (int[])[2, 31])
        {
            car.Fill(x, 4, 11, 7, Sky2);
            car.Row(x, x + 10, 4, Navy);
            car.Column(x, 4, 10, Navy);
            // A glint two pixels wide that falls to the left, from row 5 to row 9.
            for (int i = 0; i < 5; i++)
            {
                car[x + 8 - i, 5 + i] = White;
                car[x + 9 - i, 5 + i] = Sky0;
            }
        }
        // The doors come after the gold stripe and break it.
        car.Fill(16, 3, 12, 17, Slate2);
        car.Column(16, 3, 19, Slate3);
        car.Column(22, 3, 19, Slate4);
        foreach (int x in (int[])[17, 23])
        {
            car.Fill(x, 5, 4, 7, Sky2);
            car[x + 2, 6] = White;
        }
        car.Fill(2, 21, 40, 2, Slate4);
        // The wheels start level with the underframe but are two rows higher, so they stick out
        // below it.
        foreach (int x in (int[])[5, 12, 28, 35]) car.Fill(x, 21, 4, 4, Night);
    }, shadow: false);

    static void Rail(Canvas canvas, int y)
    {
        canvas.Fill(0, y, 32, 2, Slate3);
        canvas.Row(0, 31, y, Slate2);
        // Fills everything below the rail; 48 is the height of the tunnel picture and has to
        // change with it.
        canvas.Fill(0, y + 2, 32, 48 - y - 2, Slate4);
        for (int x = 1; x < 32; x += 6) canvas.Fill(x, y + 2, 3, 2, Wood3);
        canvas.Row(0, 31, y + 6, Ink);
    }

    static void Tunnel(Canvas canvas)
    {
        canvas.Fill(Night);
        canvas.Fill(0, 0, 32, 4, Slate4);
        canvas.Row(0, 31, 0, Ink);
        canvas.Row(0, 31, 4, Ink);
        for (int x = 0; x < 32; x += 16)
        {
            // The posts stop on row 33, right above the rail that begins on 34.
            canvas.Column(x, 5, 33, Slate4);
            canvas.Column(x + 1, 5, 33, Ink);
        }
        canvas.Row(6, 11, 7, Gold1);
        canvas.Row(5, 12, 8, Gold2);
        Rail(canvas, 34);
    }

    static void Road(Canvas canvas)
    {
        canvas.Row(0, 31, 28, Slate1);
        canvas.Row(0, 31, 29, Slate3);
        canvas.Row(0, 31, 30, Slate4);
        canvas.Row(0, 31, 31, Ink);
        // Dashes of eight in steps of 16 lie at 4 and 20, so they stay even when pieces 32 wide
        // are joined. The rows above 28 are left clear.
        for (int x = 4; x < 32; x += 16) canvas.Row(x, x + 7, 30, Gold2);
    }

    static void RoadBeam(Canvas canvas)
    {
        canvas.Fill(0, 0, 32, 5, Slate3);
        canvas.Row(0, 31, 0, Slate2);
        canvas.Row(0, 31, 5, Ink);
        for (int x = 0; x < 32; x++) if (x % 16 is 7 or 8) canvas.Column(x, 1, 4, Slate4);
        // Narrows from 16 pixels to eight and ends on columns 12 to 19, those of the pillar; the
        // light and dark edges below meet the pillar's bands in the same way.
        canvas.Spans(8, 6, Slate3, "0-15 1-14 2-13 3-12 4-11 4-11 4-11 4-11 4-11 4-11");
        canvas.Spans(8, 6, Slate2, "0-1 1-2 2-3 3-4 4-5 4-5 4-5 4-5 4-5 4-5");
        canvas.Spans(8, 6, Slate4, "14-15 13-14 12-13 11-12 10-11 10-11 10-11 10-11 10-11 10-11");
    }

    static void Pillar(Canvas canvas, int foot)
    {
        canvas.Fill(12, 0, 8, foot + 1, Slate3);
        canvas.Fill(12, 0, 2, foot + 1, Slate2);
        canvas.Fill(18, 0, 2, foot + 1, Slate4);
        // Joints lie on rows 11, 27 and 43. A picture of 48 rows holds three steps of 16, so the
        // spacing goes on when pillars are stacked.
        for (int y = 11; y <= foot; y += 16) canvas.Row(12, 19, y, Slate4);
    }

    static void PillarFoot(Canvas canvas)
    {
        // The shaft ends on row 34, one row inside the socket that starts on 33, so no gap can
        // show between them.
        Pillar(canvas, 34);
        canvas.Thing(9, 33, 14, 7, socket =>
        {
            socket.Fill(0, 0, 14, 7, Slate2);
            socket.Row(0, 13, 0, White);
            socket.Column(13, 1, 6, Slate3);
            socket.Row(0, 13, 6, Slate3);
        });
    }

    /// <summary>Two rotor positions facing left, the same facing right, both lit from the left.</summary>
    static void Helicopters(Canvas canvas)
    {
        for (int frame = 0; frame < 4; frame++)
        {
            // Frames 0 and 1 face left, 2 and 3 right; the even ones have the wide rotor. At 34
            // pixels each, four frames fill the width of 136.
            bool toRight = frame >= 2;
            var craft = new Canvas(32, 18);
            Helicopter(craft, frame % 2 == 0, toRight);
            canvas.Put(craft.Framed(), frame * 34, 2);
        }
    }

    static void Helicopter(Canvas craft, bool wide, bool toRight)
    {
        // The body gets a canvas of its own so that it can be mirrored as a whole, while the rotor
        // is added afterwards in place.
        var body = new Canvas(32, 18);
        body.Spans(0, 4, Red2, "6-14 4-16 3-18 2-30 1-31 1-30 1-19 2-18 4-16");
        body.Spans(0, 4, Red1, "7-13 5-8 . 20-29");
        // A dot leaves a row out, so this shade begins on the fifth row, 8.
        body.Spans(0, 4, Red3, ". . . . 20-31 19-21 16-19 3-18 5-15");
        body.Spans(0, 8, White, "1-20 1-19");
        body.Spans(2, 5, Sky2, "3-8 2-8 1-8 0-8");
        body.Spans(2, 5, Sky0, "4-5 3-4 2-3 1-2");
        body.Fill(13, 6, 4, 3, Sky2);
        body.Column(29, 3, 9, Gold2);
        body.Column(30, 3, 9, Gold3);
        body.Row(11, 12, 3, Slate4);
        body.Row(11, 12, 2, Slate4);
        body.Spans(2, 13, Slate4, "4,14 4,14 0-17");
        craft.Put(body, 0, 0, mirrored: toRight);
        // Mirroring 32 columns turns x into 31 - x, so the hub moves from 12 to 19. Twelve pixels
        // to either side then give 0 to 24 or 7 to 31, just inside the canvas.
        int hub = toRight ? 19 : 12;
        if (wide) craft.Row(hub - 12, hub + 12, 1, Slate3);
        else
        {
            craft.Row(hub - 6, hub + 6, 1, Slate2);
            craft.Row(hub - 2, hub + 2, 0, Slate3);
        }
    }

    /// <summary>Open on top: guests look out over the side.</summary>
    static void Bus(Canvas canvas)
    {
        canvas.Thing(1, 1, 39, 18, bus =>
        {
            bus.Fill(0, 4, 39, 11, Teal2);
            bus.Row(0, 38, 4, Mint1);
            bus.Fill(0, 0, 4, 5, Sky2);
            bus.Dots(White, (1, 3), (2, 2), (3, 1));
            bus.Column(0, 0, 4, Teal3);
            bus.Row(4, 38, 2, Slate1);
            for (int x = 8; x < 39; x += 6) bus.Column(x, 2, 3, Slate2);
            bus.Fill(0, 9, 39, 3, Cream1);
            bus.Row(0, 38, 10, Red2);
            bus.Fill(0, 13, 39, 2, Teal3);
            for (int x = 11; x < 36; x += 7)
            {
                bus.Fill(x, 5, 6, 4, Sky2);
                bus.Dots(White, (x + 4, 5), (x + 3, 6), (x + 2, 7));
            }
            // The door covers the stripes painted before it, so it has to follow them.
            bus.Fill(3, 5, 6, 10, Teal3);
            bus.Fill(4, 6, 4, 8, Sky1);
            bus.Fill(0, 11, 1, 2, Gold1);
            bus.Fill(38, 11, 1, 2, Red3);
            foreach (int x in (int[])[10, 28])
            {
                // Seven rows from 11 reach row 17, the lowest of the 18, so the bus stands on its
                // wheels.
                bus.Ellipse(x, 11, 7, 7, Ink);
                bus.Fill(x + 2, 13, 3, 3, Slate2);
                bus[x + 2, 13] = White;
            }
        }, shadow: false);
    }
}
