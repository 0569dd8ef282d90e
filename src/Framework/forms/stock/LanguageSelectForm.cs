/*
 * Lets the player pick a language from a drawn list and keeps the picked row's number for whoever
 * opened the form. Update moves select_ by keys, stores the result and pops the form, while Draw
 * lays out the rows and registers a touch area for each. A touched row sets select_ and clicks the
 * select key, so fingers and keys end in the same branch of Update. Only select_ moves; index
 * stays the language in force.
 */
using System.Globalization;

namespace ruvod.vavoz.form;

/// <summary>The list of languages drawn by ourselves, for builds that want no panel of the device.</summary>
/// <param name="languages">Their titles.</param>
/// <param name="index">The one in force.</param>
public class LanguageSelectForm(string[] languages, int index) : LibraryFormBase(FORMID_LANGUAGESELECT)
{
    const string ExportLabel = "CSV出力";
    const int OneColumn = 6, HeadHeight = 24, Gap = 8, NarrowScreen = 400;
    const float Smaller = 0.75f;

    /// <summary>Languages whose table is made from the Japanese texts, and what tells their files apart.</summary>
    static readonly Dictionary<string, string> fromJapanese_ = new() { ["日本語"] = "_ja", ["中文(简体)"] = "_SC", ["中文(繁體)"] = "_TC", ["한국어"] = "_ko" };

    /// <summary>Many computers lack their letters, so they are painted: from these rows of the picture on.</summary>
    static readonly Dictionary<string, int> paintedTitles_ = new() { ["ไทย"] = 210, ["हिंदी"] = 252 };

    /// <summary>
    /// True means two columns, filled row by row: six languages stay in one column, seven make four
    /// rows with the last place empty.
    /// </summary>
    readonly bool draw2rows_ = languages.Length > OneColumn;

    string?[] results_ = [null, null];

    /// <summary>The chosen row's number as text; null while nothing is chosen.</summary>
    public string?[] GetResults() => results_;

    public override bool CheckMainWindow() => false;
    public override bool IsShowLowerForm => true;

    public override bool Init()
    {
        base.Init();
        select_ = index;
        SetSoftLabel(Config.DEBUG ? ExportLabel : "", BackLabel, null, null);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        // Comes before the select check, so a move and a press in one update give the newly
        // reached row.
        Move();
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
        {
            results_[0] = select_.ToString(CultureInfo.InvariantCulture);
            return Pop();
        }
        if (Config.DEBUG && IsPushSoftLabel(ExportLabel, 0)) CreateLangPack();
        else if (IsPushBack())
        {
            results_ = [null, null];
            Pop();
        }
        return true;
    }

    void Move()
    {
        if (!draw2rows_)
        {
            if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) Step(-1);
            if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) Step(1);
        }
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) Step(-2);
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) Step(2);
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT)) Step(-1);
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_RIGHT)) Step(1);
    }

    /// <summary>
    /// Adding the length keeps the dividend from going negative: with 9 languages, row 0 and step
    /// -1 give 8. The list must not be empty. In two columns an odd count changes the column on
    /// wrapping: with 7 languages, down from row 6 gives 15 % 7 = 1.
    /// </summary>
    void Step(int step) => select_ = (select_ + languages.Length + step) % languages.Length;

    protected override bool KeepsTouches => true;

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.PushOrigin(0, 0, false);
        var (screenWidth, screenHeight) = DrawShade(g, 128);
        int rowHeight = draw2rows_ ? 26 : 28, width = draw2rows_ ? 302 : 152, column = 150;
        // Half the count is rounded up: 9 languages take 5 rows, so 5 * 26 + 24 = 154.
        int height = (draw2rows_ ? (languages.Length + 1) / 2 : languages.Length) * rowHeight + HeadHeight;
        bool smaller = draw2rows_ && screenWidth < NarrowScreen && screenWidth > screenHeight;
        // On screens under 318 units the two columns are narrowed instead of scaled: 240 units
        // give a width of 224 and columns of 111.
        if (draw2rows_ && !smaller && screenWidth - 2 * Gap < width)
        {
            width = screenWidth - 2 * Gap;
            column = (width - 2) / 2;
        }
        int left = (screenWidth - width) / 2, top = (screenHeight - height) / 2;
        if (smaller)
        {
            float x = (screenWidth - width * Smaller) / 2, y = (screenHeight - height * Smaller) / 2;
            g.PushMatrix(Matrix.ScaleTemporary(Smaller, Smaller, 0, 0));
            g.BeginLocalCoordination(x, y);
            DrawList(g, 0, 0, width, height, column, rowHeight, (x, y, Smaller));
            g.EndLocalCoordination();
            g.PopMatrix();
        }
        else DrawList(g, left, top, width, height, column, rowHeight, (0, 0, 1));
        g.PopOrigin();
    }

    /// <param name="place">Where the list stands on the screen, and how large: touch areas know nothing of matrices.</param>
    void DrawList(Graphics g, int left, int top, int width, int height, int column, int rowHeight, (float X, float Y, float Scale) place)
    {
        DrawWindow(g, $"Select Language({languages.Length})", left, top, width, height);
        for (int i = 0; i < languages.Length; i++)
        {
            int x = left + (draw2rows_ ? i % 2 * (width / 2) : 0), y = top + HeadHeight + (draw2rows_ ? i / 2 : i) * rowHeight;
            if (i == index) Dovezudu.Window.DrawHorizontalLayer(g, x + 14, y + 4, column - 28, 3, 0);
            // The row in force shows only the wider layer 3 until it is chosen; then layer 2 lies
            // on top of it.
            if (i == select_ || i != index) Dovezudu.Window.DrawHorizontalLayer(g, x + 16, y + 6, column - 32, i == select_ ? 2 : 1, 0);
            DrawLanguageTitle(g, languages[i], x, y, column, rowHeight, i == select_ ? SelectedColor : TextColor);
            // The scaling is repeated by hand here. On a screen of 320 by 240 with 9 languages the
            // list starts at (46.75, 62.25), so row 3, drawn at (151, 50), is touched at (160, 99)
            // in an area of 112 by 19.
            AddTouch(ID_DLGCMD, (int)(place.X + place.Scale * x), (int)(place.Y + place.Scale * y),
                (int)(place.Scale * column), (int)(place.Scale * rowHeight), Tv(VALUE_SELECT, i));
        }
    }

    static void DrawLanguageTitle(Graphics g, string title, float dx, float dy, int width, int height, int color)
    {
        const int picture = 16, pictureX = 104, pictureWidth = 152, pictureHeight = 42;
        const float scale = 1 / 3f;
        if (!paintedTitles_.TryGetValue(title, out int pictureY))
        {
            TextLayout.Draw(g, title, dx + 20, dy + 4, width - 40, height - 8, color, 6, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
            return;
        }
        g.DrawScaledImage(Dovezudu.img[picture], dx + width / 2 - pictureWidth * scale / 2, dy + 7, pictureWidth * scale, pictureHeight * scale,
            pictureX, pictureY, pictureWidth, pictureHeight);
    }

    /// <summary>For developers: the table that a translator fills.</summary>
    void CreateLangPack()
    {
        // Goes by the language in force, not the chosen row. A title missing from the table gives
        // false and a null suffix, which becomes "_ja" below.
        bool japanese = fromJapanese_.TryGetValue(languages[index], out string? suffix);
        var now = new JCalendar();
        Machine.Current.Device.OpenFile(Language.SaveLangPackTemplate(japanese, now.Get(JCalendar.YEAR) * 100 + now.Get(JCalendar.MONTH), suffix ?? "_ja"));
    }
}
