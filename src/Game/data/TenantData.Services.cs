namespace data_lumo;

// Services that the shop learns by itself: one for each slot of its model.
public partial class TenantData
{
    const int KnowhowOfRate = 15, KnowhowOfWord = 30;

    /// <summary>What an attempt promises, from the easiest: how far the shop may fall short, and the chance in percent.</summary>
    static readonly (int Shortage, int Rate)[] difficulties_ = [(0, 100), (3, 80), (6, 60), (9, 40), (12, 20), (int.MaxValue, 0)];

    static readonly string[] DIFFICULT_MESSAGE = ["とてもやさしい", "やさしい", "ふつう", "むずかしい", "ややきびしい", "きびしい"];

    int Difficulty(Service service, int fullKnowhow)
    {
        int knowhow = GameUtil.RateConvert(service_knowhow, 0, fullKnowhow, 0, 100, true);
        int level = GameUtil.RateConvert(tenant_lv, 0, LV_MAX - 1, 0, 100, true);
        int shortage = service.challenge_difficult_ - (knowhow + level) * 50 / 100;
        return Array.FindIndex(difficulties_, step => shortage <= step.Shortage);
    }

    /// <summary>The chance of an attempt, in percent.</summary>
    public int GetRateServiceIntroduce(Service service) => difficulties_[Difficulty(service, KnowhowOfRate)].Rate;

    /// <summary>It counts experience more slowly than the chance does.</summary>
    public string GetStrServiceIntroduce(Service service) => DIFFICULT_MESSAGE[Difficulty(service, KnowhowOfWord)];

    /// <summary>The shop has learned the service of this slot.</summary>
    public bool IsReleased(int slot) => (slot_release & 1 << slot) != 0;

    int SlotOf(Service service) => Math.Max(0, Array.IndexOf(Model.service_id, service.id_));

    public void Learn(Service service)
    {
        int slot = SlotOf(service);
        TakeSkill(slot);
        slot_release |= 1 << slot;
        slot_nowIndex = 0;
        while (slot_nowIndex < ITEM_MAX - 1 && IsReleased(slot_nowIndex)) slot_nowIndex++;
    }

    public void SwitchOn(Service service)
    {
        int slot = SlotOf(service);
        TakeSkill(slot);
        (service_id[slot], service_onOff[slot]) = (service.id_, true);
        SetParamData();
    }
}
