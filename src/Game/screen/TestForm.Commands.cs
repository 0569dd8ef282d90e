namespace form;

// A queue of commands for the screen, which nothing fills now. While it holds one, the store stands still.
public partial class TestForm
{
    public const int SCR_EVENT = 0, SCR_WAIT = 1, SCR_SCENE = 2, SCR_SPECIAL = 3;

    readonly Vector<int[]> script_ = new();

    public void AddCommandEvent(int evtId) => script_.AddElement([SCR_EVENT, evtId]);
    public void AddCommandWait(int wait) => script_.AddElement([SCR_WAIT, wait]);
    public void AddCommandScene(int on) => script_.AddElement([SCR_SCENE, on]);
    public void AddCommandSpecial(int[]? arg) => script_.AddElement([SCR_SPECIAL, .. arg ?? []]);
    public void ClearScript() => script_.RemoveAllElements();
    public int[]? GetFirstScript() => script_.IsEmpty() ? null : script_.FirstElement();

    /// <summary>Runs the first command, and those behind a change of scene at once.</summary>
    public void Script()
    {
        while (GetFirstScript() is { } command)
        {
            if (command[0] is < SCR_EVENT or > SCR_SPECIAL) return;
            script_.RemoveElementAt(0);
            switch (command[0])
            {
                case SCR_EVENT:
                    apdat_.ExecEvent(command[1]);
                    return;
                case SCR_WAIT:
                    Push(SubForm.MakeWait(command[1]));
                    return;
                case SCR_SPECIAL:
                    return;
            }
        }
    }
}
