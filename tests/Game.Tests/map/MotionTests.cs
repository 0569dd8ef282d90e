namespace Brenquist.Game.Tests.map;

public class MotionTests
{
    [Fact]
    public void AHopRisesAndLandsAgain()
    {
        var hop = new JampObj(0, 80_000, 6, 3);
        List<int> heights = [];
        int calls = 1;
        for (; !hop.Update(); calls++) heights.Add(hop.py);
        Assert.Equal([26667, 48001, 64002, 74670, 80005, 80007], heights[3..9]);
        Assert.Equal((15, 0), (calls, hop.py));
    }

    [Theory]
    [InlineData(150, 0, 100, 5, 9, true, 9)]
    [InlineData(150, 100, 0, 5, 9, true, 5)]
    [InlineData(-5, 100, 0, 5, 9, true, 9)]
    [InlineData(4, 10, 10, 7, 9, true, 7)]
    [InlineData(-1, 0, 3, 0, 10, false, -3)]
    public void RangesAreCarriedOver(int x, int c1min, int c1max, int c2min, int c2max, bool limit, int result) =>
        Assert.Equal(result, GameUtil.RateConvert(x, c1min, c1max, c2min, c2max, limit));

    [Theory]
    [InlineData(255, 79)]
    [InlineData(256, 80)]
    [InlineData(628, 90)]
    [InlineData(2000, 100)]
    public void HighScoresAreHard(int param, int score) => Assert.Equal(score, GameUtil.ConvertGameEva(param));

    [Fact]
    public void AnEffectSlowsDownAndVanishes()
    {
        var effect = new EffectObj();
        effect.SetInitData(71, 17, EffectObj.EFMODE_V0, 0, 230_000, 10, 5, 8, 0, 0);
        int steps = 0;
        for (; effect.flg_exist; steps++) effect.Update();
        Assert.Equal((5 + 18, 230_005), (steps, effect.pos[1]));
    }

    [Fact]
    public void OfNothingThereIsNothingToDraw() => Assert.Equal(0, GameUtil.Random(0));

    /// <summary>A pause that waits in a stored game.</summary>
    [Fact]
    public void ADelayedEventHasAFixedForm()
    {
        byte[] record = Packed.Write(new DelayEvent(5, 2, 400, -1, -1, "A").Serialize);
        Assert.Equal("000000050000000200000190FFFFFFFFFFFFFFFF0000000141", Convert.ToHexString(record));
        var copy = new DelayEvent();
        copy.Deserialize(new ByteArrayInputStream(record));
        Assert.Equal((5, 2, 400, "A"), (copy.delayId_, copy.line_, copy.wait_, copy.arg_));
    }
}
