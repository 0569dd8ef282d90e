namespace ruvod.vavoz.form;

/// <summary>A question on the stack of screens.</summary>
public partial class DialogForm
{
    public static void Start(int type, string title, string message, string? cmds) => throw new NotImplementedException();
    public static int GetResult() => throw new NotImplementedException();
}
