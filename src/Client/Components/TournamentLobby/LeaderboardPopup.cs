using Components.Ranking;
using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>The player wants to see who is ahead in the tournament in the middle.</summary>
public sealed class RequestLeaderboardSignal;

/// <summary>The best of a tournament, as the popup shows them.</summary>
public sealed class Leaderboard
{
    public IReadOnlyList<TournamentLeader> Players { get; set; } = [];
}

/// <summary>Asks for the leaderboard and shows it. The card's button waits meanwhile.</summary>
public sealed class RequestLeaderboardCommand(
    TournamentCollection tournaments, Leaderboard leaderboard, ServerTalk server, IContextManager contexts, SceneTransitionController scenes)
    : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    public object ID => typeof(RequestLeaderboardCommand);

    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentCreation;

    public override async Task<ExecutionResult> Execute()
    {
        if (tournaments.Current is not { } current)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        current.IsLeaderboardButtonActive.Value = false;
        var answer = await server.Ask<AskForLeaderboard, TournamentLeaders>(new AskForLeaderboard(current.Id), CancellationToken.None);
        current.IsLeaderboardButtonActive.Value = true;
        // The player may have gone elsewhere.
        if (answer == null || !contexts.IsActive(ExecutionContext.TournamentCreation))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        leaderboard.Players = answer.Players;
        scenes.LoadAndActivate(SceneNames.Popup_Leaderboard);
        return ExecutionResult.Success;
    }
}

/// <summary>Who is ahead in a tournament.</summary>
[Scene(SceneNames.Popup_Leaderboard)]
public sealed class LeaderboardPopupScene() : PopupScene(960, 1560, up: -10)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -14, 760, 108).Ribbon(Ramp.Purple, Captions.Tournaments.Leaderboard, 62);
        var players = popup.Child("Players").Fill(18, 96, 18, 22).Scroll().Content;
        players.Add(new Line { IsColumn = true, FitsContent = true, Gap = 22, Align = Align.Top, Padding = new Sides(0, 0, 16, 20) });
        return new LeaderboardPopupInstaller(new LeaderboardView(players, popup.CloseButton().Sounding()));
    }
}

public sealed record LeaderboardView(Node Players, PushButton CloseButton);

/// <summary>One player: his place, who he is, and his score.</summary>
public sealed class LeaderboardItemView : Component
{
    public const float Width = 890;
    public const float Height = 112;

    private Image _plate = null!;
    private Node _own = null!;
    private Image _medal = null!;
    private Label _rank = null!;
    private AvatarWithFrameView _avatar = null!;
    private Label _name = null!;
    private Label _score = null!;

    public void Show(TournamentLeader player, int leagueId, int leagueRank)
    {
        var medal = Art.Places.Medals.ElementAtOrDefault(player.Place - 1);
        _plate.Sprite = medal == null && player.IsLocal ? LeaguePlates.OwnRow : TournamentPlates.RowOf(player.Place);
        _own.Active = player.IsLocal;
        _medal.Sprite = medal == null ? null : GameLoop.Current.Pictures[medal];
        _rank.Node.Active = medal == null;
        _rank.Number(player.Place);
        _name.Style = _score.Style = TournamentPlates.LettersOf(player.Place, 46);
        _name.Plain = player.Name;
        _score.Number(player.Score);
        _avatar.SetAvatar(player.Avatar);
        _avatar.SetLeague(leagueId);
        _avatar.SetLeagueRank(leagueRank);
    }

    protected override void Joined()
    {
        _plate = Node.Panel(LeaguePlates.Row);
        _own = Node.Child("Own").Fill(-7);
        _own.Panel(LeaguePlates.OwnRowFrame);
        _medal = Node.Child("Medal").Fasten(Anchors.Left, 58, 0, 92, 92).Picture((Sprite?)null);
        _rank = Node.Child("Rank").Fasten(Anchors.Left, 58, 0, 100, 90).Label("", Letters.Number.Sized(50).In(Ink.CocoaSoft));
        _avatar = Node.Child("Avatar").Fasten(Anchors.Left, 168, 2, 102, 102).Add<AvatarWithFrameView>();
        _name = Node.Child("Name").Fill(240, 0, 230, 4).Label("", Letters.Number);
        _score = Node.Child("Score").Fasten(Anchors.Right, -126, 0, 190, 90).Label("", Letters.Number);
        (_name.Align, _score.Align) = (Align.Left, Align.Right);
    }
}

public sealed class LeaderboardActionSource : ScopedCompletionSource<LeaderboardActionSource.Action>
{
    public enum Action { Exit = 0 }
}

public sealed class LeaderboardPopupSequence : PopupSequence<LeaderboardActionSource.Action>;

public sealed class LeaderboardPopupPresenter(LeaderboardView view, Leaderboard leaderboard, LadderSystem ladder, LeaderboardActionSource actionSource) : IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(LeaderboardActionSource.Action.Exit);
        foreach (var player in leaderboard.Players)
        {
            var (league, _, rank) = ladder.GetStanding(player.Stars);
            view.Players.Child("Player").Centre(LeaderboardItemView.Width, LeaderboardItemView.Height).Add<LeaderboardItemView>().Show(player, league.Id, rank);
        }
    }
}

public sealed class LeaderboardPopupInstaller(LeaderboardView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LeaderboardPopupPresenter>().AsInterfaces();
        bind.Popup<LeaderboardPopupSequence, LeaderboardActionSource, LeaderboardActionSource.Action>(closed: LeaderboardActionSource.Action.Exit);
    }
}
