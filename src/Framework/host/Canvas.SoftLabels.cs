namespace ruvod.vavoz.ui;

// The labels of the soft keys. A form asks for them at any time; they change only between two pictures.
public partial class Canvas
{
    public const int SOFT_KEY_1 = 0, SOFT_KEY_2 = 1, SOFT_KEY_3 = 2, SOFT_KEY_4 = 3;

    static readonly int[] SoftKeys = [KEY_SOFT1, KEY_SOFT2, KEY_SOFT3, KEY_SOFT4];

    readonly string?[] softLabel_ = ["", "", null, null], showSoftLabel_ = ["", "", null, null];

    /// <summary>What the back key and the menu key look for; the first in the list that is shown wins.</summary>
    readonly List<string> backSoftLabels_ = ["戻る", "back", "中止", "cancel", "ｷｬﾝｾﾙ"], menuSoftLabels_ = ["メニュー", "ﾒﾆｭｰ", "menu"];

    public void SetSoftLabel(string? sk1, string? sk2, string? sk3, string? sk4) =>
        (softLabel_[SOFT_KEY_1], softLabel_[SOFT_KEY_2], softLabel_[SOFT_KEY_3], softLabel_[SOFT_KEY_4]) = (sk1, sk2, sk3, sk4);

    /// <summary>Sets one label and shows it at once.</summary>
    public void SetSoftLabel(int type, string? label)
    {
        softLabel_[type] = label;
        UpdateSoftLabel();
    }

    public void UpdateSoftLabel() => softLabel_.CopyTo(showSoftLabel_, 0);

    public string? GetSoftLabel(int id) => showSoftLabel_[id];
    public string? GetSoftLabelL() => showSoftLabel_[SOFT_KEY_1];
    public string? GetSoftLabelR() => showSoftLabel_[SOFT_KEY_2];

    public void RegistBackSoftLabel(string label) => Regist(backSoftLabels_, label);
    public void RegistMenuSoftLabel(string label) => Regist(menuSoftLabels_, label);
    public void UnregistBackSoftLabel(string label) => backSoftLabels_.Remove(label.ToLowerInvariant());
    public void UnregistMenuSoftLabel(string label) => menuSoftLabels_.Remove(label.ToLowerInvariant());

    static void Regist(List<string> labels, string label)
    {
        label = label.ToLowerInvariant();
        if (!labels.Contains(label)) labels.Add(label);
    }

    /// <summary>The soft key that now means "back": the left or the right one, or −1.</summary>
    public int GetShowBackSoftKey() => FindSoftKey(backSoftLabels_, 2);
    public int GetShowMenuSoftKey() => FindSoftKey(menuSoftLabels_, 2);

    /// <summary>The key among the first ones that shows one of the labels, or −1.</summary>
    int FindSoftKey(List<string> labels, int keys)
    {
        foreach (string label in labels)
            for (int i = 0; i < keys; i++)
                if (string.Equals(label, showSoftLabel_[i], StringComparison.OrdinalIgnoreCase)) return SoftKeys[i];
        return -1;
    }
}
