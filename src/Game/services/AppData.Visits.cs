namespace main;

public partial class AppData
{
    /// <summary>
    /// Another player's store takes the place of the automatic save, and is played on. It is a stranger's data: if it can't
    /// be played, all is as before, and the caller hears why.
    /// </summary>
    public void TakeOver(byte[] game)
    {
        var theirs = new Property();
        theirs.Load(game);    // what isn't even a record is refused before anything is touched
        if (theirs.bins.Length > SAVEB_END) theirs.bins[SAVEB_END] = [];    // the player's purchases go with him, the other's don't come
        bool playing = save_ != null;
        if (playing) SaveGame(true);
        int record = GetRecord(currentSaveSlot_, true);
        byte[] before = RecordStore.ReadRecord(RS_SYSTEM, record);
        try
        {
            RecordStore.WriteRecord(RS_SYSTEM, record, theirs.ToByteArray());
            LoadGame(currentSaveSlot_, true);
            RuvodBase.GetInstance().On(RuvodService.FLAG_VISITING);
            SaveGame(true);    // for the title's list
        }
        catch
        {
            RecordStore.WriteRecord(RS_SYSTEM, record, before);
            if (playing) LoadGame(currentSaveSlot_, true);
            else save_ = null!;
            throw;
        }
    }
}
