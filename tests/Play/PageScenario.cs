/*
 * Puts a question and then a talk over the title and closes both with clicks, once in each
 * language. Tour pushes each form through its local Open, keeps the reference and waits until
 * IsOpen no longer finds it among the forms, after which its result can still be read.
 */
namespace Brenquist.Play;

/// <summary>Messages and talks over the title, read and answered with the mouse, in both languages.</summary>
static class PageScenario
{
    public static int Japanese() => Tour("ja-JP", "いいえ");
    public static int English() => Tour("en-US", "No");

    static int Tour(string locale, string no) => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        play.Until(() => FormManagerBase.instance_.GetTopForm() is TitleForm);
        play.Frames(5);

        var question = Open(SubForm.MakeDialog("ゲームを終了します", SubForm.BUTTONSTR_HAI_IIE));
        play.Picture($"question-{locale}");
        play.Click(no);
        play.Until(() => !IsOpen(question));
        // Answers count from 0, so "no", the second button, is 1.
        play.Check.Same("clicked", 1, play.Read(() => question.result_));

        var talk = Open(SubForm.MakeTalkForm(126, null));
        play.Frames(40);
        play.Picture($"talk-{locale}");
        for (int pages = 0; pages < 2; pages++)
        {
            // Lets the text of a page run out before the click that turns it.
            play.Frames(40);
            play.Click(200, 200);
        }
        play.Until(() => !IsOpen(talk));

        SubForm Open(SubForm page)
        {
            play.Do(() => FormManagerBase.instance_.Push(page));
            play.Frames(5);
            return page;
        }
    });

    static bool IsOpen(FormBase page) => FormManagerBase.instance_.GetFormIndex(page) >= 0;
}
