namespace Components.GameOver;

/// <summary>How a risk match has ended: whether the goal was reached, and what it has brought.</summary>
[Scene(SceneNames.GameOver_RiskGame)]
public sealed class GameOverRiskGameScene : ShownScene
{
    private RiskResultView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        var backdrop = canvas.ResultBackdrop();
        var touch = canvas.ResultTouch();
        var content = canvas.ResultPage();
        _view = new RiskResultView
        {
            TopBox = content.Child("Player").Fasten(Anchors.Top, 0, -430, 1080, 740).Add(new SinglePlayerTopBox { Backdrop = backdrop }),
            Banner = content.Child("Banner").Place(130, 850, 820, 150).Add(new GameOverBanner()),
            Rewards = content.ResultRewards(1150),
            Buttons = canvas.ResultButtons(),
            Touch = touch,
        };
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Instance(_view);
        bind.Single<GameResults>().AsAll();
        bind.Single<LeagueResults>();
        bind.Install(new ResultInstaller<GameOverRiskGamePresenter, HandleEndGameCommand, BackToGameCommand>(ExecutionContext.RiskGameOver));
        bind.On<FailedNetworkTaskSignal>().Runs<BackToMenuCommand>();
    }
}
