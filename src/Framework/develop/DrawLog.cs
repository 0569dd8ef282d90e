using System.Text;

namespace ruvod.vavoz.develop;

/// <summary>Tells what one frame drew. It is read off the finished lists, so that drawing costs nothing for it.</summary>
static class DrawLog
{
    const float SameDepth = 1e-4f;

    /// <summary>The next frame is logged.</summary>
    public static void Start()
    {
        Log.StartLogDrawCall();
        Log.StartLogMesh();
    }

    /// <summary>The whole frame is there: the pictures told of themselves when they were painted.</summary>
    public static void Write(DrawList screen)
    {
        if (!Log.IsLoggingDrawCall && !Log.IsLoggingMesh) return;
        Add(screen, isScreen: true);
        if (Log.IsLoggingDrawCall) Log.Info($"{Calls(Log.EndLogDrawCall())}\n{Counts()}");
        if (Log.IsLoggingMesh) Log.Info(Meshes(Log.EndLogMesh()));
    }

    /// <summary>A finished list. What is drawn into a picture is also noted with its place.</summary>
    internal static void Add(DrawList list, bool isScreen)
    {
        Dictionary<Texture, Image> images = [];
        foreach (var image in Image.All)
            if (image.GetTexture() is { } texture) images[texture] = image;
        int last = -1;
        foreach (var drawn in list.Describe())
        {
            bool counts = Log.IsLoggingDrawCall && drawn.Command != last;
            last = drawn.Command;
            if (drawn.Texture == null)
            {
                if (counts) Log.AddLogDrawCall(drawn.Text != null ? "text" : "shape", 1);
                continue;
            }
            var image = images.GetValueOrDefault(drawn.Texture);
            if (counts) Log.AddLogDrawCall(image, 1);
            if (!isScreen && Log.IsLoggingMesh) Log.AddLogMesh(image, drawn.X, drawn.Y, -drawn.Depth);
        }
    }

    /// <summary>Of the frame; areas in units, the last one that of all pictures that exist.</summary>
    static string Counts() => $"images {Config.drawImageCount_}, texts {Config.drawStringCount_}, shapes {Config.drawShapeCount_}, "
        + $"drawn area {Config.drawImageArea_} of {Config.drawSourceImageArea_}, all images {Config.createImageArea_}";

    internal static string Calls(IReadOnlyDictionary<string, int> calls)
    {
        var text = new StringBuilder($"========== DrawCallLog ==========\ncalls [{calls.Values.Sum()}]");
        foreach (var (name, count) in calls.OrderBy(call => call.Key, StringComparer.Ordinal)) text.Append($"\n[{StringUtil.FormatString(count, 2)}] {name}");
        return text.ToString();
    }

    /// <summary>The deepest first; neighbours with one picture and one depth share a line.</summary>
    internal static string Meshes(IReadOnlyList<Log.MeshLog> meshes)
    {
        var text = new StringBuilder("========== Mesh ==========");
        Log.MeshLog? last = null;
        foreach (var mesh in meshes.OrderByDescending(mesh => (long)(mesh.Z / SameDepth)))
        {
            if (last == null || last.Image != mesh.Image || last.Z != mesh.Z) text.Append($"\n[{mesh.Z}] {mesh.Image} ");
            text.Append($"({mesh.X},{mesh.Y})");
            last = mesh;
        }
        return text.ToString();
    }
}
