using Protocol.Lobby;
using Protocol.Realtime;
using static Protocol.NetworkCodes;

namespace Components.TournamentLobby;

/// <summary>Takes over what the server says of the tournaments: all of them, or those that have changed.</summary>
public sealed class FillTournamentsCommand(TournamentCollection tournaments, Signals signals) : MessageCommand<TournamentNews>
{
    public override void Hear(TournamentNews message)
    {
        // Read whole before anything changes.
        List<(string Id, TournamentInfo? Info)> news = [];
        try
        {
            foreach (var (id, table) in message.Tournaments)
                news.Add((id, table.Count == 0 ? null : TableRecord.Read<TournamentInfo>(table)));
            if (news.Find(one => one.Info is { Bets.Count: 0 } or { Pools.Count: 0 }) is { Id: { } incomplete })
                throw new ProtocolException($"The tournament {incomplete} has no bet or no pool.");
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
            return;
        }

        var index = tournaments.CurrentTable;
        if (message.Extent != TournamentNews.Changes)
            foreach (var gone in tournaments.Tournaments.Select(one => one.Id).Except(news.Select(one => one.Id)).ToList())
                tournaments.Remove(gone);
        tournaments.CurrentTable = -1;
        foreach (var (id, info) in news)
            if (info == null)
                tournaments.Remove(id);
            else
                (tournaments.Find(id) ?? tournaments.Add(id)).Fill(info);
        tournaments.Sort();
        tournaments.Reload();
        tournaments.CurrentTable = index >= 0 && index < tournaments.Tournaments.Count ? index : tournaments.Tournaments.Count - 1;
        if (tournaments.Current is { } current)
            signals.Fire(new SetTournamentBarBetSignal { Bet = current.BetValue, Currency = (int)current.BetCurrency });
    }
}

/// <summary>Asks to be told of the tournaments, while they are in sight.</summary>
public sealed class SubscribeToTournamentsCommand(IContextManager contexts, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (!contexts.IsActive(ExecutionContext.Popup_Leaderboard) && !contexts.IsActive(ExecutionContext.TournamentCreation))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        server.Tell(new WatchTournaments());
        return ExecutionResult.Success;
    }
}

/// <summary>The next match is for the tournament in the middle.</summary>
public sealed class UpdateSharedModelCommand(TournamentCollection tournaments, TournamentCreation next) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (tournaments.Current is not { } current)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        (next.TournamentID, next.Bet, next.Currency) = (current.Id, current.BetValue, current.BetCurrency);
        return ExecutionResult.Success;
    }
}

/// <summary>The same after the player was led back to a match: another one will be for the same tournament.</summary>
public sealed class ChooseTournamentOfRoomCommand(TournamentCreation next, RealtimeClient client) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (client.CurrentRoom?.CustomProperties is not { } played || played[RoomCreation.Tournament] is not string { Length: > 0 } id)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        (next.TournamentID, next.Bet, next.Currency) = (id, played.Get<int>(RoomCreation.Bet), (RewardType)played.Get<int>(RoomCreation.Currency));
        return ExecutionResult.Success;
    }
}

/// <summary>Whether the player can pay for another match.</summary>
public sealed class CheckCreationParametersCommand(TournamentCreation next, IPlayerGlobalData player, SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentCreation;

    public override ExecutionResult Execute() =>
        next.TournamentID.Length == 0 ? ExecutionResult.Failure(FailureReason.Unspecified)
        // In the tournaments' lobby the server decides: it may keep a seat for him at a match that he has paid for already.
        : scenes.IsInSight(SceneNames.TournamentGame) ? ExecutionResult.Success
        : next.Currency == RewardType.Chips && player.ChipsBalance < next.Bet ? ExecutionResult.Failure(FailureReason.InsufficientChips)
        : next.Currency == RewardType.PowerDice && player.PowerDiceBalance < next.Bet ? ExecutionResult.Failure(FailureReason.InsufficientPowerDice)
        : ExecutionResult.Success;
}

/// <summary>The play button: into a match of the tournament, or a word on what is missing.</summary>
public sealed class PlayTournamentSignalProcessorChain(CheckCreationParametersCommand check, SceneTransitionController scenes, Signals signals)
{
    public void Execute() => check.Run(result =>
    {
        if (result.IsSuccess)
        {
            scenes.LoadAndActivate(SceneNames.Reconnect);
            signals.Fire(new SetTextForMessageBoxSignal(ScriptLocalization.creating_room));
            signals.Fire(StartCreatingRoomSignal.Tournament);
            return;
        }
        if (result.FailureReason == FailureReason.ContextRestriction)
            return;
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        if (result.FailureReason == FailureReason.InsufficientChips)
            signals.Fire(SystemMessageConfigurationSignal.InstantBuyChips);
        else if (result.FailureReason == FailureReason.InsufficientPowerDice)
            signals.Fire(SystemMessageConfigurationSignal.InstantBuyPowerDice);
    });
}

/// <summary>The room's match has begun.</summary>
public sealed class MoveToGameCommand(SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentCreation;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        contexts.EndCreation();
        // From the result of another match somebody else leads back to the table.
        if (!scenes.IsInSight(SceneNames.TournamentGame))
            return ExecutionResult.Success;
        scenes.Deactivate(SceneNames.Lobby_Bars, immediately: false);
        scenes.Deactivate(SceneNames.Lobby_Background, immediately: false);
        scenes.MakeTransition(SceneNames.Game, SceneNames.TournamentGame);
        return ExecutionResult.Success;
    }
}

/// <summary>Explains tournaments at the first visit ever.</summary>
public sealed class ShowRulesOnceCommand(Prefs prefs, TournamentRules rules) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (prefs.Int(PersistentStorageKeys.TournamentLobby_DidShowRules) != 0)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        prefs.Set(PersistentStorageKeys.TournamentLobby_DidShowRules, 1);
        prefs.Save();
        rules.IsShown.Value = true;
        return ExecutionResult.Success;
    }
}

public sealed class TournamentRules
{
    public Live<bool> IsShown { get; } = new();
}
