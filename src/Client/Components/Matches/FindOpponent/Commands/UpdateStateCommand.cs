using Protocol.Realtime;

namespace Components.FindOpponent;

/// <summary>Looks whether everybody is in the room.</summary>
public sealed class UpdateStateCommand(ISearchModel searchModel, RealtimeClient client) : RunnableCommand
{
    /// <summary>The screen has been shown, and this is the first look.</summary>
    public bool IsInitialSearch { get; set; } = true;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public override ExecutionResult Execute()
    {
        if (client is not { InRoom: true, CurrentRoom: { } room })
        {
            searchModel.State = SearchState.Disabled;
            return ExecutionResult.Success;
        }
        // The match has begun, and goes on without those who drop out.
        if (searchModel.State == SearchState.AnimatingBet)
            return ExecutionResult.Success;
        var isComplete = room.PlayerCount == room.MaxPlayers && room.Players.All(player => !player.IsInactive);
        if (IsInitialSearch)
            searchModel.State = SearchState.InitialSearching;
        if (isComplete)
            searchModel.State = SearchState.Found;
        else if (!IsInitialSearch)
            searchModel.State = SearchState.Searching;
        IsInitialSearch = false;
        return ExecutionResult.Success;
    }
}

/// <summary>The server has begun the match.</summary>
public sealed class StartBetAnimation(ISearchModel searchModel) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public override ExecutionResult Execute()
    {
        searchModel.State = SearchState.AnimatingBet;
        return ExecutionResult.Success;
    }
}
