using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>What a tab does.</summary>
public abstract class BaseMoveToCommand(LobbyScreens screens, string newScene, ExecutionContext exclude, BottomBarButton activeButton) : RunnableAsyncCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;
    public override Task<ExecutionResult> Execute() => screens.MoveTo(newScene, exclude, activeButton);
}

public sealed class MoveToShopCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.Shop_Main, ExecutionContext.Shop, BottomBarButton.Shop);

public sealed class MoveToHomeCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.Lobby_Main, ExecutionContext.Lobby, BottomBarButton.Home);

public sealed class MoveToCollectionCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.Collection, ExecutionContext.Collection, BottomBarButton.Collection);

public sealed class MoveToProfileCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.Profile, ExecutionContext.Profile, BottomBarButton.Profile);

public sealed class MoveToEventsHubCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.EventsHub, ExecutionContext.EventsHub, BottomBarButton.EventsHub);
