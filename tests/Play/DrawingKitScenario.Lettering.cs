namespace Brenquist.Play;

// A lettering, made by the tool form before the board is painted.
static partial class DrawingKitScenario
{
    static Tile[] Letterings =>
    [
        new("a lettering", g =>
        {
            g.PushMatrix(Matrix.Scale(2, 2, 0, 0));
            GraphicsFont.Draw(g, "lettering", 40, 40, -1, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
            g.PopMatrix();
        }, (40, 40, Lime), (26, 26, Lime), (54, 52, Lime), (5, 40, White)),
    ];

    static void MakeLettering(Driver play, IApplication program)
    {
        string folder = Directory.CreateTempSubdirectory("brenquist").FullName;
        play.Do(() =>
        {
            program.SetScaleRatio(200);
            play.Machine.Device.Answer = _ => new(0);
            ProjectContent.Folder = folder;
            GraphicsFont.Create(new("lettering", "■", 24, 0, [Graphics.LIME], null, Graphics.SILVER, [Graphics.RED, Graphics.BLUE]), enforce: true);
        });
        string[] files = [.. new[] { "lettering.png", "lettering_hash.txt" }.Select(file => Path.Combine(folder, GraphicsFont.GetFolder(), file))];
        play.Until(() => files.All(File.Exists) && program.GetFormManager()!.GetFormsNum() == 0);
        Directory.Delete(folder, recursive: true);
    }
}
