/*
 * Checks that an Id is compared by its number alone, can name the field that holds it and survives
 * being stored, and that a CommonControl turns a program's objects into numbers and back. Guests
 * plays that control: StreamUtil uses it once it is set on the program, and events sent through
 * CommonControl end in its OnEvent.
 */
namespace Brenquist.Framework.Tests.host;

public class IdTests
{
    /// <summary>
    /// The field names are part of the expected texts, so renaming Walk or Run breaks a test. Walk
    /// is given no type and still finds its class.
    /// </summary>
    static readonly Id Walk = new(3);
    static readonly Id Run = new(4, typeof(IdTests));

    [Fact]
    public void KnowsTheFieldThatHoldsIt()
    {
        Assert.Equal("Brenquist.Framework.Tests.host.IdTests.3", Walk.Key);
        Assert.Equal(("IdTests.Walk(3)", "IdTests.Run(4)", "Unknown(-1)"), ($"{Walk}", $"{Run}", $"{Id.Empty}"));
        Assert.Equal(("", ""), (Id.Empty.Type, Id.Empty.Key));
        Assert.Equal((3, "CommonControl.EVT_BROWSER(3)"), (CommonControl.EVT_BROWSER, $"{CommonControl.EVT_BROWSER}"));
    }

    [Fact]
    public void TheNumberAloneCounts()
    {
        var three = new Id(3, null);
        // Comparing with null on either side must give an answer and not throw.
        Id? none = null;
        Assert.True(three == Walk);
        Assert.True(three == 3);
        Assert.True(three.Equals(3));
        Assert.True(three != Run);
        Assert.True(none == null);
        Assert.True(three != none);
        Assert.True(none != 3);
        Assert.Equal(Walk.GetHashCode(), three.GetHashCode());
    }

    [Fact]
    public void IsStoredWithItsTexts()
    {
        var bytes = new ByteArrayOutputStream();
        Walk.Serialize(bytes);
        var read = new Id();
        read.Deserialize(new ByteArrayInputStream(bytes.ToByteArray()));
        Assert.Equal((Walk.Name, Walk.Type, 3), (read.Name, read.Type, read.Value));
        // Asks for the very same string object, not just for equal text.
        Assert.Same(Walk.Key, read.Key);
    }

    sealed class Guests : CommonControl
    {
        public readonly List<string> Names = ["Aoi", "Ren"];
        public string? Heard;

        public override int ToId<T>(T data) => data is string name ? Names.IndexOf(name) : -1;
        /// <summary>
        /// Names[-1] would throw, yet a stored -1 is expected to be read as null.
        /// </summary>
        public override T? FromId<T>(int id) where T : class => Names[id] as T;
        protected override void OnEvent(Id evtId, int value, Dictionary<string, object?> param) =>
            Heard = $"{evtId.Name} {value} {string.Join(',', param)}";
    }

    [Fact]
    public void TheProgramNumbersItsObjectsAndHearsOfEvents()
    {
        using var program = new Program().Begin();
        var bytes = new ByteArrayOutputStream();
        // Written before the control is set, so even a known name is stored as -1. Afterwards
        // "Ren" becomes its index 1, and null stays -1.
        StreamUtil.WriteId(bytes, "Ren");
        var guests = new Guests();
        program.SetCommonControl(guests);
        foreach (string? name in new[] { "Ren", null }) StreamUtil.WriteId(bytes, name);
        Assert.Equal("FFFFFFFF" + "00000001" + "FFFFFFFF", Convert.ToHexString(bytes.ToByteArray()));
        var stream = new ByteArrayInputStream(bytes.ToByteArray());
        Assert.Equal([null, "Ren", null], Enumerable.Range(0, 3).Select(_ => StreamUtil.ReadId<string>(stream)));

        // What follows the 7 is read in pairs of key and value. The pair with the null key is
        // dropped, while "b" is kept with its null value.
        CommonControl.DoEvent(CommonControl.EVT_EXIT, 7, "a", 1, null, 2, "b", null);
        Assert.Equal("EVT_EXIT 7 [a, 1],[b, ]", guests.Heard);
    }
}
