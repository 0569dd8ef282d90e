namespace form;

/// <summary>The game's stack of screens. Between two talks of different speakers it leaves a short pause.</summary>
public class FormManager : FormManagerBase
{
    const int SpeakerPause = 5, FirstRate = 23;

    int lastTopFormId_ = -1, lastTopFormType_ = -1, lastTopFormChara_;

    public FormManager() => tagFps_ = FirstRate;

    public static new FormManager GetInstance() => instance_ as FormManager ?? new();

    protected override string TerminationQuestion =>
        AppData.GetInstance().frmTest_ is { } store && store.IsAlive() ? store.QuitQuestion : base.TerminationQuestion;

    protected override void PreUpdate()
    {
        base.PreUpdate();
        if (GetTopForm() is not { } top) return;
        if (top is SubForm page)
        {
            bool talksOn = lastTopFormId_ == page.GetId() && page.type_ == SubForm.TYPE_TALK && lastTopFormType_ == SubForm.TYPE_TALK;
            if (talksOn && page.humanCharaIndex_ != lastTopFormChara_) page.wait_ = SpeakerPause;
            (lastTopFormType_, lastTopFormChara_) = (page.type_, page.humanCharaIndex_);
        }
        lastTopFormId_ = top.GetId();
    }
}
