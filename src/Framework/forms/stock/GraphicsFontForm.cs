using System.Text;

namespace ruvod.vavoz.form;

/// <summary>
/// A tool for development: shows each lettering that is to be made in key colours, takes a picture of the screen and
/// colours that. The files go to the project's content.
/// </summary>
public partial class GraphicsFontForm() : LibraryFormBase(FORMID_GRAPHICS_FONT)
{
    const int Place = 20, Around = 10;

    /// <summary>Of the text, in pixels.</summary>
    readonly RectangleF captureRect_ = new();

    /// <summary>Updates since it is this lettering's turn.</summary>
    int frame_;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", "", null, null);
        return true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (GraphicsFont.taskList_ is not [var task, ..]) return;
        g.FillRect(0, 0, canvas_.GetWidth() * 100 / g.GetScale(), canvas_.GetHeight() * 100 / g.GetScale(), Graphics.BLUE);
        g.PushFont(task.FontSize);
        string text = Language.LT(task.Text, "");
        if (task.OutlineColors.Length > 1) DrawOutline(g, task, text, 1, Graphics.BLACK);
        if (task.OutlineColors.Length > 0) DrawOutline(g, task, text, 0, task.OutlineColors.Length > 1 ? Graphics.WHITE : Graphics.BLACK);
        DrawWide(g, task, text, 0, 0, Graphics.RED);
        g.GetTransRect(Around, Around, g.StringWidth(text) + task.WideSize + 21, g.CurrentFont.GetHeight() + 20, captureRect_);
        g.PopFont();
    }

    /// <summary>A unit wide, so far from the text.</summary>
    static void DrawOutline(Graphics g, GraphicsFont.Data task, string text, int distance, int color)
    {
        const int steps = 3;
        for (int step = 1; step <= steps; step++)
            foreach (var (x, y) in Graphics.Ring) DrawWide(g, task, text, x * (distance + (float)step / steps), y * (distance + (float)step / steps), color);
    }

    static void DrawWide(Graphics g, GraphicsFont.Data task, string text, float x, float y, int color)
    {
        for (int i = 0; i <= task.WideSize; i++) g.DrawString(text, Place + i + x, Place + y, Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, color);
    }

    public override bool Update()
    {
        base.Update();
        if (GraphicsFont.taskList_ is not [var task, ..])
        {
            Pop();
            return true;
        }
        if (++frame_ < 2) return true;    // it isn't on the screen yet
        using (var screen = Machine.Current.Capture(withPanels: false))
        using (var lettering = Make(task, screen, captureRect_))
        {
            Save(task, lettering);
            task.image_ = Image.Load(lettering.EncodePng());
        }
        GraphicsFont.taskList_.Remove(task);
        frame_ = 0;
        if (GraphicsFont.taskList_.Count > 0) return true;
        Dialog.Show(Dialog.DIALOG_INFO, "OK", "グラフィックフォントを作成しました");
        Pop();
        return true;
    }

    static void Save(GraphicsFont.Data task, Texture lettering)
    {
        ProjectContent.Write(GraphicsFont.PictureFile(task.File), lettering.EncodePng());
        ProjectContent.Write(GraphicsFont.HashFile(task.File), Encoding.UTF8.GetBytes($"{task.GetHashCode()}"));
    }
}
