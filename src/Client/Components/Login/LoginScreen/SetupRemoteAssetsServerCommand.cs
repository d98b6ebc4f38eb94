using Protocol.Lobby;

namespace Components.LoginScreen;

/// <summary>Takes over the address of the remote assets. From then on they can be loaded.</summary>
public sealed class SetupRemoteAssetsServerCommand(ApplicationState applicationState, Catalogue catalogue, Prefs prefs) : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings)
    {
        if (settings.Assets == "")
        {
            Debug.LogExceptionForReport("The server's settings name no address for remote assets.");
            return;
        }
        prefs.Set(PersistentStorageKeys.Assets, settings.Assets);
        catalogue.Address = settings.Assets;
        applicationState.DidSetRemoteAssets = true;
        applicationState.Assets = settings.Assets;
    }
}
