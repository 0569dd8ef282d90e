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

    Course CardCourse => type_ switch
    {
        TYPE_EVENT => new(eventIds_[0] == EVENT_HAPPY ? Joy : Sorrow, 60, true, Back: false),
        TYPE_DEPART_POLICY_EVENT_T => new(Rise, 40, true),
        TYPE_TENANT_LVUP => new(Rise, 64, true),
        TYPE_SKILL_EQUIPCHANGE => new(NoJingle, 64, true, Back: false),
        TYPE_SERVICE_CHANGE => new(NoJingle, 64, true),
        TYPE_SERVICE_DEVELOP => new(NoJingle, serviceDevelop_animeTime[^1], false),
        TYPE_AREA_ATTRACT or TYPE_AREA_LVUP => new(NoJingle, 60, false, Back: false),
        TYPE_SALE_RESULT => new(NoJingle, saleResult_animeTime[^1], false),
        TYPE_SALE_RESULT_RANKUP => new(Triumph, saleRankUp_animeTime[^1], false),
        TYPE_EVENT_EXPAND => new(Joy, 40, false),
        TYPE_EVENT_NEWCUSTOMER => new(Joy, eventComeCustomer_animeTime[^1], true),
        TYPE_EVENT_NEWREGULAR => new(Joy, 60, true, Back: false),
        TYPE_EVENT_NEWREGULAR_BONUS => new(NoJingle, 60, true, Back: false),
        TYPE_EVENT_PROJECT_WEATHER or TYPE_EVENT_PROJECT_BUSINESS => new(NoJingle, 40, false),
        _ => throw new InvalidOperationException($"{this} is no card"),
    };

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
