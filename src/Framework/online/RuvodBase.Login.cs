namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public int GetUserIdInt() => throw new NotImplementedException();
    public int GetFriendIdInt() => throw new NotImplementedException();
    public virtual bool ConnectLogin(bool enforce, bool retry) => throw new NotImplementedException();
    public bool ConnectUser(string operationMode, string? other) => throw new NotImplementedException();
}
