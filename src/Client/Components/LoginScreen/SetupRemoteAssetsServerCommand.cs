namespace Components.LoginScreen;

/// <summary>Takes over the address of the remote assets. From then on they can be loaded.</summary>
public sealed class SetupRemoteAssetsServerCommand(IResponseCache responses, ApplicationState applicationState, Catalogue catalogue, Prefs prefs) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetMasterEventResponse(NetworkCodes.Master.RiskAndDuelSetup) is not { IsSuccessful: true, Value: Table settings })
            return ExecutionResult.Failure(FailureReason.Unspecified);
        if (settings.TryGet<string>(3, out var address) && address.Length > 0)
            Handle(address);
        else
            Debug.LogExceptionForReport("The server's settings name no address for remote assets.");
        return ExecutionResult.Success;
    }

    private void Handle(string address)
    {
        prefs.Set(PersistentStorageKeys.Assets, address);
        catalogue.Address = address;
        applicationState.DidSetRemoteAssets = true;
        applicationState.Assets = address;
    }
}
