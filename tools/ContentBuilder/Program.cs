using System.Diagnostics;
using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Checks;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Sound;

namespace Brenquist.ContentBuilder;

static class Program
{
    const string Usage = """
        build [folder]   packs content/ into the folder, "out/Data" if none is named; only what has changed
        check            tests every rule that the content has to keep; names file, line and reason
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
                case ["check"]:
                    return Check(sources);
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

    static int Check(Sources sources)
    {
        ContentCheck check = ContentCheck.Run(sources);
        foreach (string missing in check.Missing) Console.WriteLine($"not made yet: {missing}");
        foreach (Fault fault in check.Faults) Console.WriteLine(fault);
        return check.Faults.Count == 0 ? 0 : 1;
    }

    static void Build(Sources sources, string folder)
    {
        long start = Stopwatch.GetTimestamp();
        foreach (string part in new Output(folder).Update(Content.Parts(sources)))
            Console.WriteLine($"packed {part}, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    }
}
