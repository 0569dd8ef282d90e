namespace main;

// Events are data: lines of numbers that say when they happen and what they do. They run inside an update only, since
// their pages are placed by the form that is running.
public partial class AppData
{
    const int MaxDelayId = 999, HourTicks = 3600;

    /// <summary>Runs an event and counts it.</summary>
    /// <param name="id">An id without an event does nothing.</param>
    /// <param name="arg">Text for its pages; without one the store's name.</param>
    /// <param name="above">The page above which its pages open; without one the running form. The log tells its commands.</param>
    /// <returns>The page that its last line made.</returns>
    public SubForm? ExecEvent(int id, string? arg = null, SubForm? above = null)
    {
        if ((uint)id >= (uint)eventData_.Length || eventData_[id] is not { } data) return null;
        eventNum_[id]++;
        return ExecuteScript(data.execsScript_, true, arg ?? save_.strs[SAVES_NAME], 0, above);
    }

    /// <summary>Runs command lines up to the end, or up to a delay, behind which they go on later.</summary>
    public SubForm? ExecuteScript(int[][]? script, bool popup, string? arg, int line, SubForm? above = null)
    {
        SubForm? result = null;
        for (; line < script?.Length; line++)
        {
            int[] command = script[line];
            if (above != null) Log.Info($"■AppData executeScript() scrId = {command.FirstOrDefault(-1)}");
            if (command is [EventData.SCR_DELAY, var wait, ..])
            {
                int hour = command.Length > 2 ? command[2] : -1;
                delayEvents_.AddElement(new(GetDelayId(script), line + 1, wait, hour, save_.ints[SAVEI_RIDE_TALK_CHARA], arg));
                return result;
            }
            result = ExecuteScript(command, popup, arg, above);
        }
        return result;
    }

    /// <summary>Runs one command line. Unknown commands do nothing.</summary>
    public SubForm? ExecuteScript(int[] command, bool popup, string? arg, SubForm? above = null)
    {
        if (command is not [var code, var a, ..]) return null;
        switch (code)
        {
            case EventData.SCR_MONEY when a >= 0:
                PlayerData.GetInstance().Earn(a, PlayerData.REPORT_ELSE);
                break;
            case EventData.SCR_MONEY:
                PlayerData.GetInstance().Spend(-a, PlayerData.REPORT_ELSE);
                break;
            case EventData.SCR_EVENT: return ExecEvent(a, arg, above);
            case EventData.SCR_TALK: return Insert(SubForm.MakeTalkForm(a, arg), above);
            case EventData.SCR_NEWS:
                Insert(SubForm.MakeDialog("まちかど通信最新号\nが発行されました"), above);
                return Insert(SubForm.MakeNews(a, arg), above);
            case EventData.SCR_EVTMSG: return Insert(SubForm.MakeEvent(eventMsgs_[a], arg), above);
            case EventData.SCR_WAIT:
                Insert(SubForm.MakeWait(a), above);
                break;
            case EventData.SCR_FLAG_ON: save_.ints[SAVEI_FLAG] |= a; break;
            case EventData.SCR_FLAG_OFF: save_.ints[SAVEI_FLAG] &= ~a; break;
            case EventData.SCR_HEART: PlayerData.GetInstance().AddHeart(a); break;
            case EventData.SCR_POPULAR: PlayerData.GetInstance().Cal_departSalePoint(PlayerData.SALEPID_EVENT, a); break;
        }
        return null;
    }

    /// <summary>
    /// Directly above the form and below what was inserted there before: pages show in the order of their lines.
    /// Where the form is only about to open, or to leave, the open one below it takes its place.
    /// </summary>
    static SubForm Insert(SubForm page, SubForm? above)
    {
        var forms = FormManager.GetInstance();
        var place = above ?? forms.GetCurrentForm();
        if (place is { formProcMode_: FormManagerBase.MODE_INIT or FormManagerBase.MODE_FINISH })
        {
            int index = forms.GetFormIndex(place) - 1;
            while (index >= 0 && forms[index].formProcMode_ is FormManagerBase.MODE_INIT or FormManagerBase.MODE_FINISH) index--;
            place = index < 0 ? null : forms[index];
        }
        forms.Push(place, page);
        return page;
    }

    /// <summary>Opens a form directly above the running one.</summary>
    public void Push(FormBase form)
    {
        var forms = FormManager.GetInstance();
        forms.Push(forms.GetCurrentForm(), form);
    }

    /// <summary>The event to which these very command lines belong, or -1.</summary>
    public int GetDelayId(int[][] script) => Array.FindIndex(eventData_, data => data?.execsScript_ == script);

    /// <summary>Command lines of a delayed event; none when its row has gone since the game was saved.</summary>
    public int[][]? GetDelayScript(int delayId) =>
        delayId is >= 0 and <= MaxDelayId && delayId < eventData_.Length ? eventData_[delayId]?.execsScript_ : null;

    /// <summary>Every event is asked in every step, so this allocates nothing.</summary>
    public bool CheckTermScript(int[][] script)
    {
        foreach (int[] line in script)
            if (!CheckTermScript(line)) return false;
        return true;
    }

    /// <summary>A condition: whether it is negated, its kind, and the range in which the kind's value must lie.</summary>
    public bool CheckTermScript(int[] line)
    {
        int kind = line[1], range = 2;
        bool holds = kind != EventData.TERM_NG;
        if (kind == EventData.TERM_EVENT) holds = CheckAlreadyEvent(line[range++]);
        if (holds)
        {
            long value = kind switch
            {
                EventData.TERM_MONEY => save_.lngs[SAVEL_MONEY],
                EventData.TERM_YEAR => save_.ints[SAVEI_YEAR] + 1,
                EventData.TERM_MONTH => save_.ints[SAVEI_MONTH] + 1,
                EventData.TERM_WEEK => save_.ints[SAVEI_WEEK] + 1,
                EventData.TERM_HOUR => save_.ints[SAVEI_TIME] / HourTicks + 1,
                EventData.TERM_COVER_POWER => 12,
                _ => 0,
            };
            holds = (line.Length <= range || value >= line[range]) && (line.Length <= range + 1 || value <= line[range + 1]);
        }
        return holds != (line[0] == 1);
    }

    public bool CheckAlreadyEvent(int id)
    {
        if (eventNum_ != null) return (uint)id < (uint)eventNum_.Length && eventNum_[id] > 0;
        Log.Info("■AppData checkAlreadyEvent() eventNum_ == null");
        return false;
    }

    public static void SerializeScripts(OutputStream stream, Vector<int[]> scripts) => Scripts(new(stream), scripts);

    public static Vector<int[]> DeserializeScripts(InputStream stream)
    {
        var scripts = new Vector<int[]>();
        Scripts(new(stream), scripts);
        return scripts;
    }

    /// <summary>Number of lists, then each as its length and its numbers.</summary>
    static void Scripts(RecordFields fields, Vector<int[]> scripts)
    {
        int count = scripts.Size();
        fields.Int(ref count, 0);
        for (int i = 0; i < count; i++)
        {
            int[] line = i < scripts.Size() ? scripts.Get(i) : [];
            fields.List(ref line);
            if (i == scripts.Size()) scripts.AddElement(line);
        }
    }
}
