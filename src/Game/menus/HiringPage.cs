namespace form;

/// <summary>Those who would like to become clerks.</summary>
sealed class HiringPage : ClerksPage
{
    const int ApplicantsTalk = 75, FirstHiringTalk = 26;

    readonly List<Clerk> clerk_v = [];

    public override void Init()
    {
        clerk_v.Clear();
        clerk_v.AddRange(apdat_.clerk.Where(candidate =>
            (p_data.clerk_find[candidate.id_] || candidate.Comes(p_data.depart_lv)) && !p_data.clerk_id.Contains(candidate.id_)));
        if (clerk_v.Count == 0)
        {
            Pop();
            Push("雇える店員がいません。");
            return;
        }
        p_data.flg_eventAct |= PlayerData.EVENT_ACT_INIT_CLERK_SELECT;
        Talk(ApplicantsTalk, JInteger.ToString(clerk_v.Count));
    }

    public override void Update()
    {
        frame_++;
        if (clerk_v.Count == 0) return;
        select_ = Next(select_, Sideways, clerk_v.Count);
        if (!Confirmed) CloseOnBack();
        else if (!MayBeStray) Hire(clerk_v[select_]);
    }

    public override void Draw(Graphics g)
    {
        if (clerk_v.Count == 0) return;
        DrawClerkCard(g, clerk_v[select_], $"{LT("店員情報")} {select_ + 1}/{clerk_v.Count}", "雇用する");
        DrawPageArrows(g, 52);
    }

    void Hire(Clerk hired)
    {
        if (Money < hired.contract_)
        {
            Push("お金が足りません");
            return;
        }
        p_data.Spend(hired.contract_, PlayerData.REPORT_CLERK);
        HumanManager.GetInstance().SetClerkData(value1_, hired);
        Pop();
        Push(LT("<0>さんを<br>雇用しました!", hired.name_));
        LetSpeak(hired, hired.talkId_employ_, FirstHiringTalk);
    }
}
