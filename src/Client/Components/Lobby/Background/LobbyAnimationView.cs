namespace Components.Lobby;

/// <summary>What moves in the harbour: something happens, then everything just sways for a while, and so on by turns as long as somebody is there.</summary>
public sealed class LobbyAnimationView : Component
{
    private Puppet _figure = null!;
    private CancellationTokenSource? _animationTokenSource;
    private int _currentIdleIndex = -1;
    private int _currentActionIndex = -1;
    private bool _isFrozen;
    private bool _isRunning;

    public IReadOnlyList<string> AnimationNameIdles { get; init; } = [Figures.Harbour.Idle];
    public IReadOnlyList<string> AnimationNameActions { get; init; } = [Figures.Harbour.Gull, Figures.Harbour.Ferry];

    /// <summary>The shortest and the longest time that it just sways. Whole rounds of the idle, so that no cut is seen.</summary>
    public (float Shortest, float Longest) IdleRangeInSeconds { get; init; } = (20, 20);

    /// <summary>Stands still until it is let go; then it begins with the next action.</summary>
    public void FreezeAnimation(bool freeze)
    {
        _isFrozen = freeze;
        if (freeze)
            ResetAnimation();
        else
            StartAnimation();
    }

    protected override void Joined() => _figure = Node.Add(new Puppet { File = Figures.Harbour.File, Rate = Puppet.QuietRate });
    protected override void On() => StartAnimation();
    protected override void Off() => ResetAnimation();

    private void StartAnimation()
    {
        if (_isFrozen || _isRunning || !IsOn)
            return;
        _isRunning = true;
        Run(GameLoop.Current.Clock, GameLoop.Current.Chance, GameLoop.Current.Input, Token.Renew(ref _animationTokenSource)).Detach();
    }

    private void ResetAnimation()
    {
        Token.End(ref _animationTokenSource);
        _isRunning = false;
        _figure.Rest(AnimationNameIdles[0]);
    }

    private async Task Run(Clock clock, Chance chance, Input input, CancellationToken token)
    {
        while (true)
        {
            _currentIdleIndex = (_currentIdleIndex + 1) % AnimationNameIdles.Count;
            _currentActionIndex = (_currentActionIndex + 1) % AnimationNameActions.Count;
            var (idle, action) = (AnimationNameIdles[_currentIdleIndex], AnimationNameActions[_currentActionIndex]);
            _figure.Play(action);
            await clock.Seconds(_figure.Length(action), token);
            _figure.Play(idle, loop: true);
            do
                await clock.Seconds(chance.Between(IdleRangeInSeconds.Shortest, IdleRangeInSeconds.Longest), token);
            while (input.IsLeftAlone);
        }
    }
}
