namespace system.form;

// What moves: reports of good news, and the bonus offers over the running game. Here, too, are the pages' own pictures.
public partial class FriendForm
{
    const int
        RESFRIEND_SEB_TRIAL = Sheets.Friend.Onlookers,
        RESFRIEND_SEB_STUDENT = Sheets.Friend.Callers,
        RESFRIEND_SEB_OBJ01 = Sheets.Friend.NameCard,
        RESFRIEND_SEB_EXCLAMATION_MARK00 = Sheets.Friend.Attention,
        RESFRIEND_SEB_EFFECT00 = Sheets.Friend.Burst,
        RESFRIEND_SEB_FOUNDATION = Sheets.Friend.Stage,
        RESFRIEND_SEB_JUMP_ASSIST01 = Sheets.Friend.Jump,
        RESFRIEND_SEB_TALK_ASSIST00D = Sheets.Friend.TalkAtRight,
        RESFRIEND_SEB_TALK_ASSIST00R = Sheets.Friend.PaceOfTalk,
        RESFRIEND_SEB_TALK_ASSIST01R = Sheets.Friend.TalkAtLeft,
        RESFRIEND_SEB_CLAP_ASSIST00D = Sheets.Friend.ClapAtRight,
        RESFRIEND_SEB_CLAP_ASSIST00R = Sheets.Friend.PaceOfClapping,
        RESFRIEND_SEB_CLAP_ASSIST01R = Sheets.Friend.ClapAtLeft,
        RESFRIEND_SEB_TICKET = Sheets.Friend.Ticket,
        RESFRIEND_SEB_NUM_TICKET = Sheets.Friend.DigitsTicket,
        RESFRIEND_SEB_GET = Sheets.Friend.Get;

    static readonly int
        BandEdge = Rgb(241, 178, 50), BandLine = Rgb(234, 215, 12), BandBody = Rgb(246, 222, 12),
        PlateLine = Rgb(255, 210, 25), PlateRim = Rgb(255, 224, 72), PlateBody = Rgb(255, 250, 226),
        OfferLine = Rgb(7, 56, 158), OfferBody = Rgb(206, 217, 152), OfferTop = Rgb(114, 142, 176), OfferBottom = Rgb(80, 86, 155),
        HintLine = Rgb(92, 50, 104), HintTop = Rgb(99, 84, 149), HintBottom = Rgb(159, 128, 186), HintText = Rgb(85, 50, 16), HintRim = Rgb(255, 246, 222);

    static readonly int[] drawRandomFriend_result = new int[4];

    sealed class FriendPictures : ResourceManager { }

    static FriendPictures? resFriend_ { get => Only<FriendPictures>.Value; set => Only<FriendPictures>.Value = value; }

    public static void LoadResource() => resFriend_ ??= Boxes.LoadPictures<FriendPictures>("friend.dat");

    static int Frames(int sheet) => Math.Max(1, resFriend_?.seb[sheet]?.Length ?? 0);

    static void Sprite(Graphics g, int sheet, int x, int y, int frame = 0) => resFriend_?.DrawSeb(g, x, y, sheet, frame % Frames(sheet));

    /// <summary>Good news: somebody jumps on a stage, then a text comes out row by row.</summary>
    void DrawReport(Graphics g)
    {
        const int still = 30, burstEnd = 46, burstStep = 4, textHeight = 30;
        bool approved = type_ == TYPE_APPROVE2, play = type_ == TYPE_PLAY_BONUS2;
        var box = approved ? Window(g, "フレンドの承認", 212, 132, 5, 6, 21) : Window(g, "報告", 214, 118, 6, 4, 7);
        var (x, y) = (box.Left, box.Top);
        Sprite(g, RESFRIEND_SEB_FOUNDATION, x + 4, y + 6);
        Sprite(g, RESFRIEND_SEB_JUMP_ASSIST01, x + 46, y + 70, frame_ < still ? 0 : frame_);
        if (!approved)
        {
            Sprite(g, RESFRIEND_SEB_TICKET, x + 14, y + 15);
            DrawNumImage(g, RESFRIEND_SEB_NUM_TICKET, play ? value1_ : friendData_.PLAY_NEW_FRIEND_BONUS, x + 42, y + 18, 0, Centre);
            Sprite(g, RESFRIEND_SEB_GET, x + 53, y + 18);
        }
        if (frame_ is >= still and < burstEnd) Sprite(g, RESFRIEND_SEB_EFFECT00, x + (approved ? 46 : 22), y + 23, (frame_ - still) / burstStep);
        Sprite(g, RESFRIEND_SEB_EXCLAMATION_MARK00, x + 94, y + 13);
        if (approved) g.DrawString("フレンド増加", x + 124, y + 19, Left, COLOR_AQUA);
        else g.DrawString(LF("10,,+1"), "ﾌﾚﾝﾄﾞﾎﾞｰﾅｽGET", x + 120, y + 19, Left, COLOR_AQUA);

        var (text, left, width) = approved ? (RuvodText.LT("<co=0070FF><0>さん</co><br>を承認しました。", friend_!.name_), x + 102, 100)
            : play ? (RuvodText.LT("<co=0070FF>チケット<0>枚</co><br>入手できました。", value1_), x + 88, 120)
            : (RuvodText.LT("<co=0,128,255><0></co>さんが<br>ﾌﾚﾝﾄﾞになりました!", friend_!.name_), x + 92, 112);
        g.PushClip(0, y + 41, 240, Math.Min(199 - y, frame_));
        TextLayout.Draw(g, text, left, y + 41, width, textHeight, COLOR_BLACK, 4, !play && Jp() ? Left : Centre);
        g.PopClip();
        if (approved) DrawClose(g, box);
        else GameView.AddTouch(GameView.ID_DLGCMD);
    }

