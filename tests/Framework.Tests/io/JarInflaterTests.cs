using System.Reflection;
using System.Text;

namespace Brenquist.Framework.Tests;

public class JarInflaterTests
{
    internal static byte[] Archive(params (string Name, string Content)[] files) =>
        Archives.Make([.. files.Select(file => (file.Name, Encoding.UTF8.GetBytes(file.Content)))]);

    static string? Text(JarInflater jar, string name) => jar.GetData(name) is { } data ? Encoding.UTF8.GetString(data) : null;

    [Fact]
    public void FilesAreFoundByTheirNamesAndVariants()
    {
        using var files = new Files();
        using var jar = new JarInflater(Archive(("Img/A.PNG", "a"), ("x.png", "plain"), ("drawable-mdpi/x.png", "fine"), ("y.ogg", "y"), ("z.gif", "z"), ("list.txt", "1\r\n\n2")));
        (string Name, string? Content)[] cases =
            [("img/a.png", "a"), ("IMG/a.png", "a"), ("x.png", "fine"), ("x.gif", "fine"), ("y.mld", "y"), ("z.png", null), ("z.gif", null), ("?", null)];
        Assert.All(cases, file =>
        {
            Assert.Equal(file.Content, Text(jar, file.Name));
            Assert.Equal(file.Content != null, jar.Exist(file.Name));
            Assert.Equal(file.Content?.Length ?? -1, jar.GetSize(file.Name));
        });
        Assert.Equal(["1\r", "", "2"], StringUtil.LoadStringArray(jar, "list.txt")!);
        Assert.Equal(["1\r", "2"], StringUtil.LoadStringArray(jar, "list.txt", true)!);
        Assert.Null(StringUtil.LoadStringArray(jar, "?"));
        Assert.Equal("img/a.png", jar.GetFiles()![0]);
        jar.Close();
        Assert.False(jar.Exist("x.png"));
    }

    [Fact]
    public void AFolderServesLooseFilesBeforeItsArchive()
    {
        using var files = new Files(("sound/snd.txt", [1]), ("sound/a.ogg.bytes", [2]), ("sound.dat", Archive(("a.ogg", "old"), ("b.ogg", "b"))));
        using var jar = new JarInflater("sound");
        Assert.Equal([1], jar.GetData("snd.inf")!);
        Assert.Equal([2], jar.GetData("a.ogg")!);
        Assert.Equal("b", Text(jar, "b.ogg"));
        Assert.Equal((true, false, 1L), (jar.Exist("a.ogg"), jar.Exist("b.ogg"), jar.GetSize("a.ogg")));
    }

    /// <summary>A module that carries one archive in itself.</summary>
    sealed class Module(byte[] archive) : Assembly
    {
        public override string[] GetManifestResourceNames() => ["Module.other.dat.txt", "Module.res.dat.bytes"];
        public override Stream? GetManifestResourceStream(string name) => name == "Module.res.dat.bytes" ? new MemoryStream(archive) : null;
    }

    [Fact]
    public void AModulesArchiveMayBeReplacedFileByFile()
    {
        using var files = new Files(("lib/res/a.txt", "new"u8.ToArray()), ("loose.dat", Archive(("c", "c"))));
        var module = new Module(Archive(("a.txt", "a"), ("b.txt", "b")));
        using var jar = new JarInflater(module, "res.dat");
        Assert.Equal(("new", "b", 3L), (Text(jar, "a.txt"), Text(jar, "b.txt"), jar.GetSize("a.txt")));
        Assert.Equal("c", Text(new JarInflater(module, "loose.dat"), "c"));
        Assert.Contains("\"none.dat\"", Assert.Throws<IOException>(() => new JarInflater(module, "none.dat")).Message);
    }

    [Fact]
    public void AnArchivesFirstNumberMeansNothing()
    {
        using var files = new Files();
        byte[] archive = Archive(("a.txt", "a"));
        archive[2] = 7;
        Assert.Equal("a", Text(new(archive), "a.txt"));
    }

    [Fact]
    public void DamagedArchivesEndInErrors()
    {
        using var files = new Files();
        Damage.Try(Archive(("a.txt", "content"), ("sub/b", ""), ("店", "abc")), data =>
        {
            using var jar = new JarInflater(data);
            foreach (string name in jar.GetFiles()!) jar.GetData(name);
        });
        byte[] compressed = Archive(("a", "content"));
        compressed[^(1 + sizeof(int) + "content".Length)] = 1;
        Assert.Throws<IOException>(() => new JarInflater(compressed).GetData("a"));
    }
}
