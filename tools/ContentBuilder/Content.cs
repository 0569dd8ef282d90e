using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Sound;

namespace Brenquist.ContentBuilder;

/// <summary>What the folder <c>Data</c> consists of.</summary>
static class Content
{
    public static Part[] Parts(Sources sources)
    {
        string packer = sources.Code("Packing");
        return
        [
            new("pictures", [sources.Art, sources.Code("Art"), packer], () => Pictures(sources)),
            new("sounds", [sources.Sound, sources.Code("Sound"), packer], () => SoundFolder.Make(Soundtrack.Tunes)),
        ];
    }

    static IEnumerable<(string File, byte[] Data)> Pictures(Sources sources)
    {
        var sets = new PictureSets(sources.Art, Catalogue.Pictures, Catalogue.Sheets);
        return sets.Names.AsParallel().AsOrdered().Select(set => Packaged(set + ".dat", sets.Pack(set)));
    }

    /// <summary>The game deciphers archives that lie directly in its folder.</summary>
    static (string File, byte[] Data) Packaged(string name, byte[] archive)
    {
        Encrypter.Encode(archive, cfg.RecordKey.GetBytes());
        return (name, archive);
    }
}
