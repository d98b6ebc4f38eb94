namespace Components.FindOpponent;

public enum SearchState
{
    /// <summary>The screen isn't shown, or there is no room.</summary>
    Disabled = 0,

    /// <summary>The screen has just been shown.</summary>
    InitialSearching = 1,
    Searching = 2,

    /// <summary>Everybody is there.</summary>
    Found = 3,

    /// <summary>The match begins.</summary>
    AnimatingBet = 4,
}

public interface ISearchModel
{
    IIntermediatePlayerInfo LocalPlayer { get; }
    IIntermediatePlayerInfo Opponent { get; }
    SearchState State { get; set; }

    /// <summary>The player hasn't said yet that he is ready.</summary>
    bool CanLeave { get; set; }

    /// <summary>What the winner gets; 0 where nothing is at stake.</summary>
    int Prize { get; set; }
}

public interface IReactiveSearchModel
{
    IReactiveIntermediatePlayerInfo LocalPlayer { get; }
    IReactiveIntermediatePlayerInfo Opponent { get; }
    ILive<SearchState> State { get; }
    ILive<bool> CanLeave { get; }
    ILive<int> Prize { get; }
}

/// <summary>The search for an opponent. The two players are those of the match and its result, too.</summary>
public sealed class FindOpponentModel(IntermediatePlayersInfo playersInfo) : ISearchModel, IReactiveSearchModel
{
    private readonly Live<SearchState> _state = new();
    private readonly Live<bool> _canLeave = new();
    private readonly Live<int> _prize = new();

    public IIntermediatePlayerInfo LocalPlayer => playersInfo.Local;
    public IIntermediatePlayerInfo Opponent => playersInfo.Opponent;
    public SearchState State { get => _state.Value; set => _state.Value = value; }
    public bool CanLeave { get => _canLeave.Value; set => _canLeave.Value = value; }
    public int Prize { get => _prize.Value; set => _prize.Value = value; }

    IReactiveIntermediatePlayerInfo IReactiveSearchModel.LocalPlayer => playersInfo.LocalReactive;
    IReactiveIntermediatePlayerInfo IReactiveSearchModel.Opponent => playersInfo.OpponentReactive;
    ILive<SearchState> IReactiveSearchModel.State => _state;
    ILive<bool> IReactiveSearchModel.CanLeave => _canLeave;
    ILive<int> IReactiveSearchModel.Prize => _prize;
}
