namespace Components.Common;

/// <summary>Takes over the leagues that the server has set.</summary>
public sealed class HandleLadderSystemSettingsCommand(GetResponseCommand getResponse, LadderSystem ladder) : HandleResponseCommandRunnable(getResponse)
{
    private const string EpicCards = "Shop/epic_cards";

    protected override byte GetResponseCode() => NetworkCodes.Master.RiskAndDuelSetup;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.Event;

    protected override void Handle(Table response)
    {
        var leagues = response.Get<string[]>(6).Select(JsonSerialization.FromJson<League>).ToArray();
        foreach (var cards in leagues.SelectMany(league => league.Rewards).Where(reward => reward.RewardType == RewardType.Cards))
            cards.RewardType = cards.Name == EpicCards ? RewardType.EpicCard : RewardType.RareCard;

        ladder.Leagues.Clear();
        foreach (var league in leagues)
            ladder.Leagues.Add(league);
    }
}
