/*
 * Turns keys and touches into actions on the page that type_ selects. Update calls UpdatePage when
 * the page's worker has nothing to report; it reads the two answers, confirm and back, and hands
 * over to the method for the type. Pages lead on by pushing another form and popping themselves.
 * Server calls go through Ask or AskAbout: the job runs on the worker, and its follow-up runs in a
 * later update, where forms may be opened and closed. Pages share their data through friendData_,
 * so a change made on one shows on the next.
 */
using system.friend.ui;

namespace system.form;

// What the player can do on each page.
public partial class FriendForm
{
    /// <summary>
    /// Counted in updates by frame_. Before the first number is reached an offer or the report of
    /// an approval takes no answer; before the second a bonus can only be hurried to its end.
    /// </summary>
    const int BonusOfferFrames = 24, BonusFrames = 50;

    /// <summary>The cursor's place below the rows of the list.</summary>
    const int Footer = FRIEND_LIST_MAX;

    /// <summary>What the player answers in this update: a key tells it only once.</summary>
    bool confirmed_, back_;

    /// <summary>
    /// Both answers are fetched before the switch, so the branches must use confirmed_ and back_
    /// and not ask for those keys again.
    /// </summary>
    void UpdatePage()
    {
        (confirmed_, back_) = (canvas_.CheckKeyPulse(Canvas.KEY_SELECT), apdat_.IsPushSoftLabel(AppData.SOFT_MODORU));
        // Counts for the pages that make the player wait. The remainder takes the count from
        // int.MaxValue - 1 back to 0, so the addition can't overflow.
        if (IsBonus || type_ == TYPE_APPROVE2) frame_ = (frame_ + 1) % int.MaxValue;
        if (IsBonus) formMan_.DrawAllForms();
        switch (type_)
        {
            case TYPE_INPUT_NAME or TYPE_RENAME:
                UpdateName();
                break;
            case TYPE_FRIEND_LIST:
                UpdateList();
                break;
            case TYPE_SEARCH:
                UpdateSearch();
                break;
            case TYPE_APPLY:
                // When the server refuses, the question stays open below the error, and the player
                // can try again or leave.
                Choose(() => AskAbout(friendData_.CgiApplyFriend, () => Replace(TYPE_APPLY_CONFIRM)));
                break;
            case TYPE_APPLY_CONFIRM:
                // Sending the letter leaves the page open; the right choice or "back" closes it.
                Choose(() => FriendData.ActionSendMail(friendData_.INTRODUCTION_APPLY_SUBJECT, friendData_.INTRODUCTION_APPLY_TEXT));
                break;
            case TYPE_APPROVE:
                UpdateApprove();
                break;
            case TYPE_APPROVE2:
                if (frame_ >= BonusOfferFrames && (confirmed_ || back_)) Pop();
                break;
            // Must stand before the plain TYPE_REFUSE case. Ending a friendship takes a second
            // question, while a request from somebody who is no friend yet is refused after this
            // one.
            case TYPE_REFUSE when friend_!.state_ == Friend.STATE_FRIEND:
                Choose(() => Replace(TYPE_REFUSE2));
                break;
            case TYPE_REFUSE or TYPE_REFUSE2:
                Choose(() => AskAbout(id =>
                {
                    friendData_.CgiRefuseFriend(id);
                    // Follows the refusal within the same job, so that the lists are up to date by
                    // the time the page closes.
                    friendData_.RefreshFriendList();
                }, () => Pop()));
                break;
            case TYPE_ERROR_MSG or TYPE_ABOUT_FRIEND:
                if (confirmed_ || back_) Pop();
                break;
            case TYPE_PLAY_BONUS1 or TYPE_NEW_FRIEND_BONUS1:
                UpdateOffer();
                break;
            case TYPE_PLAY_BONUS2 or TYPE_NEW_FRIEND_BONUS2:
                UpdateBonus();
                break;
        }
    }

    /// <summary>Another page about the same friend takes this one's place.</summary>
    void Replace(int type)
    {
        // Pop closes this page and not the one just pushed, so the order holds. The friend is
        // handed on because the new page draws and asks about him.
        Push(new FriendForm(type) { friend_ = friend_ });
        Pop();
    }

