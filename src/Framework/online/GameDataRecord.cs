namespace ruvod.vavoz.system;

public class GameDataRecord
{
    public GameDataRecord(int number, bool insert) => throw new NotImplementedException();
    public GameDataRecord(int friendId, int number, string list, bool insert) => throw new NotImplementedException();
    public void Add(string name) => throw new NotImplementedException();
    public void Add(string name, byte[]? data) => throw new NotImplementedException();
    public void Add(string name, string? value) => throw new NotImplementedException();
    public void Add(string name, long value) => throw new NotImplementedException();
    public byte[]? GetData(string name) => throw new NotImplementedException();
    public string? GetString(string name) => throw new NotImplementedException();
    public int GetInteger(string name) => throw new NotImplementedException();
    public long GetValue(string name) => throw new NotImplementedException();
    public int GetFriendId() => throw new NotImplementedException();
    public int GetNumber() => throw new NotImplementedException();
    public bool Exist() => throw new NotImplementedException();
}