    /// <summary>The running game steps back.</summary>
    void Dim(Graphics g)
    {
        if (!AppData.ShowsEffects) return;
        int bar = formMan_.GetForm(0) == apdat_.frmTest_ ? 22 : 0;    // the store's figures stay bright
        g.SetRenderMode(Graphics.OP_ADD, 48, 207);
        g.SetColor(COLOR_BLACK);
        g.FillRect(0, bar, view_.GetGameWidth(), view_.GetGameHeight());
        g.SetRenderMode();
    }

    /// <summary>A band unrolls across the view; a title and a panel slide onto it, and at last the two answers appear.</summary>
    void DrawOffer(Graphics g)
    {
        const int plateFrame = 8, panelFrame = 16, slide = 8, plateWidth = 153, panelWidth = 204;
        int view = view_.GetGameWidth(), centre = (240 - g.GetOriginY()) / 2;
        g.PushOrigin(0, g.GetOriginY(), false);
        int height = Math.Min(13 * frame_, 66), width = Math.Min(frame_ * ((view - 60) / 4), view);
        g.SetRenderMode(Graphics.OP_ADD, 192, 63);
        DrawBonusObi(g, 0, centre - height / 2, width, height, BandEdge, BandLine, BandBody);
        g.SetRenderMode();
        int Slide(int size, int begin) => Graph.Easing(-size, (view - size) / 2, slide, frame_ - begin, 80);
        if (frame_ >= plateFrame) DrawOfferTitle(g, Slide(plateWidth, plateFrame), centre);
        if (frame_ >= panelFrame) DrawOfferPanel(g, Slide(panelWidth, panelFrame), centre);
        g.PopOrigin();
    }

    void DrawOfferTitle(Graphics g, int x, int centre)
    {
        Boxes.FillRect3(g, x, centre - 39, 153, 19, PlateLine, PlateRim, PlateBody);
        if (type_ == TYPE_PLAY_BONUS1)
            g.DrawString(LF("10,,+1"), RuvodText.LT("ﾌﾚﾝﾄﾞﾎﾞｰﾅｽ(<0>分毎)", friendData_.PLAY_BONUS_INTERVAL_MINUTE), x + 76, centre - 36, Centre, COLOR_BLACK);
        else g.DrawString("ﾌﾚﾝﾄﾞﾎﾞｰﾅｽ", x + 76, centre - 36, Centre, COLOR_BLACK);
    }

