namespace main;

/// <summary>The test project as an application: the root one, and the one that it hosts.</summary>
public sealed class Main : IApplication
{
    public static int visits;
    public static int[][] goods = [[1, 2], [3]];

    public Main() : base(null) => Init(this);

    /// <summary>Each application hides its records behind a key of its own.</summary>
    public static byte[] Key => [(byte)(Config.ROOT_FOLDER == "" ? 1 : 2), 7];

    public override FormManagerBase? GetFormManager() => null;

    protected override void OnCreate()
    {
        Encrypter.SetEncryptionKey(Key);
        RecordStore.Setup();
    }

    protected override void OnUpdate() => visits++;
    protected override void OnDraw() { }
}

public sealed class Plugin : IContainerPlugin, IRootPlugin
{
    public Dictionary<string, object?> GetGamePlayData(string[] args) => args[0] == "fail" ? throw new IOException(args[0])
        : new() { [args[0]] = RecordStore.ReadRecord(0, 0)[0] };

    public byte[] GetEncryptionKey() => Main.Key;

    public int GetCoin()
    {
        Encrypter.SetEncryptionKey(Main.Key);
        return RecordStore.ReadRecord(0, 0)[0];
    }

    public bool CheckCoin(int num) => num <= GetCoin();
    public bool UseCoin(int num) => false;
}
