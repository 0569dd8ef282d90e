using Brenquist.Tests;

namespace Brenquist.Play;

/// <summary>The project's content once more, so that a scenario may translate it and pack it as people do.</summary>
sealed class ProjectCopy : IDisposable
{
    static readonly string[] Sources = ["content", "tools/ContentBuilder/Art", "tools/ContentBuilder/Packing", "tools/ContentBuilder/Tables",
        "tools/ContentBuilder/Texts", "tools/ContentBuilder/Sound", "src/Framework/text"];

    readonly string folder = Directory.CreateTempSubdirectory("project").FullName;
    readonly string tool;

    /// <summary>The project's own folder, above this program.</summary>
    public static string Original { get; } = FindProject();

    static string FindProject()
    {
        DirectoryInfo project = new(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(project.FullName, "content", "texts"))) project = project.Parent!;
        return project.FullName;
    }

    public ProjectCopy()
    {
        string build = new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name;
        tool = Path.Combine(Original, "tools/ContentBuilder/bin", build, "net10.0/Brenquist.ContentBuilder.dll");
        foreach (string source in Sources) Folders.Copy(Path.Combine(Original, source), Path.Combine(folder, source));
        foreach (string file in Directory.GetFiles(Path.Combine(Original, "tools/ContentBuilder"))) File.Copy(file, Path.Combine(folder, "tools/ContentBuilder", Path.GetFileName(file)));
        // What is packed already needn't be packed again.
        string packed = Path.Combine(Original, "src/Game/obj/Data");
        Folders.Copy(packed, Data);
        File.Copy(packed + ".stamps", Data + ".stamps");
    }

    public string Data => Path.Combine(folder, "out", "Data");
    public string Languages => Path.Combine(folder, "content", "languages");

    /// <summary>Calls the content tool in this project.</summary>
    public void Build(params string[] arguments)
    {
        using var child = Child.Tool("dotnet", [tool, .. arguments], folder);
        string errors = child.Errors.ReadToEnd();
        if (child.End(TimeSpan.FromMinutes(2)) != 0) throw new ScenarioException($"{string.Join(' ', arguments)}: {errors}");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
