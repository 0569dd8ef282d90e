namespace system;

public static class Boxes
{
    public static void FillRect2(Graphics g, int x, int y, int w, int h, int c1, int c2) => throw new NotImplementedException();
    public static void FillRect3(Graphics g, int x, int y, int w, int h, int c1, int c2, int c3) => throw new NotImplementedException();
    public static void DrawDotLine(Graphics g, int x1, int y1, int x2, int y2, int c) => throw new NotImplementedException();
    public static void DrawGradation(Graphics g, int x, int y, int offset, int w, int h, int from, int to) => throw new NotImplementedException();
    public static void Page(Graphics g, int lower, Action body) => throw new NotImplementedException();
    public static void Button(Graphics g, int x, int y, Seb sheet, int value) => throw new NotImplementedException();
}
