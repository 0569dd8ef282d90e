using ruvod.common.ver;
using ruvod.vavoz.m3d4.util3d;

namespace Brenquist.Framework.Tests.io;

/// <summary>Values, arrays and objects by their type, and the versions of what is stored.</summary>
public class ObjectStreamTests
{
    static string Written(Action<OutputStream> write)
    {
        var stream = new ByteArrayOutputStream();
        write(stream);
        return Convert.ToHexString(stream.ToByteArray());
    }

    static InputStream Stream(string hex) => new ByteArrayInputStream(Convert.FromHexString(hex.Replace(" ", "")));

    enum Small : byte { One = 1 }

    public static TheoryData<Type, object?, string> Values => new()
    {
        { typeof(bool), true, "01" },
        { typeof(byte), (byte)0xFE, "FE" },
        { typeof(sbyte), (sbyte)-2, "FE" },
        { typeof(short), (short)-2, "FFFE" },
        { typeof(ushort), (ushort)0xFFFE, "FFFE" },
        { typeof(int), -2, "FFFFFFFE" },
        { typeof(uint), 0xFFFFFFFE, "FFFFFFFE" },
        { typeof(long), -2L, "FFFFFFFFFFFFFFFE" },
        { typeof(ulong), 2UL, "0000000000000002" },
        { typeof(float), 1f, "3F800000" },
        { typeof(double), 1d, "3FF0000000000000" },
        { typeof(string), "abc", "00000003 616263" },
        { typeof(string), null, "FFFFFFFF" },
        { typeof(FixedFloat), new FixedFloat(1), "0000000000000064" },
        { typeof(DayOfWeek), DayOfWeek.Friday, "00000005" },
        { typeof(Point), new Point(1, 2, 3), "01 00000001 00000002 00000003" },
        { typeof(Id), null, "00" },
        { typeof(int[]), null, "00" },
        { typeof(int[]), new[] { 7 }, "01 00000001 00000007" },
        { typeof(int[][]), new[] { new[] { 7 }, [], null }, "01 00000003 00000001 00000007 00000000 FFFFFFFF" },
        { typeof(bool[]), new[] { true, false }, "01 00000002 01 00" },
        { typeof(string[]), new[] { null, "abc" }, "01 00000002 FFFFFFFF 00000003 616263" },
        { typeof(FixedFloat[]), new[] { new FixedFloat(1) }, "01 00000001 0000000000000064" },
        { typeof(DayOfWeek[]), new[] { DayOfWeek.Monday }, "01 00000001 00000001" },
        { typeof(Id?[]), new[] { new Id(7, null), null }, "01 00000002 01 00000007 556E6B6E6F776E 00000000 00000001 37 00000007 00" },
    };

    [Theory, MemberData(nameof(Values))]
    public void EachKindHasItsBytes(Type type, object? value, string hex)
    {
        Assert.Equal(hex.Replace(" ", ""), Written(os => Assert.True(StreamUtil.WriteObject(os, value, type))));
        var stream = Stream(hex);
        Assert.Equal(value, StreamUtil.ReadObject(stream, type));
        Assert.Equal(0, stream.Available());
        if (hex.Length > 2) Assert.Throws<EOFException>(() => StreamUtil.ReadObject(Stream(hex[..^2]), type));
    }

    [Fact]
    public void DamagedArraysEndInNamedErrors()
    {
        Point[][] values = [[new(1, 2, 3), new(4, 5, 6)], []];
        foreach (int width in new[] { 1, 2, 4, 8 })
        {
            string hex = Written(os => StreamUtil.WriteArray(os, values, width));
            Damage.Try(Convert.FromHexString(hex), data => StreamUtil.ReadArray<Point[][]>(new ByteArrayInputStream(data), width));
        }
    }

    [Fact]
    public void OtherTypesAreRefused()
    {
        Assert.Equal("", Written(os => Assert.False(StreamUtil.WriteObject(os, DateTime.Now, typeof(DateTime)))));
        Assert.Equal("StreamUtil.ReadArray : unsupported by System.DateTime",
            Assert.Throws<ArgumentException>(() => StreamUtil.ReadObject(Stream("00"), typeof(DateTime))).Message);
        Assert.Equal("StreamUtil.WriteArray : unsupported by System.DateTime",
            Assert.Throws<ArgumentException>(() => Written(os => StreamUtil.WriteArray(os, new DateTime[1], 4))).Message);
        Assert.Throws<ArgumentException>(() => Written(os => StreamUtil.WriteArray(os, new int[2, 2], 4)));
        Assert.Throws<InvalidCastException>(() => Written(os => StreamUtil.WriteObject(os, 1L, typeof(int))));
        Assert.Throws<InvalidCastException>(() => Written(os => StreamUtil.WriteObject(os, Small.One, typeof(Small))));
    }

