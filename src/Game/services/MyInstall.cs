using system.install.ui;

namespace system.install;

/// <summary>The game's own: its bonuses are medals.</summary>
public class MyInstall : InstallManager
{
    MyInstall() => (LAYOUT_ID, BONUS_NAME, BONUS_MAX) = (LAYOUT_TYPE_ONEDAY_ONCE, "メダル", 999);

    public new static MyInstall GetInstance() => (MyInstall)(instance_ ??= new MyInstall());

    public override int[][]? GetBonusItemRateTable() => [[0, 1000], [100, 3000]];

    /// <summary>UI thread.</summary>
    public override bool ExecuteApplyBonus(BonusItem item)
    {
        FormManager.GetInstance().Push(SubForm.MakeDialog(RuvodText.LT("ボーナスを<0>受け取りました!", item.bonusValue_)));
        Provisioning(item);
        return true;
    }
}
