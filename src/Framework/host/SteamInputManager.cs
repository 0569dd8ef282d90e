namespace ruvod.vavoz.ui;

/// <summary>What a desktop edition shows about controllers.</summary>
public static partial class SteamInputManager
{
    public static bool HasController() => Machine.Current.Input.HasController;
    public static bool IsSteamDeck() => false;
}
