namespace Components.FindOpponent;

/// <summary>Both players with the sign between them. They slide into sight, the local one from below.</summary>
public sealed class PvPBox(AvatarView player, AvatarView opponent, Group vs, Group glow) : Component
{
    private const double FadeTime = 0.3;
    private const double MoveTime = 0.8;
    private const float GlowAlpha = 0.8f;

    /// <summary>So far they slide. The title above and the pot below stay free.</summary>
    private const float Way = 90;

    private Group _playerGroup = null!;
    private Group _opponentGroup = null!;
    private Vector2 _playerShownPos;
    private Vector2 _opponentShownPos;
    private Tween? _sequence;

    public AvatarView LocalPlayerView => player;
    public AvatarView OpponentView => opponent;

    public void ShowPvPBox()
    {
        _sequence?.Stop();
        PlaceApart();
        _sequence = new Timeline()
            .Then(vs.FadeTo(1, FadeTime))
            .With(vs.Node.ScaleTo(1, FadeTime).From(new Vector2(1.6f)).Ease(Ease.OutBack))
            .Then(player.Node.MoveTo(_playerShownPos, MoveTime).Ease(Ease.InOutSine))
            .With(opponent.Node.MoveTo(_opponentShownPos, MoveTime).Ease(Ease.InOutSine))
            .With(_playerGroup.FadeTo(1, MoveTime))
            .With(_opponentGroup.FadeTo(1, MoveTime))
            .Then(glow.FadeTo(GlowAlpha, FadeTime))
            .Then(() => player.TextVisible = opponent.TextVisible = true)
            .On(Node);
    }

    protected override void Joined()
    {
        (_playerGroup, _opponentGroup) = (player.Node.Add<Group>(), opponent.Node.Add<Group>());
        (_playerShownPos, _opponentShownPos) = (player.Node.Anchored, opponent.Node.Anchored);
    }

    private void PlaceApart()
    {
        var way = new Vector2(0, Way);
        (player.Node.Anchored, opponent.Node.Anchored) = (_playerShownPos - way, _opponentShownPos + way);
        player.TextVisible = opponent.TextVisible = false;
        _playerGroup.Alpha = _opponentGroup.Alpha = vs.Alpha = glow.Alpha = 0;
    }
}
