namespace Components.CreateGame;

/// <summary>The tables of one kind of match, and the one that is chosen.</summary>
public sealed class BetSwitcher
{
    private readonly Subject<int> _rewardsChanged = new();

    /// <summary>In the server's order.</summary>
    public LiveList<AbstractTable> Tables { get; } = new();

    /// <summary>-1 while there are none.</summary>
    public Live<int> CurrentBetIndexReactive { get; } = new(-1);

    public int CurrentBetIndex
    {
        get => CurrentBetIndexReactive.Value;
        set => CurrentBetIndexReactive.Value = value;
    }

    /// <summary>Valid once there are tables.</summary>
    public AbstractTable Current => Tables[CurrentBetIndex];

    /// <summary>A table's rewards are others now.</summary>
    public Observable<int> RewardsChanged => _rewardsChanged;

    public void TellRewards(int table) => _rewardsChanged.OnNext(table);
}
