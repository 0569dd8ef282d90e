namespace Brenquist.Play;

/// <summary>A program of a scenario's own on the real host. It can read what is packaged with the game.</summary>
abstract class HostProgram() : IApplication(null)
{
    protected override void OnAwake()
    {
        Encrypter.SetEncryptionKey(cfg.RecordKey.GetBytes());
        AssetReader.SetSecurity(true);
    }
}
