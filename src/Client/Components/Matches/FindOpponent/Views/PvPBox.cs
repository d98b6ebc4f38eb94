namespace Components.FindOpponent;

/// <summary>Both players with the sign between them. They come in from beyond the window, the local one from below.</summary>
public sealed class PvPBox(AvatarView player, AvatarView opponent, Group vs, Group glow) : Component
{
    private const double FadeTime = 0.3;
    private const double MoveTime = 0.8;
    private const float GlowAlpha = 0.8f;

    private Vector2 _playerShownPos;
    private Vector2 _opponentShownPos;
    private Tween? _sequence;

    public AvatarView LocalPlayerView => player;
    public AvatarView OpponentView => opponent;

    public Task ShowPvPBox(bool show, CancellationToken token)
    {
        _sequence?.Stop();
        var sequence = show ? Show() : Hide();
        _sequence = sequence.On(Node);
        return sequence.Done(token);
    }

    protected override void Joined() => (_playerShownPos, _opponentShownPos) = (player.Node.Anchored, opponent.Node.Anchored);

    private Timeline Show()
    {
        Place(shown: false);
        return new Timeline()
            .Then(vs.FadeTo(1, FadeTime))
            .With(vs.Node.ScaleTo(1, FadeTime).From(new Vector2(1.6f)).Ease(Ease.OutBack))
            .Then(player.Node.MoveTo(_playerShownPos, MoveTime).Ease(Ease.InOutSine))
            .With(opponent.Node.MoveTo(_opponentShownPos, MoveTime).Ease(Ease.InOutSine))
            .Then(glow.FadeTo(GlowAlpha, FadeTime))
            .Then(() => player.TextVisible = opponent.TextVisible = true);
    }

    private Timeline Hide()
    {
        Place(shown: true);
        return new Timeline()
            .Then(glow.FadeTo(0, FadeTime))
            .Then(player.Node.MoveTo(_playerShownPos - Beyond, MoveTime).Ease(Ease.InCubic))
            .With(opponent.Node.MoveTo(_opponentShownPos + Beyond, MoveTime).Ease(Ease.InCubic))
            .With(vs.FadeTo(0, FadeTime));
    }

    private static Vector2 Beyond => new(0, GameLoop.Current.View.Size.Y * 0.46f);

    private void Place(bool shown)
    {
        player.Node.Anchored = shown ? _playerShownPos : _playerShownPos - Beyond;
        opponent.Node.Anchored = shown ? _opponentShownPos : _opponentShownPos + Beyond;
        vs.Alpha = shown ? 1 : 0;
        player.TextVisible = opponent.TextVisible = shown;
        glow.Alpha = shown ? GlowAlpha : 0;
    }
}
