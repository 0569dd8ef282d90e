/*
 * Draws the page that type_ selects and registers, in the same pass, where it can be touched. Draw
 * shows the connecting picture while the page's worker is busy; otherwise it lets DrawPage pick
 * the method for the type. The page methods share the helpers for windows, fields, choices and
 * frames, and read the cursor, text and friend without changing them. Touches come back through
 * the number given to Tv: SetTouchValue writes it into the cursor, and the page's update acts on
 * it. A number used here must therefore mean the same place there.
 */
using system.friend.ui;

namespace system.form;

// The pages, in 240 × 240 units in the middle of the view. What can be touched is registered while it is drawn.
public partial class FriendForm
{
    /// <summary>
    /// Readonly and not const, because a colour is the result of a call to Graphics.
    /// </summary>
    static readonly int
        COLOR_WHITE = Rgb(255, 255, 255), COLOR_BLACK = Rgb(0, 0, 0), COLOR_RED = Rgb(255, 0, 0), COLOR_BLUE = Rgb(0, 0, 255),
        COLOR_AQUA = Rgb(0, 128, 255);
    static readonly int
        PanelLine = Rgb(149, 149, 171), PanelBody = Rgb(204, 206, 241), PanelTop = Rgb(1, 125, 255), PanelBottom = Rgb(107, 220, 255),
        PanelText = Rgb(207, 245, 255), PanelNote = Rgb(164, 168, 178), FieldLine = Rgb(184, 184, 184), FieldText = Rgb(166, 167, 179),
        IdLine = Rgb(106, 106, 106), IdBody = Rgb(152, 152, 152), RowLine = Rgb(31, 80, 75), EmptyRow = Rgb(89, 167, 153),
        Note = Rgb(181, 181, 186), Question = Rgb(55, 55, 55), MarkLine = Rgb(185, 90, 46);

    const int Middle = 120;
    const int Left = Graphics.ANCHOR_LEFT, Centre = Graphics.ANCHOR_CENTER, Right = Graphics.ANCHOR_RIGHT;

    static int Rgb(int red, int green, int blue) => Graphics.GetColorOfRGB(red, green, blue);

    /// <summary>Somebody's own words, which no table translates.</summary>
    static string Own(string text) => text + '\b';
    /// <summary>
    /// Splits minutes into hours and the rest, parted by a tab for &lt;0&gt; and &lt;1&gt;: 135
    /// becomes 2 and 15, and 59 becomes 0 and 59.
    /// </summary>
    static string Time(string text, int minutes) => RuvodText.LT(text, $"{minutes / 60}\t{minutes % 60}");

    /// <summary>The box in a window, within which a page is laid out.</summary>
    readonly record struct Box(int Left, int Top, int Right, int Bottom);

    /// <summary>
    /// DrawWindow answers with an array of edges; the four of the inner box are picked out by their
    /// WNDRET indices, so that pages can place their contents relative to the box instead of the
    /// view.
    /// </summary>
    Box Window(Graphics g, string title, int width, int height, int side, int top, int bottom)
    {
        int[] edges = DrawWindow(g, width, height, title, side, top, bottom, WNDFLAG_BOX);
        return new(edges[WNDRET_BOX_LEFT], edges[WNDRET_BOX_TOP], edges[WNDRET_BOX_RIGHT], edges[WNDRET_BOX_BOTTOM]);
    }

    /// <summary>It can be touched beyond its place, so far on each side.</summary>
    static void Touch(Graphics g, int value, int x, int y, int w, int h, int left, int right, int top, int bottom) =>
        GameView.AddTouch(g, GameView.ID_DLGSEL, x, y, w, h, value, TouchOption.Create().Margin(left, right, top, bottom));

    /// <summary>A frame for the keys' cursor.</summary>
    void Mark(Graphics g, int value, int x, int y, int w, int h)
    {
        if (Cursor == value) Boxes.DrawRect2(g, x, y, w - 1, h - 1, MarkLine, SubForm.SC_WINDOW_SELECT);
    }

    // A choice, and where it can be touched.
    public int[] DrawCommand(Graphics g, string text, int x, int y, int anchor, bool active, int margin, bool cursor) =>
        apdat_.DrawCommand(g, text, x, y, anchor, active, margin, cursor, this, loopCounter_);
    public int[] DrawCommand(Graphics g, string text, int x, int y, int anchor, bool active, bool cursor) => DrawCommand(g, text, x, y, anchor, active, 1, cursor);

    /// <summary>
    /// DrawCommand returns the area it drew, and the touch area is built from that, so it follows
    /// the width of the text. The value serves twice: it highlights the choice when the cursor
    /// stands on it, and it is what a touch writes into the cursor.
    /// </summary>
    void Command(Graphics g, string text, int x, int y, int value, int margin, int left, int right, int top, int bottom)
    {
        int[] area = DrawCommand(g, text, x, y, Centre, Cursor == value, margin, true);
        Touch(g, Tv(GameView.VALUE_SELECT, value), area[0], area[1], area[2], area[3], left, right, top, bottom);
    }

