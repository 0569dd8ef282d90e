namespace Brenquist.Game.Tests.menus;

/// <summary>Skills in a shop's slots, next to the services that the shop learns by itself.</summary>
public sealed class SkillPageTests : PlayedPages
{
    const int Copies = 5;

    readonly TenantData shop;
    readonly int own, skill;

    public SkillPageTests()
    {
        shop = store.Player.tenantData_v[0];
        own = Model.service_id[0];
        skill = store.Program.Data.service.First(service => service.quality_ > 0 && !Model.service_id.Contains(service.id_)).id_;
        Array.Fill(store.Player.item_numFind, true);
        Array.Fill(store.Player.item_numHave, Copies);
    }

    ChipModel Model => shop.parent.chip_tenant!;
    int[] Held => store.Player.item_numHave;

    [Fact]
    public void ASkillIsExchangedWhenAllPagesAboveHaveClosed()
    {
        int quality = shop.quality, gain = store.Program.Data.service[skill].quality_;
        shop.service_onOff[0] = true;
        Open(new SubForm(SubForm.TYPE_TENANT_INFO, shop));
        Press("s");
        Assert.Equal(SubForm.TYPE_SKILL_EQUIP, TopType);
        Press("s" + new string('d', skill) + "s");
        Assert.Equal((SubForm.TYPE_SKILL_EQUIPCHANGE, -1, Copies), (TopType, shop.service_id[0], Held[skill]));
        Press("ss");
        Assert.Equal((SubForm.TYPE_SKILL_EQUIP, skill, Copies - 1, quality + gain), (TopType, shop.service_id[0], Held[skill], shop.quality));

        Press("s2");    // looked, and went back
        Assert.Equal((skill, Copies - 1), (shop.service_id[0], Held[skill]));
        Press("1");    // taken out
        Assert.Equal((-1, Copies, quality), (shop.service_id[0], Held[skill], shop.quality));

        Held[skill] = 0;
        Press("s" + new string('d', skill) + "s");
        Assert.Equal(SubForm.TYPE_SKILL_ALL, TopType);
    }

    /// <summary>
    /// Orders: p puts the skill in, o a copy of the service that the shop can learn there, t empties the slot,
    /// 0 and 1 switch it on the services' page, l learns the service.
    /// </summary>
    [Theory]
    [InlineData("lp", "skill", true, -1, 0)]
    [InlineData("lpt", "empty", true, 0, 0)]
    [InlineData("lpt01", "own", true, 0, 0)]
    [InlineData("lp01", "own", true, 0, 0)]
    [InlineData("lto", "own", true, 0, 0)]
    [InlineData("p", "skill", false, -1, 0)]
    [InlineData("po", "own", false, 0, -1)]
    [InlineData("pl", "own", true, 0, 0)]
    [InlineData("ol", "own", true, 0, 0)]
    [InlineData("tl0", "own", false, 0, 0)]
    public void CopiesAndServicesAddUp(string orders, string inSlot, bool isOn, int skillCopies, int ownCopies)
    {
        foreach (char order in orders) Order(order);
        int expected = inSlot switch { "own" => own, "skill" => skill, _ => -1 };
        Assert.Equal((expected, isOn), (shop.service_id[0], shop.service_onOff[0]));
        Assert.Equal((Copies + skillCopies, Copies + ownCopies), (Held[skill], Held[own]));

        int quality = shop.quality;
        shop.service_onOff[0] = false;
        shop.SetParamData();
        Assert.Equal(isOn && expected >= 0 ? store.Program.Data.service[expected].quality_ : 0, quality - shop.quality);
    }

    void Order(char order)
    {
        switch (order)
        {
            case 'p': shop.PutSkill(0, skill); break;
            case 'o': shop.PutSkill(0, own); break;
            case 't': shop.TakeSkill(0); break;
            case 'l':
                var service = store.Program.Data.service[own];
                (service.challenge_cost_, service.challenge_difficult_, store.Player.num_heart) = (1, 0, 10);
                Open(new SubForm(SubForm.TYPE_SERVICE_INTRODUCE2, shop));
                Press(" s");
                store.Program.Frames(130);
                Press("s");
                CloseTalks();
                Press("ss");
                break;
            default:
                Open(new SubForm(SubForm.TYPE_SERVICE_ONOFF, shop));
                Press(order == '1' ? "1ss2" : "12");
                break;
        }
        Assert.Equal(Closed, TopType);
        shop.SetParamData();
    }

    [Theory]
    [InlineData(3, 0, -1, 0, 2)]
    [InlineData(3, 2, 1, 0, 0)]
    [InlineData(3, 1, 0, 1, 1)]
    [InlineData(7, 5, -1, 0, 6)]
    [InlineData(7, 0, -1, 0, 4)]
    [InlineData(7, 6, 1, 0, 5)]
    [InlineData(7, 3, 0, 1, 6)]
    [InlineData(7, 1, 0, 1, 6)]
    [InlineData(7, 6, 0, -1, 1)]
    public void TheCursorStaysAmongTheSlots(int count, int slot, int upDown, int sideways, int next) =>
        Assert.Equal(next, SlotsPage.MoveInSlots(slot, count, upDown, sideways));
}
