namespace form;

/// <summary>What happened to the store: a card plays its course, then waits to be closed; some hand over a gift.</summary>
/// <param name="jingle">The sound for which the music falls silent.</param>
/// <param name="end">From this frame on the player can close it.</param>
/// <param name="skips">Confirmed before, it jumps to its end.</param>
/// <param name="back">The back key confirms, too.</param>
abstract partial class CardPage(int jingle, int end, bool skips = false, bool back = true, int right = AppData.SOFT_NONE) : Page(right: right)
{
    const int JingleFrame = 3, UnrollFrame = 5, Walk = 16, WalkFrames = 4;
    protected const int NoJingle = -1, Joy = AppData.RESSOUND_SND_SE_YOROKOBI, Sorrow = AppData.RESSOUND_SND_SE_KANASHIMI,
        Rise = AppData.RESSOUND_SND_SE_LEVELUP, Triumph = AppData.RESSOUND_SND_SE_TITLE_MAE;

    protected static readonly int balloonInk_ = Graphics.GetColorOfRGB(45, 100, 141);

    /// <summary>Unlike <see cref="Page.frame_"/> it doesn't jump, so that a card confirmed at once has its jingle, too.</summary>
    int cardUpdates_;

    protected int End => end;

    public override void Init() => Init_miniC();

    public override void Update()
    {
        Update_miniC();
        if (UpdateCard()) Close();
        else CloseOnBack();
    }

    /// <summary>The player has seen all of it.</summary>
    protected virtual void Close() => Pop();

    public override bool Settle()
    {
        Close();
        return true;
    }

    /// <summary>One update of the course by <see cref="Page.frame_"/>. True when the player closes the card.</summary>
    internal bool UpdateCard()
    {
        if (jingle != NoJingle)
        {
            if (cardUpdates_ == 0) apdat_.PriPlaySe_downBgmVolume(jingle);
            else if (cardUpdates_ == JingleFrame) apdat_.PlaySe(jingle);
            if (frame_ == end) apdat_.SetBgmVolume();
        }
        cardUpdates_++;
        frame_++;
        if (!Confirmed && !(back && BackKey)) return false;
        if (frame_ >= end) return true;
        if (skips || Config.DEBUG_CMD && canvas_.CheckKeyState(Canvas.KEY_6)) frame_ = end;
        return false;
    }

    public override void Finish()
    {
        if (jingle != NoJingle) apdat_.SetBgmVolume();
    }

    /// <summary>Until <see cref="Graphics.PopClip"/> only the part is drawn that has unrolled by now.</summary>
    /// <param name="unrolled">The frame in which all of it is there, if that isn't the end of the course.</param>
    protected void PushUnrolled(Graphics g, int top, int height = 44, int? unrolled = null) =>
        g.PushClip(0, top, PageSize, GameUtil.RateConvert(frame_, UnrollFrame, unrolled ?? end, 0, height, true));

    /// <summary>The blinking mark: the card can be closed.</summary>
    protected void DrawCardMark(Graphics g, int x = 203, int y = 192)
    {
        const int period = 40, dark = 20;
        if (frame_ >= end && frame_ % period > dark)
            apdat_.DrawCommonSheet(g, x, y, AppData.RESCOM2_SEB_ARROW01, AppData.RESCOM2_IMG_ARROW01, 0);
    }

    /// <summary>The window of all cards, with a picture on top.</summary>
    protected void DrawEventWindow(Graphics g, Image? picture, int y = 61)
    {
        DrawWindow(g, 204, 176, "イベント", 26, 52, 215, 202);
        g.DrawImage(picture, 30, y);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    protected int Step4 => frame_ % Walk / WalkFrames;

    protected void DrawComeFan(Graphics g, int x, int y) => DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordCantWait], "たのしみ", x + 19, y, Graphics.GetColorOfRGB(61, 10, 54));

    /// <summary>A building in the middle of a card. Escalator and elevator are sheets, all others pictures.</summary>
    protected void DrawModel(Graphics g, ChipModel model, int y)
    {
        if (model.type_ is Tenant.TYPE_ESCALATOR or Tenant.TYPE_ELEVATOR)
        {
            bool elevator = model.type_ == Tenant.TYPE_ELEVATOR;
            apdat_.DrawSeb(g, elevator ? 104 : 92, y, apdat_.resCom_.seb[model.seb_], apdat_.resCom_.img[model.img_], elevator ? 1 : 0);
        }
        else if (model.type_ == Tenant.TYPE_STAIR) DrawModelIcon(g, model, (PageSize - IconWidth) / 2, y);    // their picture holds both directions
        else g.DrawImage(apdat_.resCom_.img[model.img_], PageSize / 2 - 16 * model.size_yoko_, y);
    }

    /// <summary>A balloon whose picture holds a word, in Japanese and English.</summary>
    /// <param name="x">Of its tail.</param>
    protected static void DrawWordBalloon(Graphics g, Image? balloon, string word, int x, int y, int color)
    {
        const int rim = 1, tail = 4;
        if (balloon == null) return;
        x -= balloon.Width / 2;
        g.DrawImage(balloon, x, y);
        if (LanguageAddVersion()) DrawWord(g, word, x + rim, y + rim, balloon.Width - 2 * rim, balloon.Height - tail - 2 * rim, color);
    }
}
