using static ruvod.vavoz.ui.Seb;

namespace main;

// Drawing kit: what no screen draws with.
public partial class AppData
{
    const int PlainDigitWidth = 8;

    static readonly int SelectedLabel = Graphics.GetColorOfRGB(205, 235, 111),
        MeterGround = Graphics.GetColorOfRGB(64, 64, 64), MeterBar = Graphics.GetColorOfRGB(32, 32, 32), MeterFill = Graphics.GetColorOfRGB(64, 255, 128),
        ScrollLine = Graphics.GetColorOfRGB(78, 85, 205), ScrollThumb = Graphics.GetColorOfRGB(53, 23, 216);

    readonly int[] tmpInt4_ = new int[4];

    /// <summary>Inside; the edges are not.</summary>
    public static bool ColRect(int x, int y, int left, int top, int right, int bottom) => left < x && x < right && top < y && y < bottom;

    /// <summary>Whether two rectangles meet; touching edges count.</summary>
    public static bool ColRect(int left1, int top1, int right1, int bottom1, int left2, int top2, int right2, int bottom2) =>
        right1 >= left2 && bottom1 >= top2 && left1 <= right2 && top1 <= bottom2;

    public static bool ColRect(float left1, float top1, float right1, float bottom1, float left2, float top2, float right2, float bottom2) =>
        right1 >= left2 && bottom1 >= top2 && left1 <= right2 && top1 <= bottom2;

    /// <summary>A zone may reach over midnight.</summary>
    public static bool CheckTimeZone(int time, int start, int end) =>
        start <= end ? start <= time && time < end : time >= start || time < end;

    /// <summary>A row of thin bars that fill up one after the other.</summary>
    public void DrawMeter(Graphics g, int x, int y, int value, int max, int scaleNum, bool reverse, int anchor, int height = 12)
    {
        int width = 2 * scaleNum + 3;
        if ((anchor & Graphics.ANCHOR_RIGHT) != 0) x -= width;
        else if ((anchor & Graphics.ANCHOR_CENTER) != 0) x -= width / 2;
        g.SetColor(Graphics.BLACK);
        g.FillRect(x, y, width, height - 4);
        bool ground = height >= 9;
        if (ground)
        {
            g.SetColor(MeterGround);
            g.FillRect(x + 1, y + 1, width - 2, height - 6);
        }
        int top = ground ? y + 2 : y + 1, barHeight = ground ? height - 8 : height - 6, per = max / scaleNum;
        for (int i = 0; i < scaleNum; i++)
        {
            int barX = x + 2 + 2 * (reverse ? scaleNum - 1 - i : i);
            g.SetColor(MeterBar);
            g.FillRect(barX, top, 1, barHeight);
            int fill = Math.Min((value - i * per) * barHeight / per, barHeight);
            if (fill < 1) continue;
            g.SetColor(MeterFill);
            g.FillRect(barX, top + barHeight - fill, 1, fill);
        }
    }

    /// <summary>A label with a highlight of a fixed width, in the context's colour.</summary>
    public int[] DrawCommand(Graphics g, string str, int x, int y, int w, int anchor, bool active, bool cursor, FormBase? form, int frame)
    {
        var (px, py, _, height) = Place(g, str, x, y, anchor);
        if (active) g.FillRect(x - w / 2, py - 1, w, height + 2, SelectedLabel);
        g.DrawString(str, px, py);
        return Area(x - w / 2, py - 1, w, height + 2);
    }

    /// <summary>A frame whose cells show picture <paramref name="ucnt"/> of a row of equal pictures.</summary>
    public void DrawSeb(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int ucnt)
    {
        for (int i = 0; i < seb?.GetLayersNum(); i++)
            if (seb.GetSprite(frame, i) is { } cell) DrawCell(g, x, y, cell, GetPicture(imgs, cell), ucnt * cell[SP_W], 0);
    }

    /// <summary>A frame whose cells show picture <paramref name="vcnt"/> of a column of equal pictures.</summary>
    public void DrawSebV(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int vcnt)
    {
        for (int i = 0; i < seb?.GetLayersNum(); i++)
            if (seb.GetSprite(frame, i) is { } cell) DrawCell(g, x, y, cell, GetPicture(imgs, cell), 0, vcnt * cell[SP_H]);
    }

    /// <summary>The cells' places are mirrored, their pictures aren't.</summary>
    public void DrawSebReverse(Graphics g, int x, int y, Seb? seb, int frame, Image?[] imgs)
    {
        for (int i = 0; i < seb?.GetLayersNum(); i++)
            if (seb.GetSprite(frame, i) is { } cell) DrawCell(g, x - 2 * cell[SP_TRANS_X] - cell[SP_W], y, cell, GetPicture(imgs, cell), 0, 0);
    }

    /// <summary>The whole sheet's outline around a point; the next call overwrites the array.</summary>
    public int[] GetBRectSeb(Seb seb, int x, int y, int frame)
    {
        seb.GetBoundingRect().CopyTo(tmpInt4_, 0);
        tmpInt4_[0] += x;
        tmpInt4_[1] += y;
        return tmpInt4_;
    }