    [Fact]
    public void ArraysOfArraysKeepTheWidthOfLengths()
    {
        int[][] rows = [[7], []];
        string hex = Written(os => StreamUtil.WriteArray(os, rows, 1));
        Assert.Equal("0201" + "00000007" + "00", hex);
        Assert.Equal(rows, StreamUtil.ReadArray<int[][]>(Stream(hex), 1));
        Assert.Equal("000000000100000001" + "00000007", Written(os => StreamUtil.WriteDoubleIntArray(os, [[7]])));
        Assert.Equal("01", Written(os => StreamUtil.WriteDoubleIntArray(os, null)));
    }

    [Fact]
    public void ObjectsAreReadIntoExistingOnes()
    {
        var vector = new Vector3D(1, 2, 3);
        string hex = Written(os => StreamUtil.WriteObject(os, vector));
        var target = new Vector3D();
        Assert.Same(target, StreamUtil.ReadObject(Stream(hex), target));
        Assert.Equal((1f, 3f), (target.x_, target.z_));
        Assert.Equal(2, StreamUtil.ReadObject<Vector3D>(Stream(hex))!.y_);
        Assert.Same(target, StreamUtil.ReadObject(Stream(""), target));
        Assert.Null(StreamUtil.ReadObject(Stream("00"), target));
    }

    [Fact]
    public void EmptyValuesAreWrittenByTheirNumbers()
    {
        var cylinder = StreamUtil.ReadCylinder(Stream("00000001 00000002 00000003 00000004 00000005"));
        Assert.True(cylinder == new Cylinder(1, 2, 3, 4, 5));
        Assert.Equal("000000010000000200000003" + "00000004" + "00000005", Written(os => StreamUtil.WriteCylinder(os, cylinder)));
        Assert.Equal(new string('0', 24), Written(os => StreamUtil.WritePoint(os, Point.Null)));
        Assert.Equal(-2.5f, StreamUtil.ReadVector3D_iOS_OLD(Stream("00000000 FFFF9E58 00000000")).y_);
    }

    [Theory]
    [InlineData("564552 00000005 01", 5, 1)]
    [InlineData("564552 00000400 01", 0, 8)]
    [InlineData("564552 FFFFFFFF 01", 0, 8)]
    [InlineData("564553 00000005 01", 0, 8)]
    [InlineData("564552 000005", 0, 6)]
    public void AMarkTellsTheVersion(string hex, int version, int left)
    {
        var stream = new DataInputStream(Stream(hex));
        using (var scope = StreamUtil.ReadVersion(stream))
        {
            Assert.Equal((version, left), (stream.Version, stream.Available()));
            stream.PushVersion(9);
            scope.Dispose();
        }
        Assert.Equal(version, stream.Version);
        if (version > 0) Assert.StartsWith(Written(os => StreamUtil.WriteVersion(os, version)), hex.Replace(" ", ""));
    }

    [Fact]
    public void StepsForTheEndRunOncePerGroup()
    {
        var ran = new List<int>();
        StreamUtil.AddFinalDeserialize(() => ran.Add(1));
        StreamUtil.PushFinalDeserialize();
        StreamUtil.AddFinalDeserialize(() => StreamUtil.AddFinalDeserialize(() => ran.Add(3)));
        StreamUtil.AddFinalDeserialize(() => ran.Add(2));
        StreamUtil.PopFinalDeserialize();
        Assert.Equal([2, 3], ran);
        StreamUtil.PopFinalDeserialize();
        Assert.Equal([2, 3], ran);
        StreamUtil.ExecuteFinalDeserialize();
        StreamUtil.ExecuteFinalDeserialize();
        Assert.Equal([2, 3, 1], ran);
    }

    [Fact]
    public void OlderDataTellsItsVersionWhileItIsRead()
    {
        var version = new VersionCode(3);
        Assert.Equal([0, 0, 0, 3], version.OpenWrite().ToByteArray());
        var outer = version.OpenRead([0, 0, 0, 1, 77]);
        using (var inner = version.OpenRead([0, 0, 0, 2]))
        {
            Assert.Equal(2, version.Version);
            Assert.Equal([0, 0, 0, 2], version.OpenWrite().ToByteArray());
        }
        Assert.Equal((1, 77), (version, outer.Read()));
        outer.Dispose();
        outer.Dispose();
        Assert.Equal(3, version.Version);
        Assert.Contains("データバージョン[4] > アプリバージョン[3]", Assert.Throws<RuvodException>(() => version.OpenRead([0, 0, 0, 4])).Message);
        Assert.Throws<EOFException>(() => version.OpenRead([0, 0]));
        Assert.Equal(3, version.Version);
    }
}
