namespace Game.Menu;

/// <summary>Lies over the match: back to it, or another one.</summary>
[Scene(SceneNames.Game_Menu)]
public sealed class MenuPopupScene() : PopupScene(780, 470)
{
    protected override Installer Build(Node popup, Canvas canvas) => new GameMenuInstaller(
        resume: popup.Child("Resume").Place(60, 66, 660, 150).PushButton(Ramp.Green, Captions.LeaveGame.Stay, 60).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
        newGame: popup.Child("NewGame").Place(60, 260, 660, 130).PushButton(Ramp.Orange, Captions.Over.NewGame, 54).Sounding(Sounds.ButtonPlasticClick));
}

/// <summary>The menu is a layer of the game's: whatever takes the layer away closes it.</summary>
public sealed class MenuState(SceneTransitionController scenes) : BaseState
{
    public override void OnUnload()
    {
        base.OnUnload();
        scenes.Deactivate(SceneNames.Game_Menu, false);
    }
}

public sealed class GameMenuInstaller(PushButton resume, PushButton newGame) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<MenuState>();
        bind.Single<LoadAdditionalStateCommand<MenuState>>().With(ExecutionContext.Any);
        bind.On<ActivateSceneSignal>().Here().Runs<LoadAdditionalStateCommand<MenuState>>();
        var signals = bind.Container.Signals;
        resume.Clicked += signals.Fire<ResumeGameSignal>;
        newGame.Clicked += signals.Fire<NewGameSignal>;
    }
}