    public void DrawVerticalScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange)
    {
        var (_, position, length) = GetThumb(h, value, maximum, largeChange);
        g.SetColor(ScrollLine);
        g.FillRect(x + 1, y, 1, h - 2);
        g.SetColor(ScrollThumb);
        g.FillRect(x, y, w, 1);
        g.FillRect(x, y + h - 3, w, 1);
        DrawThumb(g, x, y + position, w, length);
    }

    public void DrawHorizontallScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange)
    {
        var (_, position, length) = GetThumb(w, value, maximum, largeChange);
        g.SetColor(ScrollLine);
        g.FillRect(x, y + 1, w - 2, 1);
        g.SetColor(ScrollThumb);
        g.FillRect(x, y, 1, h);
        g.FillRect(x + w - 3, y, 1, h);
        DrawThumb(g, x + position, y, length, h);
    }

    static void DrawThumb(Graphics g, int x, int y, int w, int h)
    {
        if (w < 1 || h < 1) return;
        g.FillRect(x, y, w, h);
        g.SetColor(ScrollLine);
        g.FillRect(x, y, 1, 1);
        g.FillRect(x + w - 1, y, 1, 1);
        g.FillRect(x, y + h - 1, 1, 1);
        g.FillRect(x + w - 1, y + h - 1, 1, 1);
    }

    public void DrawVerticalScroll3(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) =>
        DrawListScroll(g, x, y, w, h, value, maximum, largeChange, GameView.VALUE_SELECT2);

    public void DrawArcRect(Graphics g, int x, int y, int w, int h, int r)
    {
        int d = 2 * r;
        g.DrawLine(x, y + r, x, y + h - r, 1);
        g.DrawLine(x + w, y + r, x + w, y + h - r, 1);
        g.DrawLine(x + r, y, x + w - r, y, 1);
        g.DrawLine(x + r, y + h, x + w - r, y + h, 1);
        g.DrawArc(x, y, d, d, 90, 90, 1);
        g.DrawArc(x, y + h - d, d, d, 180, 90, 1);
        g.DrawArc(x + w - d, y, d, d, 0, 90, 1);
        g.DrawArc(x + w - d, y + h - d, d, d, 270, 90, 1);
    }

    /// <summary>Filled in the first colour, with a border in the second.</summary>
    public void DrawFillArcRect(Graphics g, int x, int y, int w, int h, int r, int r0, int g0, int b0, int r1, int g1, int b1)
    {
        g.SetColor(r0, g0, b0);
        FillArcRect(g, x + 1, y + 1, w - 2, h - 2, r);
        g.SetColor(r1, g1, b1);
        DrawArcRect(g, x, y, w - 1, h - 1, r);
    }

    /// <param name="g">Where to draw.</param>
    /// <param name="offset_x">Left.</param>
    /// <param name="offset_y">Top.</param>
    /// <param name="width">Of the whole box.</param>
    /// <param name="height">Of the whole box.</param>
    /// <param name="colors">Red, green and blue of the outline, the body, the light edge and the dark edge.</param>
    public void Draw3DBox(Graphics g, int offset_x, int offset_y, int width, int height, int[][] colors)
    {
        int right = offset_x + width - 2, bottom = offset_y + height - 2;
        SetColor(0);
        g.DrawRect(offset_x, offset_y, width - 1, height - 1);
        SetColor(2);
        g.DrawLine(offset_x + 1, offset_y + 1, right, offset_y + 1, 1);
        g.DrawLine(offset_x + 1, offset_y + 2, offset_x + 1, bottom - 1, 1);
        SetColor(3);
        g.DrawLine(offset_x + 1, bottom, right, bottom, 1);
        g.DrawLine(right, offset_y + 2, right, bottom - 1, 1);
        SetColor(1);
        g.FillRect(offset_x + 2, offset_y + 2, width - 4, height - 4);

        void SetColor(int part) => g.SetColor(colors[part][0], colors[part][1], colors[part][2]);
    }

    public void DrawMoneyNumImageCoommnma(Graphics g, int seb, long value, int x, int y, int padding, int anchor) =>
        DrawNumImageCoommnma(g, seb, value, x, y, padding, anchor);

    /// <summary>With commas; a negative number without them, in red.</summary>
    public void DrawNumImageCoommnma(Graphics g, int seb, long value, int x, int y, int padding, int anchor)
    {
        var digits = GetDigits(value, stackalloc char[LongestNumber]);
        x = GetStart(x, PlainDigitWidth * digits.Length + WidthOfCommas(digits), anchor);
        if (value < 0)
        {
            DrawMinus(g, x - MinusWidth, y);
            DrawCharacters(g, RESCOM2_SEB_NUMBER05, digits, x, y, PlainDigitWidth);
        }
        else DrawGroups(g, seb, digits, x, y, PlainDigitWidth);
    }
}
