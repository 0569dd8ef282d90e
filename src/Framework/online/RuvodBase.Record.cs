namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public int flag_;
    public int reserveSave;
    public bool reserveSaveEnable;
    public void Load(byte[]? data) => throw new NotImplementedException();
    public byte[] Write() => throw new NotImplementedException();
    public void NewGame(bool take) => throw new NotImplementedException();
    public void LoadGame(byte[]? data) => throw new NotImplementedException();
    public byte[] WriteGame() => throw new NotImplementedException();
    public bool Check(int bits) => throw new NotImplementedException();
    public void On(int bits) => throw new NotImplementedException();
    public void Off(int bits) => throw new NotImplementedException();
    public void SetReserveSave(bool all) => throw new NotImplementedException();
    public virtual void OnLoad(InputStream stream) { }
    public virtual void OnWrite(OutputStream os) { }
    public virtual void OnNewGame(bool take) { }
    public virtual void OnLoadGame(InputStream stream) { }
    public virtual void OnWriteGame(OutputStream os) { }
    public virtual void OnSaveGameBegin() { }
    public virtual void OnSaveGameEnd() { }
}
