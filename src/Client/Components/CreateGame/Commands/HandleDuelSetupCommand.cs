namespace Components.CreateGame;

/// <summary>The duel tables as the server's settings hold them.</summary>
public sealed record DuelGameResponseData(IReadOnlyList<DuelTable> Tables, float Rate);

/// <summary>Reads the duel tables and works out what they mean for this player: his league and his VIP level count.</summary>
public sealed class HandleDuelSetupCommand(
    GetResponseCommand getResponse,
    DuelGameModel model,
    IPlayerGlobalData player,
    LadderSystem ladder,
    VIPModel vip,
    UpdateDuelRewardsForTableCommand updateRewards) : HandleResponseCommandRunnable(getResponse)
{
    private const byte Tables = 1;

    /// <summary>With this kind of result the league's stars count only after a lost match.</summary>
    private const string ConditionForGoldLeague = "loss_type1";
    private const int GoldenLeagueId = 3;

    protected override byte GetResponseCode() => NetworkCodes.Master.RiskAndDuelSetup;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.Event;

    protected override void Handle(Table response)
    {
        var settings = JsonSerialization.FromJson<DuelGameResponseData>(response.Get<string>(Tables));
        var league = ladder.GetLeagueById(player.LeagueId);
        model.Rate = settings.Rate;
        model.BetSwitcher.Tables.Clear();
        foreach (var (index, table) in settings.Tables.Index())
        {
            table.IsLocked = player.Level < table.Level;
            table.DeltaStarsWin += GetLeagueStars(league.StarsOnWin, league.WinType) + GetVIPAdditionalStar();
            table.DeltaStarsLose += GetLeagueStars(league.StarsOnLose, league.LoseType);
            (table.WinType, table.LoseType) = (league.WinType, league.LoseType);
            table.AdditionalLosePenalty = player.LeagueId == GoldenLeagueId;
            model.BetSwitcher.Tables.Add(table);
            updateRewards.Execute(index);
        }
        model.BetSwitcher.CurrentBetIndex = 0;
    }

    private int GetLeagueStars(int count, string type) => type == ConditionForGoldLeague && !player.LastGameIsLost ? 0 : count;

    private int GetVIPAdditionalStar() => player.MembershipTimeLeft > 0 && vip.HasPerk(player.VIPLevel, VipConst.Star) ? 1 : 0;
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
