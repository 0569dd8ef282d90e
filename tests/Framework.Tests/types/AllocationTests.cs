namespace Brenquist.Framework.Tests.types;

/// <summary>What every frame and every step of the simulation does thousands of times leaves nothing to collect.</summary>
public class AllocationTests
{
    static readonly Vector<string> List = ["a", "b", "c"];
    static readonly FastVector<string> Short = ["a", "b", "c"];
    static readonly Matrix Matrix = new();
    static readonly float[] Points = [1, 2, 3, 4], Cross = new float[2];
    static readonly ByteArrayInputStream Input = new(new byte[64]);
    static readonly ByteArrayOutputStream Output = new(64);
    static readonly DataInputStream Typed = new(Input);
    static float sum;

    public static TheoryData<string, Action> Paths => new()
    {
        { "lists", () =>
        {
            for (int i = 0; i < List.Size(); i++) sum += List.ElementAt(i).Length;
            foreach (string s in List) sum += s.Length;
            foreach (string s in Short) sum += s.Length;
            sum += List.IndexOf("c") + Short.IndexOfFast("c");
        } },
        { "matrices", () =>
        {
            Matrix.SetTranslate(1, 2).PostConcat(Matrix.RotateTemporary(30, 1, 2)).PreConcat(Matrix.ScaleTemporary(2, 2, 1, 1)).PreTranslate(1, 1);
            Matrix.MapPoints(Points);
        } },
        { "hits", () =>
        {
            sum += FastMath.Sin(30) + Graph.Easing(0, 100, 10, 5, 50) + RuvodMath.VecToAngle(1, 2);
            var hit = RuvodMath.CheckHitLine(new PointF(0, 0, 0), new(10, 10, 0), new(0, 10, 0), new(10, 0, 0));
            if (hit.IsHit && RuvodMath.CheckHitLine(0f, 0, 10, 10, 0, 10, 10, 0, Cross) && RuvodMath.CheckHitRect(new RectF(0, 0, 1, 1), new(1, 1, 1, 1))) sum++;
            if (new Point(1, 2, 3) == new Point(1, 2, 3)) sum++;
        } },
        { "streams", () =>
        {
            Input.Position = 0;
            sum += Input.Read() + Typed.ReadShort() + Typed.ReadInt() + Typed.ReadLong();
            Output.Wrapped!.Position = 0;
            Output.Write(1);
        } },
    };

    [Theory, MemberData(nameof(Paths))]
    public void HotPathsAllocateNothing(string name, Action path)
    {
        for (int i = 0; i < 100; i++) path();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10_000; i++) path();
        long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Assert.True(bytes == 0, $"{name}: {bytes} bytes in 10,000 rounds");
    }
}
