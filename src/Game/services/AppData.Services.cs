namespace main;

// What the online service keeps is stored with what it belongs to: one more blob at the end of the system record, and of
// each saved game. Without a service the records have no such blob.
public partial class AppData
{
    static byte[][] WithService(byte[][] blobs) => RuvodBase.IsRegistered ? [.. blobs, []] : blobs;

    void StoreServiceSystem()
    {
        if (sysSave_.bins.Length > SYSSAVEB_END) Keep(sysSave_, SYSSAVEB_END, RuvodBase.GetInstance().Write());
    }

    void StoreServiceGame(bool auto)
    {
        if (!auto && RuvodBase.IsRegistered) RuvodBase.GetInstance().Off(RuvodService.FLAG_VISITING);    // the player wants it as his own
        if (save_.bins.Length > SAVEB_END) Keep(save_, SAVEB_END, RuvodBase.GetInstance().WriteGame());
    }

    /// <summary>A service that isn't ready yet has nothing to say: what it kept before stays.</summary>
    static void Keep(Property record, int blob, byte[] state)
    {
        if (state.Length > 0) record.bins[blob] = state;
    }

    static void BeginServiceGame()
    {
        if (RuvodBase.IsRegistered) RuvodBase.GetInstance().NewGame(take: false);
    }

    void LoadServiceGame()
    {
        if (save_.bins.Length > SAVEB_END) RuvodBase.GetInstance().LoadGame(save_.bins[SAVEB_END]);
    }
}
