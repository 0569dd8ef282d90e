namespace Brenquist.Game.Tests.services;

/// <summary>A service that has begun, with a player on it, and counts how often it was asked to save.</summary>
sealed class OnlineService : RuvodBase
{
    public OnlineService()
    {
        instance_ = this;
        Init(224, Config.HOST_GAME, Config.HOST_GAME, null, NETLEVEL_LOW);
        (userId_, friendId_) = ("3001", "123456789");
    }

    public int Saved, SavedAll;
    public override void Save() => Saved++;
    public override void SaveAll() => SavedAll++;
}
