/*
 * Checks writing, listing, measuring, reading and deleting by name on three writable media, then
 * folders in the data folder and the choice among variants of packaged files. Each test creates
 * its Files first and disposes them at the end, and the storage calls in between rely on them.
 */
namespace Brenquist.Framework.Tests;

public class StorageTests
{
    [Theory]
    [InlineData(Storage.MEDIA_DATAFOLDER)]
    [InlineData(Storage.MEDIA_RECORDSTORE)]
    [InlineData(Storage.MEDIA_HEAP)]
    public void FilesAreKeptUnderTheirNames(int media)
    {
        using var files = new Files();
        var storage = Storage.Open(media, true, null)!;
        storage.Write("b", [1]);
        // Null content makes an empty file. Its size is 0, while a missing file has size -1.
        storage.Write("sub/a.dat", null);
        storage.Write("b", [1, 2]);
        Assert.Equal(["b", "sub/a.dat"], storage.GetFiles()!);
        Assert.Equal((2, 0, -1), (storage.GetSize("b"), storage.GetSize("sub/a.dat"), storage.GetSize("?")));
        Assert.Equal([1, 2], Storage.Read(media, true, "b")!);
        storage.Delete("b");
        // Deleting a name that is already gone does no harm.
        storage.Delete("b");
        storage.Delete("sub/a.dat");
        Assert.Null(storage.Read("b"));
        Assert.False(Storage.Exists(media, "b"));
        Assert.Empty(storage.GetFiles()!);
    }

    [Fact]
    public void FoldersAreMadeAndTakenAwayAndNeverLeft()
    {
        using var files = new Files();
        Storage.Write(Storage.MEDIA_DATAFOLDER, true, "atlas/", null);
        Assert.True(Storage.Exists(Storage.MEDIA_DATAFOLDER, "atlas/"));
        Storage.Write(Storage.MEDIA_DATAFOLDER, true, "atlas/a.png", [1]);
        // A name ending in a slash is a folder, and deleting it takes the file inside along.
        Storage.Delete(Storage.MEDIA_DATAFOLDER, "atlas/");
        Assert.Empty(Storage.Open(Storage.MEDIA_DATAFOLDER, true, null)!.GetFiles()!);
        // A name that climbs out of the data folder is refused.
        Assert.Throws<ArgumentException>(() => Storage.Write(Storage.MEDIA_DATAFOLDER, true, "../saves/k0000", [1]));
        Assert.Null(Storage.Open(0, true, null));
    }

    [Fact]
    public void PackagedFilesHaveVariants()
    {
        using var files = new Files(("list.txt", [1]), ("drawable-mdpi/a.png", [2]), ("a.png", [3]), ("drawable-xhdpi/only.png", [4]), ("img/common.dat", [5]));
        Encrypter.SetEncryptionKey([0xFF]);
        AssetReader.SetSecurity(true);
        (string Name, int Content)[] cases = [("list.txt", 1), ("a.png", 2), ("a.gif", 2), ("only.png", 4), ("img/common.dat", 5)];
        // The variant in drawable-mdpi (2) wins over the plain a.png (3), and a.gif finds that
        // same picture despite its other extension.
        Assert.All(cases, file => Assert.Equal([(byte)file.Content], Storage.Read(Storage.MEDIA_RESOURCE, false, file.Name)!));
        Assert.True(AssetReader.Exist("only.png"));
        Assert.False(AssetReader.Exist("list.bin"));
        // Writing to packaged files changes nothing: the next read still gives 1, not 9.
        Storage.Write(Storage.MEDIA_RESOURCE, false, "list.txt", [9]);
        Assert.Equal(1, AssetReader.GetInputStream("list.txt")!.Read());
    }
}
