namespace Brenquist.Engine.Tests;

public class CompositionTests
{
    /// <summary>Each poll: letters pressed, a character that came, "&lt;" for Backspace, "!" for Return. Open afterwards?</summary>
    [Theory]
    [InlineData("h a n a", true)]
    [InlineData("h a n a !", false)]
    [InlineData("h a < <", false)]
    [InlineData("h a n a e花", true)]    // the next word begins and accepts the one before
    [InlineData("ax bx", false)]         // an ordinary keyboard
    [InlineData("a x", false)]           // one whose text comes a moment later
    [InlineData("^ eê", false)]          // a dead key
    public void KnowsWhetherAnInputMethodHoldsLetters(string polls, bool open)
    {
        var composition = new Composition();
        foreach (string poll in polls.Split(' '))
        {
            char key = poll[0], text = poll.Length > 1 ? poll[1] : key == 'x' ? 'x' : '\0';
            composition.Follow(key is '<' or '!' or 'x' ? 0 : 1, text, deleted: key == '<', accepted: key == '!');
        }
        Assert.Equal(open, composition.IsOpen);
    }
}
