using ruvod.vavoz.system.tapjoy.ui;

namespace system.tapjoy.ui;

/// <summary>
/// Stands for a network that rewards players for looking at offers. There is none here: it keeps the player's balance,
/// and has nothing to show.
/// </summary>
public class Tapjoy : ITapjoy
{
    public enum OfferState { None, Start, Failed, Disp }

    const string PREFS_KEY = "_Tapjoy";

    /// <summary>The one that was made last; the service asks it for the balance.</summary>
    protected static Tapjoy? instance_ { get => Only<ITapjoy>.Value as Tapjoy; private set => Only<ITapjoy>.Value = value; }

    protected readonly string key_;
    protected readonly string? offerwallName_, movieName_, freeMovieName_;
    readonly bool movieOnly_, log_;
    bool initialize_;
    int balance_;
    OfferState offerState_;

    public Tapjoy(string key, string? offerwallName, bool log) : this(key, offerwallName, null, null, log) { }

    public Tapjoy(string key, string? offerwallName, string? movieName, string? freeMovieName, bool log)
    {
        (key_, offerwallName_, movieName_, freeMovieName_, log_) = (key, offerwallName, movieName, freeMovieName, log);
        movieOnly_ = offerwallName == null && movieName != null;
        instance_ = this;
        Print($"[Tapjoy] Create({offerwallName ?? "null"},{movieName ?? "null"})    movieOnly_:{movieOnly_}");
    }

    public static Tapjoy? GetInstance() => instance_;

    public void Init()
    {
        if (initialize_) return;
        Print("[Tapjoy] Init");
        initialize_ = true;
        balance_ = PlayerPrefs.GetInt(PREFS_KEY);
        Print($"[Tapjoy] Init_balance:{balance_}");
    }

    public void Quit()
    {
        if (initialize_) Print("[Tapjoy] Quit");
    }

    public void CallBalance() => Print("[Tapjoy] CallBalance");

    public bool ShowOffers() => Fail();
    public bool ShowMovie() => Fail();
    public bool ShowFreeMovie() => Fail();

    bool Fail()
    {
        offerState_ = OfferState.Failed;
        return false;
    }

    public OfferState GetOfferState() => offerState_;
    public int GetBalance() => balance_;

    public void AddBalance(int amount) => Keep("AddBalance", balance_ + amount);
    public void SubBalance(int amount) => Keep("SubBalance", Math.Max(balance_ - amount, 0));

    void Keep(string operation, int balance)
    {
        balance_ = balance;
        Print($"[Tapjoy] {operation}:{balance}");
        PlayerPrefs.SetInt(PREFS_KEY, balance);
        PlayerPrefs.Save();
    }

    public void Print(string text)
    {
        if (log_) Log.Info(text);
    }
}
