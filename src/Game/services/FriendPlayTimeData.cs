namespace system.friend.ui;

/// <summary>A friend's minutes and state as they were last seen.</summary>
/// <param name="state_">−1 once he is no friend any more.</param>
public record FriendPlayTimeData(string friendId_ = "", int minute_ = 0, int state_ = 0);
