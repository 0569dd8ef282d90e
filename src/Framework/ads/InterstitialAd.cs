using System.Text.RegularExpressions;

namespace ruvod.vavoz.ad;

/// <summary>
/// An ad that covers the screen: fetched, announced by a count-down, shown until the player closes it. <see cref="Load"/>
/// and <see cref="Show"/> wait for all that, so they are for a thread of their own.
/// </summary>
public sealed partial class InterstitialAd : IDisposable
{
    public enum State { None = -1, Load = 0, Loaded = 1, Show = 2, Close = 3, Error = 10 }

    const int COUNTDOWN_MILISECOND = 3000, PatienceMs = 20_000, PollMs = 10;

    // One ad is on the screen at a time, and the painting knows no other.
    static volatile bool showLoading_, showCountDown_, isEnabledCountDown_;
    static long showCountBegin_;

    string? adUnitId_;
    volatile IInterstitial? object_;

    public InterstitialAd() => isEnabledCountDown_ = true;

    public static void DisableShowLoading() => showLoading_ = false;

    /// <summary>For all ads.</summary>
    public void SetEnabledCountDown(bool enable) => isEnabledCountDown_ = enable;

    [GeneratedRegex(@"@ja\s+([^\s@]+)", RegexOptions.CultureInvariant)]
    private static partial Regex JapaneseUnit { get; }

    [GeneratedRegex(@"@en\s+([^\s@]+)", RegexOptions.CultureInvariant)]
    private static partial Regex EnglishUnit { get; }

    public void SetAdUnitId(string text) => adUnitId_ = ChooseUnit(text);

    /// <param name="text">An id, or one for each language: "@ja … @en …".</param>
    internal static string ChooseUnit(string text) =>
        text.Contains('@') ? (Language.Japanese() ? JapaneseUnit : EnglishUnit).Match(text).Groups[1].Value : text;

    /// <summary>Answers whether the ad is there.</summary>
    public bool Load()
    {
        if (adUnitId_ == null) throw new ArgumentException("広告IDが未設定");
        showLoading_ = true;
        try
        {
            object_ = AdMobPlugin.LoadInterstitialAd(adUnitId_);
            WaitWhile(State.Load, PatienceMs);
        }
        finally
        {
            showLoading_ = false;
        }
        return IsLoaded();
    }

    /// <summary>Returns when the ad has been closed; one that never came is left out.</summary>
    public void Show()
    {
        try
        {
            showLoading_ = GetState() == (int)State.Load;
            WaitWhile(State.Load, PatienceMs);
            showLoading_ = false;
            if (!IsLoaded()) return;
            if (isEnabledCountDown_) CountDown();
            AdMobPlugin.ShowInterstitialAd(object_);
            WaitWhile(State.Show, long.MaxValue);
        }
        finally
        {
            Dispose();
        }
    }

    static void CountDown()
    {
        Interlocked.Exchange(ref showCountBegin_, JSystem.CurrentTimeMillis());
        showCountDown_ = true;
        while (JSystem.CurrentTimeMillis() - Interlocked.Read(ref showCountBegin_) < COUNTDOWN_MILISECOND) JThread.Sleep(PollMs);
        showCountDown_ = false;
    }

    void WaitWhile(State state, long patience)
    {
        long start = JSystem.CurrentTimeMillis();
        while (GetState() == (int)state && JSystem.CurrentTimeMillis() - start <= patience) JThread.Sleep(PollMs);
    }

    public int GetState() => AdMobPlugin.GetInterstitialAdState(object_);
    public bool IsLoaded() => GetState() is (int)State.Loaded or (int)State.Show;

    public void Dispose()
    {
        showLoading_ = showCountDown_ = false;
        object_ = null;
    }
}
