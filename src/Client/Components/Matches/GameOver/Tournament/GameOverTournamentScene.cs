namespace Components.GameOver;

/// <summary>How a tournament match has ended: the score, and where the player stands now.</summary>
[Scene(SceneNames.GameOver_Tournament)]
public sealed class GameOverTournamentScene : ShownScene
{
    private TournamentResultView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        var backdrop = canvas.ResultBackdrop();
        var touch = canvas.ResultTouch();
        var content = canvas.ResultPage();
        var buttons = canvas.ResultButtons();
        _view = new TournamentResultView
        {
            InfoBox = content.Child("Player").Fasten(Anchors.Top, 0, -375, 1080, 740).Add(new TournamentTopBox { Backdrop = backdrop }),
            Banner = content.Child("Banner").Place(230, 790, 620, 106).Add(new GameOverBanner(Captions.Over.Standings, letters: 62)),
            Rankings = content.Child("Rankings").Place(95, 930, 890, 640).Add<RankingsView>(),
            Buttons = buttons,
            ButtonWithBetView = buttons.NewGameButton.Node.Add(new ButtonWithBetView { Caption = Captions.Over.NewGame }),
            Touch = touch,
        };
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Instance(_view);
        bind.Single<TournamentResults>();
        bind.Install(new ResultInstaller<GameOverTournamentPresenter, HandleTournamentGameOverCommand, BackToGameCommand>(ExecutionContext.TournamentGameOver));
        bind.Single<HandleRoomErrorCommand>();

        bind.On<ActivateSceneSignal>().Here().Does(container => container.Signals.Fire(ChangeLobbyBackgroundSignal.Grayscale));
        bind.On<DeactivateSceneSignal>().Here().Does(container => container.Signals.Fire(ChangeLobbyBackgroundSignal.Normal));
        bind.On<LeaveGameOverScreenSignal>().Runs<BackToMenuCommand>();
        bind.On<CreateRoomFailedSignal>().Calls<HandleRoomErrorCommand>((command, signal) => command.Run(signal.ErrorMessage));
    }
}