    void DrawOfferPanel(Graphics g, int x, int centre)
    {
        bool play = type_ == TYPE_PLAY_BONUS1, ready = frame_ >= BonusOfferFrames;
        int minutes = friendData_.friSave_.ints[friend.ui.FriendData.FRISAVEI_MINUTE_DIFF], friends = friendData_.newFriendList_.Count;
        Boxes.FillRect2(g, x, centre - 16, 204, 54, OfferLine, OfferBody);
        Boxes.DrawGradation(g, x + 2, centre - 14, 0, 200, 50, OfferTop, OfferBottom);
        g.PushClip(x + 2, centre - 14, 200, 50);
        int frame = ready ? (frame_ - BonusOfferFrames) % Frames(RESFRIEND_SEB_CLAP_ASSIST00R) : frame_ % Frames(RESFRIEND_SEB_TALK_ASSIST00R);
        Sprite(g, ready ? RESFRIEND_SEB_CLAP_ASSIST01R : RESFRIEND_SEB_TALK_ASSIST01R, x + 16, centre + 41, frame);
        Sprite(g, ready ? RESFRIEND_SEB_CLAP_ASSIST00D : RESFRIEND_SEB_TALK_ASSIST00D, x + 190, centre + 41, frame);
        g.PopClip();

        string text = play ? Time("ﾌﾚﾝﾄﾞから <co=254,233,1><0></co>時間<co=254,233,1><1></co>分 取得", minutes)
            : RuvodText.LT("フレンドが<co=254,233,1><0>人</co>増えました!", friends);
        TextLayout.Draw(play ? LF("10,,+1") : null, g, text, x + 102, centre - 11, COLOR_WHITE, Centre);
        Sprite(g, RESFRIEND_SEB_TICKET, x + 59, centre + 2);
        if (play) apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, friendData_.GetPlayBonus(), x + 87, centre + 5, 0, Centre);
        else DrawNumImage(g, RESFRIEND_SEB_NUM_TICKET, friendData_.PLAY_NEW_FRIEND_BONUS * friends, x + 87, centre + 5, 0, Centre);
        Sprite(g, RESFRIEND_SEB_GET, x + 98, centre + 4);
        if (play && friendData_.GetPlayBonus() >= friendData_.PLAY_BONUS_MAX) g.DrawString(LF("10,,+1"), "(最大)", x + 133, centre + 5, Left, COLOR_WHITE);
        if (!ready) return;
        Command(g, "受け取る", x + 67, centre + 21, 0, 2, 20, 10, 15, 15);
        Command(g, "また次回", x + 139, centre + 21, 1, 2, 10, 20, 15, 15);
    }

    /// <summary>A band between two edges, each set off by a line, as far as its height has room for them.</summary>
    static void DrawBonusObi(Graphics g, int x, int y, int w, int h, int edge, int line, int body)
    {
        const int thick = 5;
        if (h < thick + 1) return;
        Boxes.FillRect(g, x, y, w, thick, edge);
        if (h > thick + 1)
        {
            Boxes.FillRect(g, x, y + thick, w, 1, line);
            if (h > 2 * thick + 2) Boxes.FillRect(g, x, y + thick + 1, w, h - 2 * thick - 2, body);
            Boxes.FillRect(g, x, y + h - thick - 1, w, 1, line);
        }
        Boxes.FillRect(g, x, y + h - thick, w, thick, edge);
    }

    /// <summary>A number in the pages' own digits.</summary>
    public static void DrawNumImage(Graphics g, int sheet, long value, int x, int y, int spacing = 0, int anchor = Left)
    {
        const int minus = 45;
        if (resFriend_?.seb[sheet] is not { } digits) return;
        var cell = digits.GetBRect(0);
        string number = $"{Math.Abs(value)}";
        int step = cell.Width + spacing, width = step * (number.Length + (value < 0 ? 1 : 0)) - spacing;
        int[] place = Graphics.GetAnchorPosition(x, y, width, cell.Height, anchor);
        (x, y) = (place[0], place[1]);
        if (value < 0)
        {
            if (digits.Length > minus) resFriend_.DrawSeb(g, x, y, sheet, minus);
            else
            {
                g.DrawString("-", x + 1, y + 1, Left, COLOR_WHITE);
                g.DrawString("-", x, y, Left, COLOR_BLACK);
            }
            x += step;
        }
        foreach (char digit in number)
        {
            resFriend_.DrawSeb(g, x, y, sheet, digit - '0');
            x += step;
        }
    }

    /// <summary>For other screens: invites the player to ask somebody whom the server suggests.</summary>
    /// <returns>Where it can be touched: x, y, width, height; the next call overwrites them. Null if there is nobody.</returns>
    public static int[]? DrawRandomFriend(Graphics g, int center, int top)
    {
        LoadResource();
        if (resFriend_ == null || friend.ui.MyFriend.GetInstance().GetRandomFriend() is not { } stranger) return null;
        g.SetRenderMode(Graphics.OP_ADD, 200, 55);
        Boxes.DrawGradation(g, center - 74, top + 1, 0, 148, 51, HintTop, HintBottom);
        g.SetRenderMode();
        Boxes.DrawRect(g, center - 75, top, 148, 51, HintLine);
        g.DrawString(RuvodText.LT("<0>さん", stranger.name_), center, top + 4, Centre, COLOR_WHITE);
        g.DrawString(LF("9,,+1"), Time("ﾌﾟﾚｲ <0>時間<1>分", stranger.minute_), center, top + 20, Centre, COLOR_WHITE);
        g.SetColor(HintText);
        g.DrawStringBold("申請してみる", center, top + 37, HintRim, Centre);
        Sprite(g, RESFRIEND_SEB_STUDENT, center - 71, top + 50, 2);
        Sprite(g, RESFRIEND_SEB_STUDENT, center + 54, top + 50, 1);
        Sprite(g, RESFRIEND_SEB_TRIAL, center - 33, top - 11);
        int[] area = drawRandomFriend_result;
        (area[0], area[1], area[2], area[3]) = (center - 75, top, 150, 53);
        return area;
    }
}
