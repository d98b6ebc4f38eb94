using Protocol.Lobby;

namespace Components.Ranking;

/// <summary>What the player does in the popup.</summary>
public sealed class RankingTopActionSource : ScopedCompletionSource<RankingTopActionSource.Action>
{
    public enum Action { Exit = 0 }
}

/// <summary>The popup can be closed while the players are still awaited.</summary>
public sealed class RankingTopPopupSequence(RankingTopPopupView view, ServerTalk server) : PopupSequence<RankingTopActionSource.Action>
{
    protected override Task Open(CancellationToken token)
    {
        Fill(token).Detach();
        return Task.CompletedTask;
    }

    private async Task Fill(CancellationToken token)
    {
        if (await server.Ask<AskForTopPlayers, TopPlayers>(new AskForTopPlayers(), token) is { } best)
            view.SetPlayers(best.Players);
    }
}

public sealed class RankingTopPresenter(RankingTopPopupView view, LadderSystem ladder, RankingTopActionSource actionSource) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(RankingTopActionSource.Action.Exit);
        disposables.Add(ladder.TimeLeftReactive.Subscribe(view.SetTimeLeft));
    }
}

public sealed class RankingTopPopupInstaller(RankingTopPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<RankingTopPresenter>().AsInterfaces();
        bind.Popup<RankingTopPopupSequence, RankingTopActionSource, RankingTopActionSource.Action>(closed: RankingTopActionSource.Action.Exit);
    }
}
