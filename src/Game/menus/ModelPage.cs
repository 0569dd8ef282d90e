namespace form;

/// <summary>A shop before it is built.</summary>
sealed class ModelPage() : Page(AppData.SOFT_MODORU)
{
    public override void Draw(Graphics g)
    {
        var model = apdat_.chipModels_K_[value1_];
        DrawWindow(g, 222, 183, "ﾃﾅﾝﾄ情報", 17, 68, 224, 191);
        apdat_.DrawBox2(g, 20, 116, 221, 173);
        DrawNameAndLevel(g, model, 0, 52, 47, 137);
        DrawModelIcon(g, model, 33, 79);
        DrawFigures(g, model.income_[0], model.quality_[0], model.topic_[0], model.stock_[0], model.stock_[0], model.upkeep_[0]);
        DrawCustomersToNextLevel(g, model.GetNumNextLvUp(0));
    }
}