    /// <summary>
    /// Folds the list's two cursors into one number that Mark and Command can compare. With select_
    /// on the footer (5) and select2_ at 1 it gives 6, the value of the right footer choice.
    /// SetTouchValue does the reverse.
    /// </summary>
    int Cursor => type_ == TYPE_FRIEND_LIST && select_ == Footer ? Footer + select2_ : select_;

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        // A job that has ended leaves its outcome to the next update: until then the page still waits.
        if (worker_.State == Worker.THSTATE_RUN || worker_.State != Worker.THSTATE_NONE && formMan_.GetTopForm() == this)
        {
            // A running job shows this wherever the page lies among the forms, an ended one only
            // while the page is on top. Returning here also skips DrawPage, so no choice of the
            // page is registered for touch during the wait.
            ConnectForm.DrawConnect(g);
            return;
        }
        try
        {
            // Has to come before the page, so that the dimming falls on what was drawn earlier and
            // not on the page itself.
            if (IsBonus) Dim(g);
            Boxes.Page(g, 0, () => DrawPage(g));
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            // A page that fails to draw costs this one drawing and not the program; the type is
            // logged because many pages share this class. ThreadEndException passes through the
            // filter.
            Log.Info(e);
            Log.Info($"type_{type_}");
        }
    }

    void DrawPage(Graphics g)
    {
        switch (type_)
        {
            case TYPE_INPUT_NAME or TYPE_RENAME:
                DrawName(g);
                break;
            case TYPE_FRIEND_LIST:
                DrawList(g);
                break;
            case TYPE_SEARCH:
                DrawSearch(g);
                break;
            // The range covers the types 4 to 6: the question before a request, the report after
            // it, and the question about somebody else's request. TYPE_APPROVE2 is 7 and must stay
            // outside, as it is drawn as a report. Renumbering the types would change what lands
            // here.
            case >= TYPE_APPLY and <= TYPE_APPROVE or TYPE_REFUSE or TYPE_REFUSE2:
                DrawDialog(g);
                break;
            case TYPE_ERROR_MSG:
                DrawError(g);
                break;
            case TYPE_ABOUT_FRIEND:
                DrawAbout(g);
                break;
            case TYPE_PLAY_BONUS1 or TYPE_NEW_FRIEND_BONUS1:
                DrawOffer(g);
                break;
            case TYPE_APPROVE2 or TYPE_PLAY_BONUS2 or TYPE_NEW_FRIEND_BONUS2:
                DrawReport(g);
                break;
        }
    }

    static void DrawPanel(Graphics g)
    {
        // The gradient starts 2 units further in and is 4 units smaller both ways, which leaves a
        // 2-unit edge of the body visible around it.
        Boxes.FillRect2(g, 12, 60, 216, 128, PanelLine, PanelBody);
        Boxes.DrawGradation(g, 14, 62, 0, 212, 124, PanelTop, PanelBottom);
    }

    /// <summary>
    /// An input field at cursor place 0, where the update methods expect it. The hint stands in as
    /// long as text_ is empty and may be translated; typed text goes through Own so that it is not.
    /// The parameters top and bottom widen the touch area and leave the drawn field alone.
    /// </summary>
    void DrawField(Graphics g, int y, string hint, int top, int bottom)
    {
        Boxes.FillRect2(g, 36, y, 171, 24, FieldLine, COLOR_WHITE);
        g.DrawString(text_ == "" ? hint : Own(text_), Middle, y + 6, Centre, FieldText);
        Mark(g, 0, 36, y, 171, 24);
        Touch(g, Tv(GameView.VALUE_SELECT, 0), 36, y, 171, 24, 5, 5, top, bottom);
    }

    void DrawName(Graphics g)
    {
        DrawPanel(g);
        if (type_ == TYPE_INPUT_NAME) g.DrawString("ゲームの前に", Middle, 70, Centre, PanelNote);
        g.DrawString(type_ == TYPE_INPUT_NAME ? "あなたのﾆｯｸﾈｰﾑを入力してね" : "新しいﾆｯｸﾈｰﾑを入力してね", Middle, 88, Centre, PanelText);
        DrawField(g, 107, "ここをタッチ", 10, 10);
        g.DrawString("※あとで変更できます※", Middle, 137, Centre, PanelText);
        // Value 1 is the place UpdateName takes as the end of typing; the field above has 0.
        Command(g, "OK", Middle, 163, 1, 20, 40, 40, 10, 20);
        Sprite(g, RESFRIEND_SEB_OBJ01, 154, 169);
    }

    void DrawSearch(Graphics g)
    {
        DrawPanel(g);
        g.DrawString("あなたのIDはこちら(ﾀｯﾁしてね)", Middle, 70, Centre, PanelText);
        Boxes.FillRect2(g, 36, 85, 171, 24, IdLine, IdBody);
        g.DrawString(Grouped(friendData_.GetFriendID()), Middle, 92, Centre, COLOR_WHITE);
        // Touching the ID writes 1 into select2_ and leaves select_ alone. UpdateSearch takes that
        // as the wish to send an invitation. Keys don't move select2_ on this page, hence no Mark
        // here.
        Touch(g, Tv(VALUE_SELECT2, 1), 36, 85, 171, 24, 40, 40, 10, 10);
        g.DrawString("検索はこちら", Middle, 116, Centre, PanelText);
        DrawField(g, 131, "ここに入力", 20, 5);
        Command(g, "検索", Middle, 163, 1, 10, 40, 40, 10, 20);
    }

    /// <summary>Three digits each, from the right.</summary>
    public static string Grouped(string id)
    {
        // Going from right to left keeps the places still to come unchanged by the commas already
        // inserted. "123456789" gets one at 6, then at 3, and becomes "123,456,789"; "1234"
        // becomes "1,234"; up to three characters stay as they are.
        for (int i = id.Length - 3; i > 0; i -= 3) id = id.Insert(i, ",");
        return id;
    }

    const string SmallLetters = "10,,+1";

    void DrawList(Graphics g)
    {
        int own = friendData_.friSave_.ints[FriendData.FRISAVEI_MINUTE_MY], previous = friendData_.friSave_.ints[FriendData.FRISAVEI_MINUTE_PREVIOUS];
        // Three arguments in one string, parted by tabs: the name marked by Own, then hours and
        // minutes of the player's total.
        string title = RuvodText.LT("<0>  <1>時間 <2>分", $"{Own(friendData_.GetFriendName())}\t{own / 60}\t{own % 60}");
        var box = Window(g, title, 224, 224, 11, 2, 21);
        g.DrawString(LF(SmallLetters), "前回起動時", box.Left + 6, box.Top + 5, Left, COLOR_BLACK);
        g.DrawString(LF(SmallLetters), "累計", box.Left + 91, box.Top + 5, Left, COLOR_BLUE);
        g.DrawString(LF(SmallLetters), Time("<0>時間<1>分", previous), box.Right - 5, box.Top + 5, Right, COLOR_BLUE);
        // The last page may be short: with room for 12 friends, page 2 has min(5, 12 - 10) = 2
        // rows. UpdateList keeps the cursor off the places that are left out here.
        int rows = Math.Min(FRIEND_LIST_MAX, friendData_.FRIEND_MAX - page_ * FRIEND_LIST_MAX);
        for (int i = 0; i < rows; i++) DrawRow(g, box, i);
        int footer = GetBoxFooterY(box.Bottom);
        Command(g, "フレンドについて", 64, footer, Footer, -2, 0, 0, 0, 0);
        Command(g, "友達に知らせよう", 171, footer, Footer + 1, -2, 0, 0, 0, 0);
    }

    /// <summary>A friend, somebody who asks to become one, or room for one more.</summary>
    void DrawRow(Graphics g, Box box, int i)
    {
        const int width = 196, height = 32;
        // The row counts through the whole list, the parameter i only on this page: i = 2 on page
        // 1 is row 7. Lists are read by row, whereas the frame and the touch area use i, to which
        // UpdateList adds the page again.
        int row = page_ * FRIEND_LIST_MAX + i, x = box.Left + 3, y = box.Top + 20 + height * i, left = box.Left + 10, right = box.Right - 10;
        bool asks = row == ApplicationRow;
        // ApplicationRow is -1 when nobody asks, which no row equals, so the first entry of
        // applyList_ exists whenever it is read here. A null from FriendAt means free room and
        // turns the row into a way to the search.
        var friend = asks ? friendData_.applyList_[0] : FriendAt(row);
        Boxes.FillRect2(g, x, y, width, height, RowLine, friend == null ? EmptyRow : COLOR_WHITE);
        if (friend == null) g.DrawString(LF(SmallLetters), "フレンドを探す", Middle, y + 10, Centre, COLOR_WHITE);
        else
        {
            // A request needs two lines in the row, so its name moves up to make space for the
            // note; a friend's single line sits in the middle.
            int line = asks ? y + 2 : y + 10;
            g.DrawString(LF(SmallLetters), RuvodText.LT("<0>さん", friend.name_), left, line, Left, COLOR_BLACK);
            g.DrawString(LF(SmallLetters), Time("<0>時間<1>分", friend.minute_), right, line, Right, asks ? COLOR_BLACK : COLOR_RED);
        }
        if (asks)
        {
            g.DrawString(LF(SmallLetters), "から申請があります。", left, y + 18, Left, COLOR_BLACK);
            // The row shows the first request, and the rest are just counted: with three waiting
            // it says two others.
            int others = friendData_.applyList_.Count - 1;
            if (others > 0) g.DrawString(LF(SmallLetters), RuvodText.LT("他<0>件", others), right, y + 18, Right, COLOR_BLACK);
        }
        Mark(g, i, x, y, width, height);
        Touch(g, Tv(GameView.VALUE_SELECT, i), x, y, width, height, 5, 5, 0, 0);
    }

    void DrawError(Graphics g)
    {
        var box = Window(g, "報告", 212, 118, 5, 6, 7);
        DrawAttention(g, box);
        // Needs the layout that MakeErrorMsgForm sets along with text_, so a page of this type
        // must be made there.
        textLay_!.Draw(g, box.Left + 34, box.Top + 8);
        g.DrawString(LF(SmallLetters), text_, Middle, box.Top + 61, Centre, Note);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    static void DrawAttention(Graphics g, Box box)
    {
        Sprite(g, RESFRIEND_SEB_EXCLAMATION_MARK00, box.Left + 13, box.Top + 13);
        Sprite(g, RESFRIEND_SEB_EXCLAMATION_MARK00, box.Right - 34, box.Top + 13);
    }

    /// <summary>A question about a friend with two answers, or the report that he was asked.</summary>
    void DrawDialog(Graphics g)
    {
        bool sent = type_ == TYPE_APPLY_CONFIRM;
        var box = sent ? Window(g, "報告", 232, 118, 4, 6, 7) : Window(g, "確認", 212, 118, 5, 6, 7);
        if (!sent) DrawAttention(g, box);
        // Whoever opens one of these pages must set friend_ first; Search, OpenRow, Replace and
        // Decide do so.
        var friend = friend_!;
        string name = RuvodText.LT("<0>さん", friend.name_);
        if (type_ == TYPE_REFUSE2)
            TextLayout.Draw(g, LT("<0>さん\nを削除しますか?", friend.name_), 30, box.Top + 11, 180, 28, Question, 4, CenterMiddle);
        else
        {
            g.DrawString(LF(sent ? ",,+16" : null), name, Middle, box.Top + 11, Centre, COLOR_BLACK);
            string text = sent ? "に申請しました。" : Time("ﾌﾟﾚｲ <0>時間<1>分", friend.minute_);
            g.DrawString(LF(sent ? ",,-16" : null), text, Middle, box.Top + 27, Centre, COLOR_BLACK);
        }
        // True when a friendship is to be ended, false when a request is turned down. TYPE_REFUSE
        // serves both, so its left answer is worded by the friend's state.
        bool ends = type_ == TYPE_REFUSE2 || friend.state_ == Friend.STATE_FRIEND;
        var (note, left, right) = type_ switch
        {
            TYPE_APPLY => ("承認まで時間がかかります", "申請する", "やめる"),
            TYPE_APPLY_CONFIRM => ("許可されるまでお待ちください", "友達に知らせよう", "閉じる"),
            TYPE_APPROVE => ("反映まで時間がかかります", "承認する", "拒否する"),
            _ => ("※相手には通知されません※", ends ? "削除する" : "拒否する", "もどる"),
        };
        g.DrawString(note, Middle, box.Top + 46, Centre, Note);
        int width = box.Right - box.Left + 1, y = box.Bottom - 19;
        // The answers are centred near the thirds of the box and pushed apart. In a box 198 wide
        // they stand 50 and 148 from its left edge, or 66 and 162 on the report of a sent request.
        // Value 0 is the answer that Choose carries out, 1 the one that closes.
        Command(g, left, box.Left + width / 3 - (sent ? 0 : 16), y, 0, 10, 20, 20, 10, 10);
        Command(g, right, box.Left + 2 * width / 3 + (sent ? 30 : 16), y, 1, 10, 20, 20, 10, 10);
    }

    void DrawAbout(Graphics g)
    {
        var box = Window(g, "フレンドについて", 224, 173, 10, 5, 25);
        // Init lays this text out for TYPE_ABOUT_FRIEND before the page is first drawn.
        textLay_!.Draw(g, box.Left, box.Top);
        Sprite(g, RESFRIEND_SEB_TALK_ASSIST01R, box.Left + 17, box.Bottom - 5, loopCounter_);
        Sprite(g, RESFRIEND_SEB_TALK_ASSIST00D, box.Right - 17, box.Bottom - 5, loopCounter_);
        DrawClose(g, box);
    }

    /// <summary>The page closes wherever it is touched.</summary>
    void DrawClose(Graphics g, Box box)
    {
        // Drawn as active whatever the cursor says, since it is the page's one choice.
        DrawCommand(g, "閉じる", Middle, GetBoxFooterY(box.Bottom), Centre, true, true);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}
