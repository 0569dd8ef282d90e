using System.Diagnostics;
using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Sound;

namespace Brenquist.ContentBuilder;

static class Program
{
    const string Usage = """
        build [folder]   packs content/ into the folder, "out/Data" if none is named; only what has changed
        board [what...]  writes contact sheets of pictures to "out/boards", three times enlarged: names of families,
                         sets or pictures ("common2/73"); all if none is named
        """;

    static int Main(string[] arguments)
    {
        Sources sources = Sources.Find();
        try
        {
            switch (arguments)
            {
                case ["build", .. var rest]:
                    Build(sources, rest.FirstOrDefault() ?? Path.Combine(sources.Root, "out", "Data"));
                    return 0;
                case ["board", .. var wanted]:
                    ContactSheet.WriteAll(Path.Combine(sources.Root, "out", "boards"), wanted, scale: 3);
                    return 0;
                default:
                    Console.WriteLine(Usage);
                    return 2;
            }
        }
        catch (ContentException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    static void Build(Sources sources, string folder)
    {
        long start = Stopwatch.GetTimestamp();
        foreach (string part in new Output(folder).Update(Content.Parts(sources)))
            Console.WriteLine($"packed {part}, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    }
}
