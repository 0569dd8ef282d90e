using Brenquist.Engine;

namespace system.friend.ui;

public abstract class FriendData
{
    public static FriendData? instance_ { get => Only<FriendData>.Value; set => Only<FriendData>.Value = value; }
    public int FRIEND_MAX;
    public List<Friend> friendList_ = [];
    public List<Friend> newFriendList_ = [];
    public Friend? randomFriend_;
    public Property friSave_ = new();
    public void Load(byte[] data) => throw new NotImplementedException();
    public byte[] Write() => throw new NotImplementedException();
    public bool CheckRegistFriend() => throw new NotImplementedException();
    public void CgiRegistFriend(string? name, int minute) => throw new NotImplementedException();
    public void RefreshFriendList() => throw new NotImplementedException();
    public bool UpdateRandomFriend() => throw new NotImplementedException();
}
