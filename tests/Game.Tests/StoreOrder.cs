namespace Brenquist.Game.Tests;

/// <summary>What must hold in every store, whatever its player did.</summary>
static class StoreOrder
{
    public static void Check(AppData data)
    {
        CheckLines();
        CheckSaving(data);
    }

    /// <summary>Nobody waits for people who aren't there.</summary>
    static void CheckLines()
    {
        var people = HumanManager.GetInstance().human_k;
        foreach (var cell in Map.GetInstance().tenant.SelectMany(row => row))
        {
            int[] waiting = [.. cell.procession, .. cell.elevator?.pro_inElevator ?? [], .. cell.tenantData?.userSpace ?? [], cell.tenantData?.regiUseCustomerId ?? -1];
            Assert.All(waiting.Where(id => id != -1), id => Assert.Equal(1, people[id].flg_exist));
        }
    }

    /// <summary>A loaded game is the one that was saved.</summary>
    static void CheckSaving(AppData data)
    {
        data.SaveGame();
        byte[][] saved = [.. data.save_.bins];
        data.LoadGame(0);
        data.SaveGame();
        for (int blob = 0; blob < saved.Length; blob++) Assert.True(saved[blob].AsSpan().SequenceEqual(data.save_.bins[blob]), $"blob {blob}");
    }
}
