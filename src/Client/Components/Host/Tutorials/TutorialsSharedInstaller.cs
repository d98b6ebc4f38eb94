namespace Components.Tutorials;

/// <summary>What lobby, tables and chests need to begin a tutorial.</summary>
public sealed class TutorialsSharedInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(OverlayTutorials.All);
        bind.Single<SharedTutorialModel>();
        bind.Single<RunTutorialCommand>();
        bind.Single<ProcessLobbyTutorialsCommand>();
        bind.Single<LobbyTutorialTrigger>().AsInterfaces();
        bind.Single<ShowChestTutorialCommand>();
        bind.On<SceneActivatedSignal>().About(SceneNames.Popup_Chest).Calls<ShowChestTutorialCommand>((command, _) => command.Execute(CancellationToken.None).Detach());

        // It lies over all other screens, so it hears of the key before them.
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<SharedTutorialModel>((tutorials, press) => press.DidHandle = tutorials.Leave?.Invoke() == true);
    }
}
