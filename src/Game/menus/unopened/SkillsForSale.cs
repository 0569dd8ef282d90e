namespace form;

/// <summary>Skills that the merchant sells.</summary>
sealed class SkillsForSale : MerchantPage
{
    const int MostOfASkill = 99;

    readonly List<Service> service_v = [];

    public override void Init()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_store[skill.id_]));
        ListGoods(service_v, skill => (skill.name_, YEN("万", skill.buy_price_)));
        if (service_v.Count == 0) Refuse("販売できるものがありません");
    }

    public override void Update()
    {
        var skill = ChooseIn(service_v, SkillRows);
        if (!Confirmed) CloseOnBack();
        else if (skill != null) BuySkill(skill);
    }

    public override void Draw(Graphics g) => DrawGoods(g, SkillRows, "価格");

    void BuySkill(Service skill)
    {
        if (Money < skill.buy_price_) Push("お金が足りません");
        else if (p_data.item_numHave[skill.id_] >= MostOfASkill) Push("それ以上は購入できません");
        else
        {
            Push(LT("<0>を購入しました!", skill.name_));
            p_data.item_numHave[skill.id_]++;
            p_data.item_numFind[skill.id_] = true;
            p_data.Spend(skill.buy_price_, PlayerData.REPORT_ELSE);
        }
    }
}
