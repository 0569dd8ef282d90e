namespace main;

// Small rules that many screens share: keys, tables.
public partial class AppData
{
    public bool IsPushSoftLabel(int label) => IsPushSoftLabel(label, 0);

    /// <summary>Was the soft key with this label pressed, or the other key?</summary>
    public bool IsPushSoftLabel(int label, int key) =>
        canvas_.GetSoftLabelL() == softLabels_[label] && canvas_.CheckKeyPulse(Canvas.KEY_SOFT1)
        || canvas_.GetSoftLabelR() == softLabels_[label] && canvas_.CheckKeyPulse(Canvas.KEY_SOFT2)
        || canvas_.CheckKeyPulse(key);

    /// <summary>For what happens once in a game: sets its bit. False: it was set before.</summary>
    public static bool FirstTime(ref int flags, int bit)
    {
        bool first = (flags & bit) == 0;
        flags |= bit;
        return first;
    }

    /// <summary>Numbers cut at ","; an empty text is an empty list.</summary>
    public static int[] GetIntArray(string src) => [.. StringUtil.Split(src, ",").Select(part => JInteger.ParseInt(part))];

    /// <summary>Lists cut at "&amp;".</summary>
    public static int[][] GetInt2Array(string src) => [.. StringUtil.Split(src, "&").Select(GetIntArray)];

    /// <summary>
    /// The table with every record at the index of its id, so that ids found in other records lead straight to it. Ids
    /// that no record has are null.
    /// </summary>
    public BaseData[]? AdjustDataList(BaseData[] list, int kind)
    {
        int length = list.Select(record => record.id_).Append(0).Max() + 1;
        BaseData[]? table = kind switch { DATA_CHIP => new ChipModel[length], DATA_EVENT => new EventData[length], _ => null };
        if (table != null)
            foreach (var record in list) table[record.id_] = record;
        return table;
    }

    public bool RemoveAllMenuForms()
    {
        var forms = FormManager.GetInstance();
        for (int i = forms.GetFormsNum() - 1; i >= 0; i--)
            if (forms.GetForm(i) is SubForm page && page.IsMenu()) forms.Pop(page);
        return true;
    }

    public bool PopAllSubForms()
    {
        var forms = FormManager.GetInstance();
        for (int i = 0; i < forms.GetFormsNum(); i++)
            if (forms.GetForm(i) is { } form && form.GetId() == FORMID_SUB) forms.Pop(form);
        return true;
    }
}
