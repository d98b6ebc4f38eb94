using Protocol.Lobby;

namespace Components.Profile;

public sealed record SetNewAvatarSignal(int avatarID);

/// <summary>Asks for the list once for each player.</summary>
public sealed class GetAvatarsSettingsCommand(IResponseCache responses, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetEventResponse(MessageKey.Of<AvatarList>()) is { IsSuccessful: true, DidProcess: true })
            return ExecutionResult.Failure(FailureReason.Unspecified);
        server.Tell(new AskForAvatars());
        return ExecutionResult.Success;
    }
}

/// <summary>Takes over the list. One that can't be read is reported, and the old one stays.</summary>
public sealed class HandleAvatarsSettingsCommand(SelectableAvatarCollectionModel avatars) : MessageCommand<AvatarList>
{
    protected override bool OnlyOnce => true;

    public override void Hear(AvatarList list)
    {
        avatars.Collection.Clear();
        foreach (var avatar in list.Avatars)
            avatars.Collection.Add(new SelectableAvatarModel(avatar.Id, avatar.Address, avatar.IsSelected, avatar.IsNew));
        avatars.GroupCount.Value = (list.Avatars.Count + SelectableAvatarCollectionModel.CountInRow - 1) / SelectableAvatarCollectionModel.CountInRow;
    }
}

/// <summary>Asks for another avatar. Nothing changes before the server has agreed.</summary>
public sealed class SetNewAvatarCommand(ServerTalk server) : RunnableCommand<int>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(int avatarId)
    {
        server.Tell(new PickAvatar(avatarId));
        return ExecutionResult.Success;
    }
}

public sealed class HandleSetNewAvatarCommand(SelectableAvatarCollectionModel avatars) : MessageCommand<AvatarPicked>
{
    public override void Hear(AvatarPicked answer)
    {
        if (!answer.IsAccepted)
            return;
        foreach (var avatar in avatars.Collection)
        {
            avatar.IsSelected.Value = avatar.Id == answer.Id;
            avatar.IsRecent.Value &= avatar.Id != answer.Id;
        }
    }
}
