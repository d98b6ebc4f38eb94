namespace Components.Profile;

public sealed record SetNewAvatarSignal(int avatarID);

/// <summary>Asks for the list once for each player.</summary>
public sealed class GetAvatarsSettingsCommand(IResponseCache responses, ISender sender) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetMasterEventResponse(NetworkCodes.Master.AvatarsSettings) is { IsSuccessful: true, DidProcess: true })
            return ExecutionResult.Failure(FailureReason.Unspecified);
        sender.OpCustomCommand(NetworkCodes.Master.AvatarsSettings, NetworkRequestFactory.Empty);
        return ExecutionResult.Success;
    }
}

/// <summary>Takes over the list. One that can't be read is reported, and the old one stays.</summary>
public sealed class HandleAvatarsSettingsCommand(IResponseCache responses, ISelectableAvatarCollectionModel avatars) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetMasterEventResponse(NetworkCodes.Master.AvatarsSettings) is not { IsSuccessful: true, DidProcess: false, Value: Table list } response)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        response.DidProcess = true;
        try
        {
            Handle([.. list.Get<Table[]>(0).Select(Read)]);
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }

    private void Handle(ISelectableAvatarModel[] list)
    {
        avatars.Collection.Clear();
        foreach (var avatar in list)
            avatars.Collection.Add(avatar);
        avatars.GroupCount = (list.Length + SelectableAvatarCollectionModel.CountInRow - 1) / SelectableAvatarCollectionModel.CountInRow;
    }

    private static SelectableAvatarModel Read(Table avatar) => new()
    {
        Id = avatar.Get<int>(0),
        Url = avatar.Get<string>(1),
        IsSelected = avatar.Get<bool>(2),
        IsRecent = avatar.Get<bool>(3),
    };
}

/// <summary>Asks for another avatar. Nothing changes before the server has agreed.</summary>
public sealed class SetNewAvatarCommand(ISender sender) : RunnableCommand<int>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(int avatarId)
    {
        sender.OpCustomCommand(NetworkCodes.Master.SetNewAvatar, NetworkRequestBuilder.ByteKeyed(avatarId));
        return ExecutionResult.Success;
    }
}

public sealed class HandleSetNewAvatarCommand(GetResponseCommand getResponse, ISelectableAvatarCollectionModel avatars) : HandleResponseCommandRunnable(getResponse)
{
    protected override byte GetResponseCode() => NetworkCodes.Master.SetNewAvatar;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.OpCustom;

    protected override void Handle(Table response)
    {
        if (!response.Get<bool>(0))
            return;
        var id = response.Get<int>(1);
        foreach (var avatar in avatars.Collection)
        {
            avatar.IsSelected = avatar.Id == id;
            avatar.IsRecent &= avatar.Id != id;
        }
    }
}
