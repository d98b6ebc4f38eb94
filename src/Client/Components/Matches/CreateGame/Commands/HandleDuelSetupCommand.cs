using Protocol.Lobby;
using Rules;

namespace Components.CreateGame;

/// <summary>Takes over the duel tables and works out what they mean for this player: his league and his VIP level count.</summary>
public sealed class HandleDuelSetupCommand(
    DuelGameModel model, IPlayerGlobalData player, LadderSystem ladder, VIPModel vip, UpdateDuelRewardsForTableCommand updateRewards)
    : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings)
    {
        var league = ladder.GetLeagueById(player.LeagueId);
        var hasPerk = player.MembershipTimeLeft > 0 && vip.HasPerk(player.VIPLevel, VipConst.Star);
        model.Rate = settings.Duel.Rate;
        model.BetSwitcher.Tables.Clear();
        foreach (var (index, table) in settings.Duel.Tables.Index())
        {
            model.BetSwitcher.Tables.Add(new DuelTable
            {
                Id = table.Id,
                Name = table.Name,
                Level = table.Level,
                Bet = table.Bet,
                Preview = table.Preview,
                IsLocked = player.Level < table.Level,
                Chests = [.. table.Chests.Select(chest => new DuelChestReward(chest.Points, chest.Chest))],
                DeltaStarsWin = LeagueStars.Of(table.DeltaStarsWin, league.StarsOnWin, league.WinType, player.LastGameIsLost, hasPerk),
                DeltaStarsLose = LeagueStars.Of(table.DeltaStarsLose, league.StarsOnLose, league.LoseType, player.LastGameIsLost),
                DobrixPointsWin = table.DobrixPointsWin,
                DobrixPointsLose = table.DobrixPointsLose,
                WinType = league.WinType,
                LoseType = league.LoseType,
                AdditionalLosePenalty = league.LoseType == LeagueStars.OnlyAfterLoss,
            });
            updateRewards.Execute(index);
        }
        model.BetSwitcher.CurrentBetIndex = 0;
    }
}

/// <summary>Lists what a duel at the table may bring.</summary>
public sealed class UpdateDuelRewardsForTableCommand(DuelGameModel model, IPlayerGlobalData player, IFeatureLockLevels features)
{
    private static readonly string _points = $"<color={Ink.WonOnCream}>{{0}}</color> <color={Ink.LostOnCream}>({{1}})</color>";

    public void Execute(int index)
    {
        if (model.BetSwitcher.Tables.ElementAtOrDefault(index) is not DuelTable table)
            return;
        table.Rewards.Clear();
        if (!table.PracticeTable)
        {
            var chips = (int)(2 * table.Bet * model.Rate);
            table.Rewards.Add(new Reward { RewardType = RewardType.Chips, Value = chips, Name = chips.ToString() });
            if (player.Level >= features.GetFeature(FeatureType.BattlePass).UnlockLevel)
                table.Rewards.Add(new Reward
                {
                    RewardType = RewardType.Fp, Value = table.DobrixPointsWin, Name = string.Format(_points, table.DobrixPointsWin, table.DobrixPointsLose),
                });
        }
        model.BetSwitcher.TellRewards(index);
    }
}
