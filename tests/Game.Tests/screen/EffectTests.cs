namespace Brenquist.Game.Tests.screen;

public sealed class EffectTests : IDisposable
{
    readonly PageWindow window = new();
    readonly TouchEffectManager effects = TouchEffectManager.GetInstance();

    public void Dispose() => window.Dispose();

    TouchEffect Add() => effects.AddEffect(window.View, TouchEffect.ID_BUTTON, 100, 100, null);

    [Fact]
    public void AnEffectSlidesAndEnds()
    {
        var (steady, braking) = (Add(), Add());
        steady.vx_ = braking.vy_ = 10;
        braking.ay_ = -50;
        while (Machine.Current.Clock.ElapsedMs - steady.time_ < 390) window.Frames(1);
        Assert.Equal(2, effects.GetEffectsNum());
        Assert.InRange(steady.x_, 103, 104);
        Assert.Equal(0, braking.vy_);
        Assert.InRange(braking.y_, 101, 102);
        window.Frames(2);
        Assert.Equal(0, effects.GetEffectsNum());
        Assert.Same(steady, Add());
    }

    [Fact]
    public void AClockThatIsSetBackDoesNotKeepThem()
    {
        Add();
        ((StepClock)Machine.Current.Clock).SetBack(3_600_000);
        window.Frames(10);
        Assert.Equal(0, effects.GetEffectsNum());
    }

    [Fact]
    public void AnotherLayoutEndsTheEffects()
    {
        Add();
        window.Resize(600, 800);
        Assert.Equal(0, effects.GetEffectsNum());
    }
}
