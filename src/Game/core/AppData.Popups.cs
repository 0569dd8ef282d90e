namespace main;

// Notices of the main screen: the oldest stands lowest, the next ones above it. Here too the line of the secretary.
public partial class AppData
{
    const int LowestPopup = 21, Popup = 19;

    static readonly int HelpText = Graphics.GetColorOfRGB(30, 30, 30);

    /// <summary>The oldest first.</summary>
    internal readonly List<PopupMessage> popupMessages_ = [];

    /// <param name="id">The caller's.</param>
    /// <param name="msg">What it says.</param>
    /// <param name="key">By which it can be removed.</param>
    /// <param name="start">First value of its counter.</param>
    /// <param name="length">How many steps it stays.</param>
    /// <param name="wait">Steps until it appears.</param>
    public void AddPopupMessage(int id, string msg, int key, int start, int length, int wait) =>
        popupMessages_.Add(new(id, msg, key, start, length, wait));

    public void ClearPopupMessages() => popupMessages_.Clear();
    public void UpdatePopupMessage() => popupMessages_.RemoveAll(popup => !popup.Update());

    public void DrawPopupMessage(Graphics g, int bottom)
    {
        for (int i = 0; i < popupMessages_.Count; i++) bottom -= GetPopupHeight(i);
        // A line is a little higher than its room: the lower ones lie over it.
        for (int i = popupMessages_.Count - 1; i >= 0; i--)
        {
            int height = GetPopupHeight(i);
            if (height > 0) Draw_helpMessage(g, popupMessages_[i].Text, bottom);
            bottom += height;
        }
    }

    int GetPopupHeight(int i) => popupMessages_[i].IsWaiting ? 0 : Math.Max(popupMessages_[i].GetHeight(i == 0 ? LowestPopup : Popup), 0);

    /// <summary>A line that the secretary says.</summary>
    public void Draw_helpMessage(Graphics g, string text, int y)
    {
        var strip = resCom2_.img[RESCOM2_IMG_HISHO_TALK];
        int x = MyFormBase.view_.GetSideSoftWidth();
        g.DrawImage(strip, x, y, 0, 0, 32, 22);
        g.DrawImage(resCom2_.img[RESCOM2_IMG_CHARA_HISHO], x + 2, y + 1, 16, 0, 16, 19);
        int end = Math.Min(32 + g.StringWidth(text), 224) + (text == Map.OutsideText ? 40 : 0);
        g.DrawScaledImage(strip, x + 32, y, end - 20, 22, 40, 0, 10, 22);
        g.SetColor(HelpText);
        g.DrawImage(strip, x + end, y, 160, 0, 16, 22);
        g.DrawString(text, x + 32, y + 6);
    }
}
