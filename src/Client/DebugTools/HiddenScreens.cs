namespace DebugTools;

/// <summary>Opens the screens to which nothing else in the game leads, each from where it belongs. Elsewhere nothing happens.</summary>
public sealed class HiddenScreens(SceneTransitionController scenes, IContextManager contexts)
{
    /// <summary>Every kind of match on one screen, from the lobby.</summary>
    public bool ShowModes()
    {
        if (!IsOn(SceneNames.Lobby_Main, ExecutionContext.Lobby))
            return false;
        scenes.MakeTransition(SceneNames.GameModeSelection, SceneNames.Lobby_Main);
        return true;
    }

    /// <summary>What is new at the tables, as often as it is wanted.</summary>
    public bool ShowNews() => IsOn(SceneNames.SelectGameScene, ExecutionContext.DuelCreation, ExecutionContext.RiskCreation) && Show(SceneNames.RedesignPopup);

    /// <summary>The menu over a match.</summary>
    public bool ShowMenu() => IsOn(SceneNames.Game, ExecutionContext.Game) && Show(SceneNames.Game_Menu);

    private bool IsOn(string scene, params ExecutionContext[] its) => scenes.IsActive(scene) && contexts.ActiveContexts.Any(context => its.Contains(context));

    private bool Show(string popup)
    {
        scenes.LoadAndActivate(popup);
        return true;
    }
}

public sealed record HiddenScreensView(DebugToolsShowHideMechanism Panel, PushButton Modes, PushButton News, PushButton Menu);

public sealed class HiddenScreensPresenter(HiddenScreens screens, HiddenScreensView view) : IInitialize
{
    public void Initialize()
    {
        Leads(view.Modes, screens.ShowModes);
        Leads(view.News, screens.ShowNews);
        Leads(view.Menu, screens.ShowMenu);
    }

    /// <summary>The panel goes out of the way of what it has opened.</summary>
    private void Leads(PushButton button, Func<bool> show) => button.Clicked += () => view.Panel.ContentEnabled = !show();
}
