namespace Protocol.Lobby;

/// <summary>Asks for the pictures that a player can bear; <see cref="AvatarList"/> comes as an event.</summary>
[Request(NetworkCodes.Master.AvatarsSettings)]
public sealed record AskForAvatars;

[Event(NetworkCodes.Master.AvatarsSettings)]
public sealed record AvatarList(IReadOnlyList<Avatar> Avatars);

public sealed record Avatar(int Id, string Address, bool IsSelected, bool IsNew);

[Request(NetworkCodes.Master.SetNewAvatar)]
public sealed record PickAvatar(int Id);

/// <param name="Id">Of the one he bears now.</param>
[Answer(NetworkCodes.Master.SetNewAvatar)]
public sealed record AvatarPicked(bool IsAccepted, int Id);
