namespace form;

// The course that all cards share: the music falls silent for a jingle, the text unrolls, a mark blinks at the end.
public partial class SubForm
{
    const int NoJingle = -1, JingleFrame = 3, UnrollFrame = 5;
    const int Joy = AppData.RESSOUND_SND_SE_YOROKOBI, Sorrow = AppData.RESSOUND_SND_SE_KANASHIMI, Rise = AppData.RESSOUND_SND_SE_LEVELUP,
        Triumph = AppData.RESSOUND_SND_SE_TITLE_MAE;

    /// <summary>Unlike <see cref="frame_"/> it doesn't jump, so that a card confirmed at once has its jingle, too.</summary>
    int cardUpdates_;

    /// <param name="Jingle">The sound for which the music falls silent.</param>
    /// <param name="End">From this frame on the player can close it.</param>
    /// <param name="Skips">Confirmed before, it jumps to its end.</param>
    /// <param name="Back">The back key confirms, too.</param>
    readonly record struct Course(int Jingle, int End, bool Skips, bool Back = true);

    Course CardCourse => Kind.Course?.Invoke(this) ?? throw new InvalidOperationException($"{this} is no card");

    /// <summary>One update of the course by <see cref="frame_"/>. True when the player closes the card.</summary>
    internal bool UpdateCard()
    {
        var (jingle, end, skips, back) = CardCourse;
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

    /// <summary>Until <see cref="Graphics.PopClip"/> only the part is drawn that has unrolled by now.</summary>
    /// <param name="end">The frame in which all of it is there, if that isn't the end of the course.</param>
    void PushUnrolled(Graphics g, int top, int height = 44, int? end = null) =>
        g.PushClip(0, top, DesignSize, GameUtil.RateConvert(frame_, UnrollFrame, end ?? CardCourse.End, 0, height, true));

    /// <summary>The blinking mark: the card can be closed.</summary>
    void DrawCardMark(Graphics g, int x = 203, int y = 192)
    {
        const int period = 40, dark = 20;
        if (frame_ >= CardCourse.End && frame_ % period > dark)
            apdat_.DrawCommonSheet(g, x, y, AppData.RESCOM2_SEB_ARROW01, AppData.RESCOM2_IMG_ARROW01, 0);
    }
}
