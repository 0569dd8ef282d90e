/*
 * Shows the first of the products that LineupManager offers, reveals its text in steps, then lets
 * the player open its page or leave. Init loads the layout and the products, Update counts frames
 * and takes keys, and Draw paints. Drawing also moves the state on: DrawText builds the text on
 * its first call and sets push_ once the last step has had its time. Until then Update ignores the
 * keys and no touch areas are added. Finish releases the pictures.
 */
namespace system.form;

/// <summary>Recommends another product at the start: its banner, a text that appears line by line, and the way on.</summary>
public class LineupForm(int type) : MyFormBase(FORMID_LINEUP)
{
    public const int FORMID_LINEUP = 903, TYPE_MAIN = 0;
    const int RESLINEUPLAY_SEB_BG = Sheets.LineupLayout.Ground;
    const int TextWidth = 160, TextHeight = 58;
    const int RevealBegin = 10, RevealFrames = 10;

    /// <summary>Left and right soft key of each type.</summary>
    static readonly int[][] configData_ = [[AppData.SOFT_NONE, AppData.SOFT_NONE]];

    static readonly int
        White = Graphics.GetColorOfRGB(255, 255, 254),
        Chosen = Graphics.GetColorOfRGB(255, 187, 76),
        ButtonRim = Graphics.GetColorOfRGB(79, 79, 79),
        ButtonLight = Graphics.GetColorOfRGB(217, 237, 255),
        ButtonFace = Graphics.GetColorOfRGB(108, 167, 255);

    /// <summary>
    /// Shared by all instances: Init fills it, Finish disposes of it and sets it to null, and Draw
    /// paints nothing while it is null.
    /// </summary>
    static ResourceManager? resLineupLayout_;

    readonly int type_ = type;
    /// <summary>
    /// select_ runs from 0 to linups_.Length, and that last value means the button that leaves.
    /// Init starts there, so confirming at once closes the page and opens no browser.
    /// </summary>
    int select_, frame_;
    LineupData[] linups_ = [];
    TextLayout? lay_;

    /// <summary>How much of the text is seen, step by step.</summary>
    int[] clip_ = [];

    /// <summary>All of it is there, and the player may answer.</summary>
    bool push_;

    public LineupForm() : this(TYPE_MAIN) { }

    public override string ToString() => $"LineupForm:{type_}";

    public override bool Init()
    {
        base.Init();
        if (AssetReader.GetData("lineup_layout.dat") is { } box) (resLineupLayout_ = new()).Load(box);
        linups_ = LineupManager.instance_?.GetShowableLineups() ?? [];
        (select_, frame_, push_, lay_) = (linups_.Length, 0, false, null);
        apdat_.SaveSystem();    // how often each was shown
        ShowKeys();
        return true;
    }

    /// <summary>
    /// type_ picks the row, so a new type needs its own row in configData_, or this throws.
    /// </summary>
    void ShowKeys() => SetSoftLabels(configData_[type_][0], configData_[type_][1]);

    public override int GetTouchValue(int type, int index) => KindOf(type) == GameView.VALUE_SELECT ? select_ : base.GetTouchValue(type, index);

    public override void SetTouchValue(int type, int value)
    {
        if (KindOf(type) == GameView.VALUE_SELECT) select_ = value;
        else base.SetTouchValue(type, value);
    }

    public override bool Update()
    {
        base.Update();
        // Goes back to 0 instead of overflowing, so the frame count is never negative.
        frame_ = (frame_ + 1) % int.MaxValue;
        if (push_) Answer();
        formMan_.DrawAllForms();
        ShowKeys();
        return true;
    }

    void Answer()
    {
        // The button counts as one more place. With one product there are two: up from 1 gives (1
        // + 2 - 1) % 2 = 0, and down from 1 gives 0 as well. Adding places - 1 keeps the step up
        // from falling below zero. Opening a product leaves this page open; only the button closes
        // it.
        int places = linups_.Length + 1;
        if (canvas_.CheckKeyPulse(Canvas.KEY_UP)) select_ = (select_ + places - 1) % places;
        else if (canvas_.CheckKeyPulse(Canvas.KEY_DOWN)) select_ = (select_ + 1) % places;
        else if (!canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) return;
        else if (select_ == linups_.Length) Pop();
        else Canvas.OpenBrowser(linups_[select_].GetURL());
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (linups_.Length == 0 || resLineupLayout_?.seb[RESLINEUPLAY_SEB_BG]?.GetSprite(0, 0) is not { } ground) return;
        Font.PushLocalizeSetting(false);
        g.PushOrigin(0, 0, true);
        try
        {
            // The finally undoes the origin and the font setting in reverse order, even if drawing
            // throws; otherwise they would stay in force for whatever is drawn next.
            DrawAdvert(g, ground);
        }
        finally
        {
            g.PopOrigin();
            Font.PopLocalizeSetting();
        }
    }

