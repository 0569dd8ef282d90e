namespace ruvod.vavoz.panel;

/// <summary>A line of text that the player types over the running game. One is open at a time; the forms ask for its end in each frame.</summary>
public abstract class FepPanel
{
    static FepPanel? current_;

    protected string label_ = "", text_ = "", positive_ = "", negative_ = "";
    protected int mode_, maxLength_;

    public static FepPanel? Current => current_;

    protected void Start()
    {
        current_ = this;
        RuvodPlugin.StartFepPanel(label_, text_, mode_, positive_, negative_, maxLength_);
    }

    /// <summary>True when the panel has closed.</summary>
    internal static bool Poll()
    {
        if (current_ is not { } panel || !RuvodPlugin.IsFepPanelFinish()) return false;
        current_ = null;
        string?[] result = RuvodPlugin.GetFepPanelResult();
        panel.text_ = result[1] ?? panel.text_;
        panel.OnClosed(result[0] != null);
        return true;
    }

    /// <summary>May open the panel again.</summary>
    protected abstract void OnClosed(bool confirmed);

    /// <summary>Width in half-width letters.</summary>
    public static int GetStringLength(string s)
    {
        int length = 0;
        foreach (char c in s) length += IsSimpleChara(c) ? 1 : 2;
        return length;
    }

    public static bool IsSimpleChara(char c) => c is >= ' ' and <= '~' or >= '｡' and <= 'ﾟ';
}
