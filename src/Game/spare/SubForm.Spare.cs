namespace form;

// Nothing calls these.
public partial class SubForm
{
    public void SetSelect(int no) => select_ = no;

    /// <summary>Visible under other pages, too.</summary>
    public bool IsSpecialWindow() => Page.Stays;

    /// <summary>A question whose "yes" opens the game's site.</summary>
    public static SubForm MakeNoMymenu(string text) => new(TYPE_NO_MYMENU, new SiteQuestion(text));

    /// <param name="kind">1 for a picture that makes some shops free.</param>
    public static SubForm MakeShareWindow(int kind) => new(TYPE_TWITTED, kind);
}
