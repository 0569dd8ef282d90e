namespace Brenquist.Framework.Tests.forms;

public sealed class DrawnFormsTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    readonly List<string> drawn = [];

    public void Dispose()
    {
        Config.FRAMEWORK = false;
        program.Dispose();
    }

    /// <summary>Named by a letter: A capital is a whole screen, a small one a page.</summary>
    sealed class Screen(char name, bool showsLower, List<string> drawn) : FormBase
    {
        public override bool CheckMainWindow() => char.IsUpper(name);
        public override bool IsShowLowerForm => showsLower;
        public override void Draw(Graphics g) => drawn.Add($"{name}");
    }

    string Draw()
    {
        drawn.Clear();
        manager.Draw(new Graphics(new DrawList(), 240, 240));
        return string.Concat(drawn);
    }

    /// <param name="forms">From the lowest to the highest; those behind a "+" let the ones below be seen.</param>
    /// <param name="usual">What is drawn of them.</param>
    /// <param name="alone">The same in a build of the framework alone.</param>
    [Theory]
    [InlineData("Aab", "Ab", "Ab")]
    [InlineData("Aa+b", "Aab", "Aab")]
    [InlineData("AaB", "AB", "B")]
    [InlineData("AB+b", "ABb", "Bb")]
    [InlineData("AB+C", "ABC", "BC")]
    [InlineData("ab", "b", "b")]
    public void AFormIsDrawnWhileNothingCoversIt(string forms, string usual, string alone)
    {
        for (int i = 0; i < forms.Length; i++)
            if (forms[i] != '+') manager.Push(new Screen(forms[i], i > 0 && forms[i - 1] == '+', drawn));
        manager.Execute();
        Assert.Equal(forms.Replace("+", ""), Draw());    // all of them once after a change
        Assert.Equal(usual, Draw());
        Config.FRAMEWORK = true;
        Assert.Equal(alone, Draw());
    }
}
