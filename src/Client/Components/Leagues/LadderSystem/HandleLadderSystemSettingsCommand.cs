using Protocol.Lobby;

namespace Components.Common;

/// <summary>Takes over the leagues that the server has set.</summary>
public sealed class HandleLadderSystemSettingsCommand(LadderSystem ladder) : MessageCommand<LobbySettings>
{
    private const string EpicCards = "Shop/epic_cards";

    public override void Hear(LobbySettings settings)
    {
        ladder.Leagues.Clear();
        foreach (var league in settings.Leagues)
            ladder.Leagues.Add(new League
            {
                Name = league.Name,
                Id = league.Id,
                TotalStars = league.TotalStars,
                Rewards = [.. league.Rewards.Select(RewardOf)],
                StarsOnWin = league.StarsOnWin,
                StarsOnLose = league.StarsOnLose,
                WinType = league.WinType,
                LoseType = league.LoseType,
            });
    }

    /// <summary>How rare cards are is said by their picture alone.</summary>
    private static Reward RewardOf(Protocol.Settings.Reward told)
    {
        var reward = Reward.Of(told);
        if (reward.RewardType == RewardType.Cards)
            reward.RewardType = reward.Name == EpicCards ? RewardType.EpicCard : RewardType.RareCard;
        return reward;
    }
}
