using System.Diagnostics;
using System.Text;
using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Checks;
using Brenquist.ContentBuilder.Languages;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder;

static class Program
{
    const string Usage = """
        build [folder] [code]
                         packs content/ into the folder, "out/Data" if none is named; only what has changed. Into the
                         file "code" it writes the names of pictures and sheets, for the game's compiler
        check            tests every rule that the content has to keep; names file, line and reason
        template code [title]
                         writes or renews a translator's table, "template fr Français": content/languages/fr.csv
        practice         writes two languages made by machine into content/languages, for tests and for looking at pages:
                         "de" is marked English, "zh-TW" any Chinese letters. They aren't meant to stay there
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
                    Build(sources, rest.FirstOrDefault() ?? Data(sources));
                    if (rest.Length > 1) Output.Write(rest[1], Encoding.UTF8.GetBytes(ArtNames.Write(sources.Art)));
                    return 0;
                case ["check"]:
                    return Check(sources);
                case ["template", var code, .. var title]:
                    Console.WriteLine(Translation.Write(sources, Data(sources), code, title.FirstOrDefault() ?? code));
                    return 0;
                case ["practice"]:
                    PracticePacks.Write(sources);
                    return 0;
                case ["board", .. var wanted]:
                    ContactSheet.WriteAll(Path.Combine(sources.Root, "out", "boards"), wanted, scale: 3);
                    return 0;
                default:
                    Console.WriteLine(Usage);
                    return 2;
            }
        }
        catch (Exception e) when (ContentException.Behind(e) is { } fault)
        {
            Console.Error.WriteLine($"{fault.File}({fault.Line}): error: {fault.Reason}");    // as a compiler says it: every build shows that
            return 1;
        }
    }

    static string Data(Sources sources) => Path.Combine(sources.Root, "out", "Data");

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
