namespace Brenquist.Engine.Tests;

public class SmokeTest
{
    [Fact]
    public void Runs() => Assert.NotNull(typeof(SmokeTest).Assembly);
}
