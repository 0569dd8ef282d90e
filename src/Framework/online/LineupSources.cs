/*
 * Copies adverts that LineupManager received into the project's content folder; both methods
 * return at once unless the editor flag is set and that folder is known. UpdateList hands over a
 * list only after it could be parsed, and Start then passes the loaded adverts before it draws
 * any.
 */
namespace ruvod.vavoz.system.lineup.ui;

/// <summary>In a development build the server's adverts go to the project's content, so that the next build brings them along.</summary>
static class LineupSources
{
    const string Folder = "art/lineup/";

    static bool IsWanted => Config.VAVOZ_EDITOR && ProjectContent.Folder != null;

    public static void TakeList(byte[] list, byte[] stamp)
    {
        if (!IsWanted) return;
        string path = ProjectContent.GetPath(Folder + LineupManager.List);
        // Identical bytes are neither rewritten nor logged; the stamp below is written either way.
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(list))
        {
            ProjectContent.Write(Folder + LineupManager.List, list);
            Log.Info("[COPY]" + path);
        }
        ProjectContent.Write(Folder + LineupManager.Stamp, stamp);
    }

    /// <summary>Fetches the pictures that the project hasn't yet.</summary>
    public static void TakeImages(IEnumerable<LineupData> entries)
    {
        if (!IsWanted) return;
        foreach (string name in entries.Select(entry => entry.GetFileName()).Distinct())
        {
            if (name == "" || File.Exists(ProjectContent.GetPath(Folder + name))) continue;
            try
            {
                // A null or empty reply throws here as well, so it ends in the log line below and
                // the loop goes on to the next picture.
                ProjectContent.Write(Folder + name, RuvodBase.GetInstance().ConnectLineupImage(name)![0]);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                const string red = "\e[31m", plain = "\e[0m";
                Log.Info($"{red}ラインナップの画像【{name}】が開発サーバーに上がっていません。{plain}");
            }
        }
    }
}
