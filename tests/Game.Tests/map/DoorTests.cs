using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.map;

public sealed class DoorTests : IDisposable
{
    readonly Store store = new();

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1, 11)]
    [InlineData(3, 1, 11, 21)]
    [InlineData(4, 1, 11, 21, 31)]
    public void RidersStepOutOneByOne(int riders, params int[] waits)
    {
        var door = new Elevator(store.Cells[6][15]);
        for (int i = 0; i < riders; i++) door.pro_inElevator[i] = 10 + i;
        int steps = 0;
        for (; door.mode != Elevator.MODE_OPEN; steps++) door.Update();
        Assert.Equal((13, 4), (steps, door.animeF));
        Assert.Equal(waits, HumanManager.GetInstance().human_k[10..(10 + riders)].Select(rider => rider.wait_elevatorOut));

        Array.Fill(door.pro_inElevator, -1);
        for (steps = 0; door.mode == Elevator.MODE_OPEN; steps++) door.Update();
        Assert.Equal(35 + 44, steps);
        for (steps = 0; steps < 100; steps++) door.Update();
        Assert.Equal((Elevator.MODE_CLOSE, 1), (door.mode, door.animeF));
    }

    [Fact]
    public void AClosingDoorTurnsBackWhereItIs()
    {
        var door = new Entrance(store.Cells[5][14]);
        door.OpenCommand();
        while (door.mode != Entrance.MODE_OPEN_C) door.Update();
        for (int i = 0; i < 5; i++) door.Update();
        int picture = door.animeF;
        door.OpenCommand();
        door.SetAnime();
        Assert.Equal(picture, door.animeF);
        for (int i = 0; i < 5; i++) door.Update();
        Assert.Equal(Entrance.MODE_OPEN, door.mode);
    }

    public void Dispose() => store.Dispose();
}
