namespace form;

/// <summary>Skills that the merchant takes.</summary>
sealed class OwnSkills() : MerchantPage(AppData.SOFT_EXPLAIN)
{
    readonly List<Service> service_v = [];

    public override void Init()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_numHave[skill.id_] > 0));
        ListGoods(service_v, skill => (skill.name_, LT("<0>個", p_data.item_numHave[skill.id_])));
        if (service_v.Count == 0) Refuse("所持ｽｷﾙがありません");
    }

    public override void Update()
    {
        var skill = ChooseIn(service_v, SkillRows);
        if (Confirmed)
        {
            if (skill != null) SellSkill(skill);
        }
        else if (skill != null && apdat_.IsPushSoftLabel(AppData.SOFT_EXPLAIN)) formMan_.Push(SubForm.MakeDialog(skill.explain_));
        else CloseOnBack();
    }

    public override void Draw(Graphics g) => DrawGoods(g, SkillRows, "所持");

    /// <summary>The merchant takes it and pays nothing.</summary>
    void SellSkill(Service skill)
    {
        Push(LT("<0>を売却しました", skill.name_));
        p_data.item_numHave[skill.id_]--;
        Init();
    }
}
