namespace form;

/// <summary>Nothing of this page can be seen; it only leads to the slots.</summary>
sealed class UnseenShopPage(TenantData shop) : Page
{
    const int ShopPages = 3;

    public override void Update()
    {
        page_ = Next(page_, UpDown, ShopPages);
        bool isLast = page_ == ShopPages - 1;
        form_.SetSoftLabels(isLast ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        if (!Confirmed) CloseOnBack();
        else if (!isLast) Push(shop.num_serviceEquip != 0 ? new SubForm(SubForm.TYPE_SKILL_EQUIP, shop) : SubForm.MakeDialog("装備できません"));
    }
}
