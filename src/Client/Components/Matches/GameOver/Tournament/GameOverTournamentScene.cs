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
        // The button itself names the price.
        var caption = buttons.NewGameButton.Face.Child("NewGame").Fasten(Anchors.Top, 0, 2, 300, 58);
        caption.IgnoresLayout = true;
        caption.Panel(Plates.Pill);
        caption.Child("Caption").Fill(20, 0, 20, 4).Term(Captions.Over.NewGame, Letters.NumberOnDark.Sized(34));
        _view = new TournamentResultView
        {
            InfoBox = content.Child("Player").Fasten(Anchors.Top, 0, -375, 1080, 740).Add(new TournamentTopBox { Backdrop = backdrop }),
            Banner = content.Child("Banner").Place(230, 790, 620, 106).Add(new GameOverBanner(Captions.Over.Standings, letters: 62)),
            Rankings = content.Child("Rankings").Place(80, 945, 920, 600).Add<RankingsView>(),
            Buttons = buttons,
            ButtonWithBetView = buttons.NewGameButton.Node.Add<ButtonWithBetView>(),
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
