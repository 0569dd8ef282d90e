namespace form;

// Talks, messages with buttons, and waits.
public partial class SubForm
{
    public const string BUTTONSTR_HAI_IIE = "はい\tいいえ";

    /// <summary>Who speaks: a customer; from 1000 a clerk; −1 the store's secretary, −2 the trading company.</summary>
    public int humanCharaIndex_;

    /// <param name="buttons">Cut at tabs; without any there is one, "了解".</param>
    public static SubForm MakeDialog(string text, string buttons = "", int defaultSelect = 0) => throw new NotImplementedException();
    public static SubForm MakeTalkForm(int talkId, string? arg) => throw new NotImplementedException();
    public static SubForm MakeTalkForm(int characterIndex, string text, string? arg) => throw new NotImplementedException();

    /// <summary>Holds the game for so many updates.</summary>
    public static SubForm MakeWait(int frames) => new(TYPE_WAIT) { wait_ = frames };
}
