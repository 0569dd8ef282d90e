namespace form;

/// <summary>The game's stack of screens.</summary>
public class FormManager : FormManagerBase
{
    public static new FormManager GetInstance() => instance_ as FormManager ?? new();
}
