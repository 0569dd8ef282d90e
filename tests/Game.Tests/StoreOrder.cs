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

    /// <summary>A loaded game is the one that was saved, also in what no save holds.</summary>
    static void CheckSaving(AppData data)
    {
        data.SaveGame();
        byte[][] saved = [.. data.save_.bins];
        string[] derived = [.. Derived()];
        data.LoadGame(0);
        Assert.Equal(derived, Derived());
        data.SaveGame();
        for (int blob = 0; blob < saved.Length; blob++) Assert.True(saved[blob].AsSpan().SequenceEqual(data.save_.bins[blob]), $"blob {blob}");
    }

    /// <summary>The ways through the store, the sums over its shops and guests, and the part of the map that the player sees.</summary>
    static IEnumerable<string> Derived()
    {
        foreach (var point in Map.GetInstance().tenant.SelectMany(row => row).Select(cell => cell.move_point))
            if (point.edges_to.Size() > 0) yield return $"{At(point)}: {string.Join(' ', point.edges_to.Zip(point.edges_cost, (to, cost) => $"{At(to)} for {cost}"))}";
        var store = PlayerData.GetInstance();
        yield return $"{store.depart_charm} {store.depart_topic} {store.depart_upkeep} {store.depart_averageIncome}, {store.depart_numRegular} regulars";
        yield return $"{Camera.limit_left} to {Camera.limit_right}, {Camera.limit_bottom} to {Camera.limit_top}";

        static string At(MovePoint point) => string.Join(',', point.address);
    }
}