    /// <summary>A question with two answers side by side; the right one closes the page.</summary>
    void Choose(Action left)
    {
        // The cursor starts at 0, the left answer, and only 0 and 1 occur here, so the exclusive
        // or switches between them. A direction key wins over a confirmation in the same update.
        if (canvas_.CheckKeyPulse(Canvas.KEY_LEFT | Canvas.KEY_RIGHT)) select_ ^= 1;
        else if (confirmed_ && select_ == 0) left();
        else if (confirmed_ || back_) Pop();
    }

    void UpdateName()
    {
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP | Canvas.KEY_DOWN)) select_ ^= 1;
        else if (confirmed_ && select_ == 0) Type("ﾆｯｸﾈｰﾑ", 12, 2);
        else if (confirmed_) EndName();
        else if (back_) Pop();
    }

    void Type(string label, int length, int mode) =>
        new panel.InputPanel(RuvodText.LT(label), text_, length, mode, RuvodText.LT(label + " ").Trim()).Show(canvas_, answer =>
        {
            // The mark that Own appends may come back from the panel and must not become part of
            // the name. A null or empty answer keeps the text as it was.
            answer = answer?.Replace("\b", "");
            if (!string.IsNullOrEmpty(answer)) text_ = answer;
            formMan_.DrawAllForms();
        });

    void EndName()
    {
        // The first fault found is the one reported. The test for "" comes first because an empty
        // text would also count as white space and get the wrong message.
        string? fault = text_ == "" ? "ﾆｯｸﾈｰﾑを入力してください"
            : string.IsNullOrWhiteSpace(text_) ? "空白以外で入力してください"
            : !FriendData.IsEffectiveRegistName(text_) ? "利用できない文字があります" : null;
        if (fault != null)
        {
            Push(fault);
            return;
        }
        bool first = type_ == TYPE_INPUT_NAME;
        // An unchanged name needs no call to the server. The first registration never takes this
        // way out.
        if (!first && text_ == friendData_.GetFriendName())
        {
            Pop();
            return;
        }
        // The first registration sends the minutes played so far, a rename -1 in their place.
        // BeginList does the opposite: null for the name and real minutes.
        int minutes = first ? friendData_.friSave_.ints[FriendData.FRISAVEI_MINUTE_MY] : -1;
        Ask(() =>
        {
            // The server comes first: if this call throws, the name is neither set nor saved on
            // this side.
            friendData_.CgiRegistFriend(text_, minutes);
            friendData_.SetFriendName(text_);
            RuvodBase.GetInstance().Save();
        }, () =>
        {
            // While the boot form is still among the forms, the name page just closes and the
            // start goes on; otherwise a first name leads straight to the list.
            bool starting = Enumerable.Range(0, formMan_.GetFormsNum()).Any(i => formMan_.GetForm(i).GetId() == AppData.FORMID_BOOT);
            if (first && !starting) Push(new FriendForm(TYPE_FRIEND_LIST));
            Pop();
        }, _ => Push(MakeErrorDialog()));
    }

    void UpdateSearch()
    {
        if (canvas_.CheckKeyPulse(Canvas.KEY_UP | Canvas.KEY_DOWN)) select_ ^= 1;
        else if (confirmed_ && select2_ != 0)
        {
            // Reset before the letter is sent, or the next confirmation would send another one
            // instead of acting on the field or the button. This branch comes before those for
            // select_, which still holds its old place after a touch on the ID.
            select2_ = 0;
            Invite();
        }
        else if (confirmed_ && select_ == 0) Type("フレンドのID", 9, 0);
        else if (confirmed_) Search(text_.Replace(",", ""));
        else if (back_) Pop();
    }

    /// <summary>
    /// The ID arrives without commas, so one typed in the way Grouped shows it is found as well.
    /// </summary>
    void Search(string id)
    {
        if (id == "")
        {
            Push("フレンドIDを入力してください");
            return;
        }
        // Filled by the job and read in the follow-up, after the job has ended. Null is an answer
        // and no failure: nobody has this ID, which gets a message of its own.
        Friend? found = null;
        Ask(() => found = friendData_.CgiSearchFriend(id), () =>
        {
            if (found == null) Push("見つかりませんでした");
            else Push(new FriendForm(TYPE_APPLY) { friend_ = found });
        }, text => Push(MakeErrorDialog(text)));
    }

    /// <summary>A letter to somebody who doesn't play yet.</summary>
    void Invite()
    {
        try
        {
            FriendData.ActionSendMail(friendData_.INTRODUCTION_SUBJECT, friendData_.INTRODUCTION_TEXT.Replace("<0>", friendData_.GetFriendID()));
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            // This call runs here and not in the worker, so its failure doesn't reach the handler
            // of Ask and has to be reported on the spot.
            Log.Info(e);
            Push(MakeErrorDialog());
        }
    }

    void BeginList()
    {
        Ask(() =>
        {
            RuvodBase.GetInstance().Save();
            int minutes = friendData_.friSave_.ints[FriendData.FRISAVEI_MINUTE_MY];
            if (minutes != friendData_.previousUpdateMinute_)
            {
                friendData_.CgiRegistFriend(null, minutes);
                // Set after the call, so minutes that couldn't be reported count as changed the
                // next time the list opens.
                friendData_.previousUpdateMinute_ = minutes;
            }
            friendData_.RefreshFriendList();
        }, () => { }, _ =>
        {
            // Without fresh data the list closes too, and the error remains above whatever lay
            // below it.
            Push(MakeErrorDialog());
            Pop();
        });
        if (AppData.FirstTime(ref friendData_.friSave_.ints[FriendData.FRISAVEI_FLAG], FriendData.FRISAVE_FLAG_ABOUT_FRIEND))
            Push(new FriendForm(TYPE_ABOUT_FRIEND));
    }

    /// <summary>Somebody asks, and there is room for him: one row of the list tells it, the last one, or the first of a long list.</summary>
    int ApplicationRow =>
        friendData_.applyList_.Count == 0 || friendData_.friendList_.Count >= friendData_.FRIEND_MAX ? -1
        : friendData_.FRIEND_MAX <= FRIEND_LIST_MAX ? friendData_.FRIEND_MAX - 1 : 0;

    /// <summary>
    /// A request in row 0 moves the friends down by one: row 1 then shows friendList_[0], and row 0
    /// asks for index -1, which gives null as any place past the end does. A request in the last
    /// row moves nobody.
    /// </summary>
    Friend? FriendAt(int row) => friendData_.friendList_.ElementAtOrDefault(ApplicationRow == 0 ? row - 1 : row);

    void UpdateList()
    {
        const int places = Footer + 1;
        // With room for 12 friends there are (12 + 4) / 5 = 3 pages, and the last row of the last
        // one is 11 % 5 = 1.
        int max = friendData_.FRIEND_MAX, pages = (max + FRIEND_LIST_MAX - 1) / FRIEND_LIST_MAX, last = (max - 1) % FRIEND_LIST_MAX;
        // True on a place that a short last page doesn't have: page 2 with the cursor at 2 gives
        // 12, which is not below 12. The footer is exempt.
        bool Beyond() => select_ < Footer && page_ * FRIEND_LIST_MAX + select_ >= max;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP))
        {
            // Adding places - 1 steps back without going below zero: from row 0 it gives 5, the
            // footer. From the footer it gives row 4, which the next line corrects on a short
            // page.
            select_ = (select_ + places - 1) % places;
            if (Beyond()) select_ = last;
        }
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN))
        {
            select_ = (select_ + 1) % places;
            if (Beyond()) select_ = Footer;
        }
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT | Canvas.KEY_RIGHT))
        {
            // On the footer the sideways keys switch between its two choices; on a row they turn
            // the page, and pages - 1 steps forward amount to one back.
            if (select_ == Footer) select2_ ^= 1;
            else page_ = (page_ + (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT) ? pages - 1 : 1)) % pages;
            if (Beyond()) select_ = last;
        }
        else if (confirmed_ && select_ == Footer && select2_ == 0) Push(new FriendForm(TYPE_ABOUT_FRIEND));
        else if (confirmed_ && select_ == Footer) Invite();
        else if (confirmed_) OpenRow(page_ * FRIEND_LIST_MAX + select_);
        else if (back_) Pop();
    }

    void OpenRow(int row)
    {
        // Has to be tested first: FriendAt gives null for this row, so the request would otherwise
        // open the search.
        if (row == ApplicationRow) Push(new FriendForm(TYPE_APPROVE) { friend_ = friendData_.applyList_[0] });
        else if (FriendAt(row) is { } friend) Push(new FriendForm(TYPE_REFUSE) { friend_ = friend });
        else if (row < friendData_.FRIEND_MAX) Push(new FriendForm(TYPE_SEARCH));
    }

    void UpdateApprove()
    {
        // Set by Decide, and handled when this page gets its turn again. It is cleared first so
        // that the outcome is dealt with once. A refusal has already refreshed the lists in its
        // own job, an approval is followed by a refresh here.
        if (next_ is { } decided)
        {
            next_ = null;
            if (decided.type_ == TYPE_REFUSE) NextApplication();
            else Ask(friendData_.RefreshFriendList, NextApplication, text => Push(MakeErrorDialog(text)));
        }
        else if (canvas_.CheckKeyPulse(Canvas.KEY_LEFT | Canvas.KEY_RIGHT)) select_ ^= 1;
        else if (confirmed_ && select_ == 0) AskAbout(friendData_.CgiApproveFriend, () => Decide(TYPE_APPROVE2));
        else if (confirmed_) Decide(TYPE_REFUSE);
        else if (back_) Pop();
    }

    void Decide(int type) => Push(next_ = new(type) { friend_ = friend_ });

    void NextApplication()
    {
        // The same page goes on with the first request that is left. If the refusal was called
        // off, that is the same person again.
        if (friendData_.applyList_ is [var first, ..]) friend_ = first;
        else Pop();
    }

    void UpdateOffer()
    {
        if (frame_ < BonusOfferFrames) return;
        bool play = type_ == TYPE_PLAY_BONUS1;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT | Canvas.KEY_RIGHT))
        {
            select_ ^= 1;
            return;
        }
        // Only a confirmation on the left answer takes the bonus; "back" declines it wherever the
        // cursor stands. Declining sets the flag for that kind of bonus.
        bool taken = confirmed_ && select_ == 0;
        if (!confirmed_ && !back_) return;
        if (taken && play) TakePlayBonus();
        else if (taken) TakeFriendBonus();
        else if (play) friendData_.alreadyCheckPlayTimeBonus_ = true;
        else friendData_.alreadyCheckNewFriendBonus_ = true;
        Pop();
    }

    void TakePlayBonus()
    {
        // The amount is fetched before the minutes are set to 0, and travels in value1_ because
        // UpdateBonus pays it when the page closes.
        var bonus = new FriendForm(TYPE_PLAY_BONUS2) { value1_ = friendData_.GetPlayBonus() };
        friendData_.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = 0;
        Save();
        Push(bonus);
    }

    /// <summary>A talk, then a page for each friend. Each opens right above this one, below those before it.</summary>
    void TakeFriendBonus()
    {
        foreach (string text in (string[])[
            "おめでとうございます!<br>新しい<co=60,100,200>フレンド</co>が登録されボーナスが入りました!",
            "一緒にプレイしていれば今後もボーナスが入っていきますよ!",
            "ちなみに<co=255,0,0>アプリは削除しないで</co>下さいね。削除するとフレンドが全部消えて戻せなくなってしまいます。"])
            Push(SubForm.MakeTalkForm(0, RuvodText.LT(text), ""));
        // Only opens the pages. Friends leave newFriendList_ later, in UpdateBonus, so the list
        // doesn't change while it is walked through.
        foreach (var friend in friendData_.newFriendList_) Push(new FriendForm(TYPE_NEW_FRIEND_BONUS2) { friend_ = friend });
    }

    void UpdateBonus()
    {
        if (frame_ < BonusFrames)
        {
            // The first confirmation jumps to the end of the wait, and another is needed to close;
            // "back" does nothing until then.
            if (confirmed_) frame_ = BonusFrames;
            return;
        }
        if (!confirmed_ && !back_) return;
        friendData_.PlayBonus(type_ == TYPE_PLAY_BONUS2 ? value1_ : friendData_.PLAY_NEW_FRIEND_BONUS);
        // The friend leaves the list as his bonus is paid, and the save after it covers both. The
        // page for play time has no friend.
        if (friend_ != null) friendData_.newFriendList_.Remove(friend_);
        Save();
        Pop();
    }

    /// <summary>A bonus is the player's, even if it can't be written down now.</summary>
    static void Save()
    {
        try
        {
            RuvodBase.GetInstance().SaveAll();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
    }
}
