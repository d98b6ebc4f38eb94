namespace Components.FindOpponent;

/// <summary>Says that the player is ready when both have had a moment to see each other. Until then he may leave.</summary>
public sealed class ReadySetter(IReactiveSearchModel reactiveSearchModel, ISearchModel searchModel, Clock clock) : IInitialize
{
    private const double ReadySecondsDelay = 5;

    private IDisposable? _delayedReady;

    public void Initialize() => reactiveSearchModel.State.Subscribe(Follow);

    private void Follow(SearchState state)
    {
        if (state == SearchState.AnimatingBet)
            return;
        ForgetDelay();
        if (state == SearchState.Found)
            _delayedReady = clock.After(ReadySecondsDelay, SetReady);
        else
            searchModel.CanLeave = true;
    }

    /// <summary>The player has seen enough.</summary>
    public void HurryUp()
    {
        if (_delayedReady != null)
            SetReady();
    }

    private void ForgetDelay()
    {
        _delayedReady?.Dispose();
        _delayedReady = null;
    }

    private void SetReady()
    {
        ForgetDelay();
        searchModel.CanLeave = false;
        searchModel.LocalPlayer.SetReady(true, sendToServer: true);
    }
}
