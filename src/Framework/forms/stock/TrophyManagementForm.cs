/*
 * Lists the achievements that have an id, with three commands below them, as rows of one numbering
 * that select_ runs through. Update turns the chosen row into a call of Switch or Execute, which
 * change the state kept in Trophy and return a message for Log. Draw asks Trophy for each state
 * anew, so a change shows without any copy to keep in step.
 */
namespace ruvod.vavoz.form;

/// <summary>For developers: achievements are unlocked and taken back.</summary>
public class TrophyManagementForm() : LibraryFormBase(FORMID_TROPHY_MANAGER)
{
    const int MessageUpdates = 19, Left = 25, RowHeight = 18, Margin = 10;
    static readonly string[] Commands = ["All Unlock", "All Reset", "Thanks Reset"];

    string[] trophyList_ = [];
    string? log_;
    int logTime_;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", BackLabel, null, null);
        // Stops at the first number without an id, so that a row's index is also its trophy
        // number: with ids at 0, 1 and 3 just two rows appear. The ids must be set before Init.
        trophyList_ = [.. Enumerable.Range(0, Trophy.STEAM_ACHIEVEMENT_IDS.Length).Select(Trophy.GetAchievementId).TakeWhile(id => id != null).Cast<string>()];
        return true;
    }

    /// <summary>
    /// Inside this class the name means this method and hides the logger of the same name.
    /// </summary>
    public void Log(string text) => (log_, logTime_) = (text, 0);

    protected override bool KeepsTouches => true;

    public override bool Update()
    {
        base.Update();
        int rows = trophyList_.Length + Commands.Length;
        // Wraps at both ends: of 9 rows, up from 0 gives (0 + 8) % 9 = 8. The commands keep the
        // divisor above zero.
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) select_ = (select_ + rows - 1) % rows;
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = (select_ + 1) % rows;
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) Log(select_ < trophyList_.Length ? Switch(select_) : Execute(select_ - trophyList_.Length));
        else if (IsPushBack()) return Pop();
        // A message set in this update is counted at once, so it is gone on the 20th, its own
        // included.
        if (++logTime_ > MessageUpdates) log_ = null;
        return true;
    }

    string Switch(int trophyId)
    {
        // Read before the change, because the message below needs the old state.
        bool unlocked = Trophy.IsUnlock(trophyId);
        if (unlocked) Trophy.Lock(trophyId);
        else Trophy.Unlock(trophyId, true);
        return $"[{trophyList_[trophyId]}] を{(unlocked ? "リセット" : "アンロック")}しました";
    }

    string Execute(int command)
    {
        switch (command)
        {
            case 0:
                for (int i = 0; i < trophyList_.Length; i++) Trophy.Unlock(i, false);
                return "全ての実績をアンロックしました";
            case 1:
                Trophy.Clear();
                return "全ての実績をリセットしました";
            default:
                PlayerPrefs.DeleteKey(SteamInputManager.PREF_STEAM_REVIEW);
                PlayerPrefs.Save();
                return "フラグをリセットしました";
        }
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.PushOrigin(0, 0, false);
        var screen = DrawShade(g, 192);
        g.SetColor(Graphics.WHITE);
        int y = Margin, count = trophyList_.Length;
        string[] names = [.. trophyList_.Select((id, i) => $"No.{i,-2} {id}")];
        // An empty list gives a width of 0 here instead of an exception from Max; the column then
        // stands at 25 + 100.
        int column = Left + Math.Max(100, names.Select(g.StringWidth).DefaultIfEmpty().Max() + 10);
        for (int i = 0; i < count; i++, y += RowHeight)
        {
            DrawRow(g, i, names[i], y, y - 2, screen.Width, 16);
            g.DrawString(Trophy.IsUnlock(i) ? "[UNLOCK]" : "[------]", column, y);
        }
        DrawLine(g, y, screen.Width);
        y += 10;
        // Rows after the trophies must keep the order of the cases in Execute, which gets the row
        // less the count.
        for (int i = 0; i < 2; i++, y += RowHeight) DrawRow(g, count + i, Commands[i], y - 5, y - 6, screen.Width, 14);
        DrawLine(g, y - 5, screen.Width);
        DrawRow(g, count + 2, Commands[2], y, y - 1, screen.Width, 14);
        g.DrawString(log_ ?? "", screen.Width / 2, screen.Height - Margin, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_BOTTOM, Graphics.YELLOW);
        g.PopOrigin();
    }

    static void DrawLine(Graphics g, int y, int width) => g.FillRect(Margin, y, width - 2 * Margin, 1);

    void DrawRow(Graphics g, int row, string text, int y, int touchTop, int touchWidth, int touchHeight)
    {
        if (row == select_) g.DrawString("○", Margin, y);
        g.DrawString(text, Left, y);
        AddTouch(g, ID_DLGCMD, Left, touchTop, touchWidth, touchHeight, Tv(VALUE_SELECT, row), TouchOption.Create(TouchOption.FLAG_MARKER));
    }
}
