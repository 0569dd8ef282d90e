namespace ruvod.vavoz.plugin;

/// <summary>What the root application does for hosted ones.</summary>
public interface IRootPlugin
{
    int GetCoin();
    bool CheckCoin(int num);
    bool UseCoin(int num);
}