    void DrawAdvert(Graphics g, int[] ground)
    {
        int width = view_.GetGameWidth(), height = ground[Seb.SP_H];
        int top = (view_.GetGameHeight() - height - 30) / 2, left = (width - PageSize) / 2, middle = left + PageSize / 2;
        g.DrawString(RuvodText.LT("オススメアプリ情報"), middle, top - 31, TopCenter, Graphics.WHITE);
        // Stretched sideways to the full width of the view, while the height stays as in the
        // picture.
        g.DrawScaledImage(resLineupLayout_!.img[ground[Seb.SP_TEX_ID]], 0, top, width, height, ground[Seb.SP_U], ground[Seb.SP_V], ground[Seb.SP_W], height);
        if (linups_[0].GetImage() is { } banner) g.DrawImage(banner, left + 5, top + 9);
        // Painted before the text, which would otherwise be hidden under it.
        if (push_ && select_ < linups_.Length) Boxes.FillRect(g, left + 73, top + 8, TextWidth, 61, Chosen);
        DrawText(g, left + 73, top + 10, width);
        if (!push_) return;

        // VALUE_SELECT alone stands for place 0, the product; the button's area below adds
        // linups_.Length to it.
        GameView.AddTouch(g, GameView.ID_DLGCMD, 0, top, width, 77, GameView.VALUE_SELECT);
        // The rim is 148 by 37 and the light line and face inside fill 146 by 35, so one pixel of
        // it shows on each side.
        Boxes.FillRect(g, left + 49, top + 109, 148, 37, ButtonRim);
        Boxes.FillRect(g, left + 50, top + 110, 146, 1, ButtonLight);
        Boxes.FillRect(g, left + 50, top + 111, 146, 34, ButtonFace);
        bool leaves = select_ == linups_.Length;
        int[] area = apdat_.DrawCommand(g, RuvodText.LT("タイトル画面へ"), middle, top + 123, TopCenter,
            leaves, 5, false, this, 0, leaves ? SubForm.SC_WINDOW_BLACK : White);
        GameView.AddTouch(g, GameView.ID_DLGCMD, area[0], area[1], area[2], area[3], GameView.VALUE_SELECT | linups_.Length,
            TouchOption.Create(AppData.KeyIn(area), TouchOption.FLAG_TOUCH_F_RECT).Margin(50, 50, 10, 20));
    }

    void DrawText(Graphics g, int x, int y, int width)
    {
        if (lay_ == null)
        {
            const int twoLines = 37, twoLinesMost = 46;
            lay_ = new();
            lay_.SetSize(TextWidth, TextHeight);
            lay_.SetAnchor(CenterMiddle);
            lay_.SetColor(White);
            lay_.SetLineSpace(8);
            lay_.SetText(linups_[0].GetExplain());
            lay_.Flush();
            // Heights up to which the text is uncovered, one for each line. The last is
            // TextHeight, so nothing stays cut off.
            clip_ = lay_.GetHeight() is >= twoLines and <= twoLinesMost ? [29, 58] : [19, 38, 58];
        }
        if (frame_ < RevealBegin) return;
        int step = (frame_ - RevealBegin) / RevealFrames;
        // With three steps, frames 10 to 19 show 19 pixels, 20 to 29 show 38, and from 30 on all
        // 58; frame 40 gives step 3 and sets push_. With two steps that happens at frame 30. The
        // |= keeps push_ set even when frame_ starts again at 0.
        push_ |= step >= clip_.Length;
        g.PushClip(0, y, width, clip_[Math.Min(step, clip_.Length - 1)]);
        lay_.Draw(g, x, y);
        g.PopClip();
    }

    public override bool Finish()
    {
        resLineupLayout_?.Dispose();
        resLineupLayout_ = null;
        LineupManager.instance_?.UnloadImage();
        return base.Finish();
    }
}
