namespace ruvod.vavoz.plugin;

/// <summary>What a hosted application tells the root application.</summary>
public interface IContainerPlugin
{
    Dictionary<string, object?>? GetGamePlayData(string[] args);

    /// <summary>The key of its records.</summary>
    byte[] GetEncryptionKey();
}
