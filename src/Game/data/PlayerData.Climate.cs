namespace data_lumo;

// Weather and business climate: two slow processes of chance that shape every month.
public partial class PlayerData
{
    /// <summary>The weather that was chosen for this month comes.</summary>
    public void SetNowWeather()
    {
        now_weather = next_weather;
        if (now_weather == WEATHER_RAIN && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_INIT_RAIN)) StoreNews.FirstRain();
    }

    /// <summary>Draws the next month's weather; whatever comes is less likely afterwards.</summary>
    public void ChangeWeather()
    {
        int draw = GameUtil.Random(nowWeather_point.Sum()), weather = 0;
        while (weather < WEATHER_RAIN && draw >= nowWeather_point[weather]) draw -= nowWeather_point[weather++];
        for (int i = 0; i < nowWeather_point.Length; i++) nowWeather_point[i] += i == weather ? -2 * NOWWEATHER_RATE[i] : NOWWEATHER_RATE[i];
        nowWeather_point[weather] = Math.Max(nowWeather_point[weather], 1);
        bool winter = (Save[AppData.SAVEI_MONTH] + 1) % AppData.MonthsOfYear is 11 or 0 or 1;
        if (weather == WEATHER_RAIN && winter && GameUtil.Random(100) < 50) weather = WEATHER_SNOW;
        next_weather = Save[AppData.SAVEI_YEAR] < 2 ? Math.Min(weather, WEATHER_CLOUD) : weather;
    }

    /// <summary>In the first years the climate stays mild.</summary>
    /// <param name="after">Months from now.</param>
    (int Low, int High) ClimateLimits(int after = 0) =>
        (Save[AppData.SAVEI_YEAR] * AppData.MonthsOfYear + Save[AppData.SAVEI_MONTH] + after) switch { < 39 => (41, 79), < 87 => (21, 79), _ => (0, 100) };

    /// <summary>Once a week.</summary>
    public void Update_business()
    {
        var (low, high) = ClimateLimits();
        business_value += business_v;
        if (business_value < low || business_value > high) (business_value, business_v) = (Math.Clamp(business_value, low, high), 0);
        if (--business_week <= 0) ChooseDrift();
        if (business_value is >= 20 and < 40 && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_INIT_BADTIME)) StoreNews.FirstSlump();
        if (business_value < 20 && AppData.FirstTime(ref flg_eventAct3, EVENT_ACT3_INIT_BADBUSINESS)) StoreNews.Depression();
        if (Save[AppData.SAVEI_WEEK] == 0 && flg_fever == 0)
            apdat_.PlayBgm(business_value < 20 ? AppData.RESSOUND_SND_BGM_MAIN_DOWN : AppData.RESSOUND_SND_BGM_MAIN_NORMAL);
    }

    /// <summary>Where the climate drifts in the next weeks. After bad times it rather rises.</summary>
    void ChooseDrift()
    {
        int band = business_value / 20;
        business_revise = band switch { 0 => business_revise + 15, 1 => business_revise + 10, 2 => 0, 3 => business_revise - 1, _ => business_revise - 7 };
        business_week = 2 + GameUtil.Random(2);
        int draw = GameUtil.Random(100 + business_revise), step = 0;
        for (int i = BUSINESS_NEXTRANK_RATE.Length - 1; i >= 0; i--)
            if (draw < BUSINESS_NEXTRANK_RATE[i] + (i >= 3 ? Math.Max(business_revise, 0) : 0)) step = i;
        int top = (step + band) * 20, high = Math.Clamp(top - 20, 0, 100), low = Math.Clamp(top - 40, 0, 100);
        business_goalValue = low + GameUtil.Random(high - low);
        business_v = (business_goalValue - business_value) / business_week;
    }

    /// <summary>The climate that the month's window foretells.</summary>
    public void SetBusinessValue_middleWindow()
    {
        var (low, high) = ClimateLimits(after: 1);
        businessValue_middleWindow = Math.Clamp(business_value + business_v, low, high);
    }

    public void Update_priMiddleWindow()
    {
        ChangeWeather();
        SetBusinessValue_middleWindow();
    }
}
