namespace Brenquist.ContentBuilder.Economy;

/// <summary>What the player can't change: the business climate from week to week, the weather from month to month.</summary>
sealed class Outside(Random random)
{
    const int Calm = 36, Uneasy = 84;

    static readonly int[] DriftWeights = [7, 19, 59, 84, 100];
    static readonly int[] WeatherSteps = [70, 20, 10];
    static readonly double[] WeatherDelay = [1, 1.5, 2];

    readonly int[] weatherWeights = [2500, 100, 50];
    int drift, weeksLeft, leaning, weather;

    /// <summary>0 a crash, 50 ordinary times, 100 a bubble.</summary>
    public int Climate { get; private set; } = 50;

    /// <summary>Times longer that people take to come.</summary>
    public double Delay => WeatherDelay[weather];

    /// <summary>Column of the tables that pay less in bad times, 0 the best.</summary>
    public int Column => Climate > 0 ? (100 - Climate) / 20 : 4;

    public void NextWeek(int month)
    {
        (int lowest, int highest) = month < Calm ? (41, 79) : month < Uneasy ? (21, 79) : (0, 100);
        Climate = Math.Clamp(Climate + drift, lowest, highest);
        if (--weeksLeft > 0) return;

        int band = Math.Min(Climate / 20, 4);
        leaning = band switch { 0 => leaning + 15, 1 => leaning + 10, 2 => 0, 3 => leaning - 1, _ => leaning - 7 };
        weeksLeft = 2 + random.Next(2);
        int drawn = random.Next(Math.Max(1, 100 + leaning)), step = Array.FindIndex(DriftWeights, weight => drawn < weight);
        int middle = (Math.Max(step, 0) + band) * 20, low = Math.Clamp(middle - 40, 0, 100), high = Math.Clamp(middle - 20, 0, 100);
        drift = (random.Next(low, high + 1) - Climate) / weeksLeft;
    }

    public void NextMonth(int month)
    {
        int drawn = random.Next(weatherWeights.Sum()), next = 0;
        while (drawn >= weatherWeights[next]) drawn -= weatherWeights[next++];
        for (int i = 0; i < weatherWeights.Length; i++) weatherWeights[i] += i == next ? -2 * WeatherSteps[i] : WeatherSteps[i];
        weatherWeights[next] = Math.Max(1, weatherWeights[next]);
        const int firstRain = 22;
        weather = month < firstRain ? Math.Min(next, 1) : next;
    }
}
