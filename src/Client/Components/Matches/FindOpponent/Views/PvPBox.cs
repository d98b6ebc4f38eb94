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

    public void ShowPvPBox()
    {
        _sequence?.Stop();
        PlaceBeyond();
        _sequence = new Timeline()
            .Then(vs.FadeTo(1, FadeTime))
            .With(vs.Node.ScaleTo(1, FadeTime).From(new Vector2(1.6f)).Ease(Ease.OutBack))
            .Then(player.Node.MoveTo(_playerShownPos, MoveTime).Ease(Ease.InOutSine))
            .With(opponent.Node.MoveTo(_opponentShownPos, MoveTime).Ease(Ease.InOutSine))
            .Then(glow.FadeTo(GlowAlpha, FadeTime))
            .Then(() => player.TextVisible = opponent.TextVisible = true)
            .On(Node);
    }

    protected override void Joined() => (_playerShownPos, _opponentShownPos) = (player.Node.Anchored, opponent.Node.Anchored);

    private void PlaceBeyond()
    {
        var beyond = new Vector2(0, GameLoop.Current.View.Size.Y * 0.46f);
        (player.Node.Anchored, opponent.Node.Anchored) = (_playerShownPos - beyond, _opponentShownPos + beyond);
        player.TextVisible = opponent.TextVisible = false;
        vs.Alpha = glow.Alpha = 0;
    }
}
