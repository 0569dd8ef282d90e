namespace form;

/// <summary>Plans of special floors for money.</summary>
sealed class PlanShop : MerchantPage
{
    const int BlueprintsTalk = 6, MerchantLeavesTalk = 7, BlueprintTalk = 92, FloorBookTalk = 93, TwoBlueprintsTalk = 8;
    const int PlanRows = 5, MostPlansAVisit = 2;

    internal readonly List<SpFloor> plans_ = [];

    public override void Init()
    {
        plans_.Clear();
        for (int i = 0; i < apdat_.spFloor.Length; i++)
            if (!p_data.spFloor_numFind[i] && IsForSale(p_data.spFloor_store[i], apdat_.spFloor[i].store_lv_)) plans_.Add(apdat_.spFloor[i]);
        ListGoods(plans_, plan => (plan.name_, YEN("万", plan.buy_price_)));
        if (plans_.Count == 0) Pop();
        else Talk(BlueprintsTalk);
    }

    /// <summary>What the open question is about; without a plan it asks whether to leave.</summary>
    SpFloor? wanted_;

    public override void Update()
    {
        if (TakeAnswer() == Yes)
        {
            if (wanted_ != null) BuyPlan(wanted_);
            else
            {
                p_data.flg_newMark |= PlayerData.NEWMARK_SPFLOOR;
                Talk(MerchantLeavesTalk);
                Pop();
            }
            return;
        }
        MoveInList(PlanRows, plans_.Count - 1);
        if (Confirmed)
        {
            if (!MayBeStray) Choose(plans_[select_]);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            wanted_ = null;
            Ask("取引を終了しますか");
        }
    }

    public override bool Settle() => false;

    public override void Draw(Graphics g) => DrawGoods(g, PlanRows, "価格");

    /// <summary>Which shops it joins is what he sells. But nobody buys blind: he tells how many of the three the player can build.</summary>
    void Choose(SpFloor plan)
    {
        wanted_ = plan;
        if (Money < plan.buy_price_) Push("お金が足りません");
        else Ask(LT("建設できる店：3軒中<0>軒<br><1>で購入しますか？", $"{plan.spFloorId.Count(id => p_data.chipModel_find[id])}\t{YEN("万円", plan.buy_price_)}"));
    }

    void BuyPlan(SpFloor plan)
    {
        (select_, scrollValue_) = (0, 0);
        Push(LT("<0>を購入しました!", plan.name_));
        Talk(BlueprintTalk, plan.name_);
        Open(SubForm.TYPE_SPFLOOR_DICTIONARY_TBUY, plan.id_);
        Talk(FloorBookTalk);
        value1_++;
        p_data.spFloor_numFind[plan.id_] = true;
        p_data.Spend(plan.buy_price_, PlayerData.REPORT_ELSE);
        goods_.RemoveAt(plans_.IndexOf(plan));
        plans_.Remove(plan);
        if (plans_.Count == 0) Talk(NothingLeftTalk);
        else if (value1_ < MostPlansAVisit) return;
        else
        {
            Talk(TwoBlueprintsTalk);
            Talk(MerchantLeavesTalk);
        }
        Pop();
    }
}
