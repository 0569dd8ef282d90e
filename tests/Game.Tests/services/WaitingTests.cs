using Brenquist.Server;

namespace Brenquist.Game.Tests.services;

public class WaitingTests
{
    [Fact]
    public void ARequestHandsItsOutcomeOn()
    {
        using var game = new OnlineGame();
        game.Server.Add("a.php", "", Replies.Refused(9, "Closed today"));
        var top = game.Top;
        List<string> heard = [];
        void Ask(bool fails, bool told)
        {
            var form = new HttpForm(Work, (_, data) => heard.Add($"{data.Succeed} {data.Get("answer")} {data.Get("nothing")}{data.Error}")) { ProcessError = told };
            FormManager.GetInstance().Push(form);
            game.Program.Frames(2);
            game.Until(() => FormManager.GetInstance().GetFormIndex(form) < 0);
            game.Program.Frames(2);

            void Work(HttpForm _, HttpForm.ResultData data)
            {
                data.Add("answer", 5);
                data.Add("answer", 7);
                if (fails) Http.Connect($"{game.Server.Address}/a.php", null, check: true);
            }
        }

        Ask(fails: false, told: true);
        Ask(fails: true, told: false);
        Assert.Equal(["True 7 ", "False 7 Closed today"], heard);
        Assert.Same(top, game.Top);
        Ask(fails: true, told: true);    // told here, and nobody else hears of it
        Assert.IsType<SubForm>(game.Top);
        Assert.Contains(game.Machine.Shown.Describe(), drawn => drawn.Text?.Contains("Closed today") == true);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void AWindowClosesThoughItsWorkerWasFaster()
    {
        using var program = new GameProgram();
        var top = FormManager.GetInstance().GetTopForm();
        ConnectForm.close_ = false;    // the worker starts …
        ConnectForm.close_ = true;     // … and ends
        FormManager.GetInstance().Push(new ConnectForm());
        program.Frames(3);
        Assert.Same(top, FormManager.GetInstance().GetTopForm());
    }

    [Theory]
    [InlineData("Lumo", "Lumo\b", true)]
    [InlineData(null, "old", false)]
    public void OneLineOfText(string? typed, string result, bool changed)
    {
        using var program = new GameProgram();
        program.Machine.Device.Answer = _ => new(typed == null ? 1 : 0, typed);
        var form = KeyboardForm.MakeKeyboardForm(3, "name", "old", 10);
        FormManager.GetInstance().Push(form);
        program.Frames(5);
        Assert.Equal((result, changed), (form.resultText_, form.isChange_));
    }
}
