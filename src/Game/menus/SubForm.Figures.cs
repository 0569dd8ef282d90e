namespace form;

// What a shop's level, skills and services are worth, and who counts as a customer: pages ask for it, and others do, too.
public partial class SubForm
{
    /// <summary>Quality, fame, price, upkeep and stock of a model; its levels count from 0.</summary>
    public static int[] GetTenantBaseParam(ChipModel model, int lv)
    {
        return [At(model.quality_), At(model.topic_), At(model.income_), At(model.upkeep_), At(model.stock_)];

        int At(int[] range) => GameUtil.RateConvert(lv, 0, TenantData.LV_MAX - 1, range[0], range[1], true);
    }

    /// <summary>The same figures of a shop as they are at another level: bonuses and services stay.</summary>
    public static int[] GetTenantParamLv(TenantData t_data, int lv)
    {
        var model = t_data.parent.chip_tenant!;
        int[] now = [t_data.GetQuality(), t_data.GetTopic(), t_data.GetIncome(), t_data.GetUpkeep(), t_data.GetStock_max()];
        int[] from = GetTenantBaseParam(model, t_data.tenant_lv), to = GetTenantBaseParam(model, lv);
        for (int i = 0; i < now.Length; i++) now[i] += to[i] - from[i];
        return now;
    }

    /// <summary>What a skill adds to quality, fame, stock and upkeep, or how that differs from what another one adds.</summary>
    public static int[] GetItemSub(Service select_item, Service? nowEquip_item) =>
    [
        select_item.quality_ - (nowEquip_item?.quality_ ?? 0), select_item.topic_ - (nowEquip_item?.topic_ ?? 0),
        select_item.stockMax_ - (nowEquip_item?.stockMax_ ?? 0), select_item.upkeep_ - (nowEquip_item?.upkeep_ ?? 0),
    ];

    const int KnowhowOfRate = 15, KnowhowOfWord = 30;

    /// <summary>What an attempt promises, from the easiest: how far the shop may fall short, and the chance in percent.</summary>
    static readonly (int Shortage, int Rate)[] difficulties_ = [(0, 100), (3, 80), (6, 60), (9, 40), (12, 20), (int.MaxValue, 0)];

    static readonly string[] DIFFICULT_MESSAGE = ["とてもやさしい", "やさしい", "ふつう", "むずかしい", "ややきびしい", "きびしい"];

    static int Difficulty(Service service, TenantData shop, int fullKnowhow)
    {
        int knowhow = GameUtil.RateConvert(shop.service_knowhow, 0, fullKnowhow, 0, 100, true);
        int level = GameUtil.RateConvert(shop.tenant_lv, 0, TenantData.LV_MAX - 1, 0, 100, true);
        int shortage = service.challenge_difficult_ - (knowhow + level) * 50 / 100;
        return Array.FindIndex(difficulties_, step => shortage <= step.Shortage);
    }

    public static int GetRateServiceIntroduce(Service service, TenantData t_data) => difficulties_[Difficulty(service, t_data, KnowhowOfRate)].Rate;

    /// <summary>It counts experience more slowly than the chance does.</summary>
    public static string GetStrServiceIntroduce(Service service, TenantData t_data) => DIFFICULT_MESSAGE[Difficulty(service, t_data, KnowhowOfWord)];

    /// <summary>Fills <see cref="customer_v"/>: 0 who is in the store, 1 who is known, 2 the regulars.</summary>
    public static void CreateCustomerList(int mode)
    {
        customer_v.RemoveAllElements();
        foreach (var customer in AppData.GetInstance().customer)
        {
            bool known = PlayerData.GetInstance().customer_find[customer.id_];
            if (mode switch { 0 => customer.flg_inDepart, 1 => known, 2 => known && IsRegular(customer), _ => false }) customer_v.AddElement(customer);
        }
    }

    internal static bool IsRegular(Customer customer) => customer.regular_info == Customer.CUSTOMER_ID_REGULAR;
}
