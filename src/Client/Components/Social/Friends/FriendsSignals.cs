namespace Components.Friends;

/// <summary>The player wants to see his friends.</summary>
public sealed class FriendsSignal;

public sealed record AcceptRequestSignal(int PlayerId, bool Agree);

public sealed record AddOpponentAsFriendSignal(int PlayerId);

public sealed record ChallengeSignal(int PlayerId);

public sealed record AskAboutRemovalSignal(int PlayerId);

public sealed class ShowInviteFriendsPopupSignal;
