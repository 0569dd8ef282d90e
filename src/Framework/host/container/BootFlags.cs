namespace ruvod.vavoz.ui;

/// <summary>How one application calls the next; the purchases are for the booted one to read.</summary>
[Flags]
public enum BootFlags
{
    None = 0,
    Default = 1,
    AdMob = 4,
    OpenAppliPurchasing = 8,
    OpenPointPurchasing = 16,
    BackToRoot = 32,
    OpenMonthlyPurchasing = 64,
}
