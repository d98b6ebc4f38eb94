namespace Core;

public sealed class GotUserInfoSignal
{
    public string id = "";
    public string name = "";
    public string url = "";
    public int accType;
}

public sealed class GetUserInfoFailedSignal
{
    /// <summary>The player has thought better of it. That is no failure, and needs no word.</summary>
    public bool isCalledOff;

    public int authType;
}

public sealed class LoginCompletedSignal;

public sealed class LogoutSignal;

/// <summary>Whoever plays next may be somebody else. What was known of the player is forgotten; after a lost connection he himself comes back, and nothing is.</summary>
public sealed class PlayerLeftSignal;

public sealed class GotUserFriendsSignal
{
    public string[] friends = [];
}

public sealed class RemoveFriendSignal;

public sealed class AccountDeletionSignal;

public sealed class ShareInvitationLinkSignal;

public sealed class InviteFriendToPlaySignal;

public sealed class InvitationToPlayReceivedSignal(string roomName, string senderUsername, string senderAvatar, int bet, int recipientId, bool clickedNativePush)
{
    public string RoomName => roomName;
    public string SenderUsername => senderUsername;
    public string SenderAvatar => senderAvatar;
    public int Bet => bet;
    public int RecipientId => recipientId;

    /// <summary>The player came into the game by the notification.</summary>
    public bool ClickedNativePush => clickedNativePush;
}
