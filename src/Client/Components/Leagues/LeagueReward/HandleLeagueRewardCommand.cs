using Protocol.Lobby;

namespace Components.LeagueReward;

/// <summary>How the last season of the leagues ended for the player.</summary>
public sealed class LeagueRewardPopupModel
{
    public League League { get; set; } = new();

    /// <summary>Within the league; -1 where there is none.</summary>
    public int Rank { get; set; }
    public int Stars { get; set; }
    public IReadOnlyList<LeagueSeasonReward> Rewards { get; set; } = [];
}

/// <summary>Shows the end of a season as soon as the lobby has time for it.</summary>
public sealed class HandleLeagueRewardCommand(
    LeagueRewardPopupModel model, LadderSystem ladder, IResponseCache responses,
    SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
    : LobbyPopupAction(SceneNames.Popup_LeagueReward, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.LeagueReward;

    public override bool IsReady() => News is { DidProcess: false } news && news.Read<LeagueSeasonOver>() != null;

    protected override void Consume()
    {
        News!.DidProcess = true;
        var season = News.Read<LeagueSeasonOver>()!;
        (model.League, model.Stars, model.Rank) = ladder.GetStanding(season.LadderProgress);
        model.Rewards = season.Rewards;
    }

    private ResponseWrapper? News => responses.GetEventResponse(MessageKey.Of<LeagueSeasonOver>());
}
