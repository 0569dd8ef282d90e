namespace Brenquist.Play;

/// <summary>Mouse and keys on a form made of components, over the running game.</summary>
static class ComponentScenario
{
    /// <summary>Pixels a unit in a window of the usual size.</summary>
    const float Scale = 3;

    public static int Components() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP" }, _ => new Main(), play =>
    {
        play.Until(() => FormManagerBase.instance_.GetTopForm() is TitleForm);
        var form = play.Read(() =>
        {
            var form = new ComponentForm();
            FormManagerBase.instance_.Push(form);
            return form;
        });
        play.Frames(5);
        play.Picture("components");

        play.Drag(Scale * 27, Scale * 118, Scale * 120, Scale * 118);
        play.Press(KeyCode.DownArrow);
        play.Check.Same("the slider after a drag", 6, play.Read(() => form.Heat.Value));
        play.Check.Same("arrows of the form", 1, play.Read(() => form.Arrows));

        play.Click(Scale * 220, Scale * 60);
        play.Frames(2);
        play.Check.Same("a closed list after a click", 0, play.Read(() => form.Choice.Selected));
        play.Do(form.Choice.Open);
        play.Frames(1);
        play.Press(KeyCode.DownArrow);
        play.Press(KeyCode.DownArrow);
        play.Check.Same("the list after two arrows", 2, play.Read(() => form.Choice.Selected));
        play.Click(Scale * 220, Scale * 60);
        play.Frames(30);
        play.Check.Same("the list after a click", 1, play.Read(() => form.Choice.Selected));
        play.Picture("components-list");
        play.Press(KeyCode.Return);
        play.Press(KeyCode.DownArrow);
        play.Check.Same("arrows of the form", 2, play.Read(() => form.Arrows));
        play.Check.Same("how often the still scale was painted", 1, play.Read(() => form.Gauge.Scales));

        play.Do(() => form.Push(new ComponentPage()));
        play.Frames(3);
        play.Picture("components-page");
        play.Do(() =>
        {
            using var picture = play.Machine.Capture();
            Rgba At(int x, int y) => picture.Pixels[(int)Scale * (y * picture.Width + x)];
            play.Check.Near("the floating window over the page", new(120, 70, 50, 255), At(390, 170));
            play.Check.Near("the page", new(90, 110, 140, 255), At(390, 200));
            FormManagerBase.instance_.Pop();
        });
        play.Frames(3);
        play.Do(() =>
        {
            using var picture = play.Machine.Capture();
            play.Check.Near("the faint board", new(180, 150, 130, 255), picture.Pixels[(int)Scale * (150 * picture.Width + 220)]);
            form.Pop();
        });
        play.Frames(3);
        play.Check.Same("components in the end, and the gauge's picture", (0, null), play.Read(() => (form.Components.Count, form.Gauge.Offscreen.Object)));
    });
}
