namespace Components.Events.HorseRace;

/// <summary>A lane: who races on it, and his horse.</summary>
public sealed class PlayersLineView : Component
{
    public const float Height = 196;

    /// <summary>From the start to the finish line.</summary>
    public const double FullMovementDuration = 1.5;

    private const float HorseMinOffsetPosition = 257;
    private const float HorseMovementBounds = 560;
    private const float HorseLastPositionAppender = 360;

    // Some run fast at first and others in the end, so that the lead changes.
    private static readonly Ease _early = new Curve((0, 0), (0.4f, 0.55f), (1, 1));
    private static readonly Ease _late = new Curve((0, 0), (0.6f, 0.4f), (1, 1));

    private AvatarWithFrameView _avatar = null!;
    private Image _medal = null!;
    private Puppet _horse = null!;
    private Image _dust = null!;
    private Progress _progress;
    private Ease _movementCurve = Ease.Linear;

    /// <summary>Shows a racer as he was seen last.</summary>
    public void Setup(HorseRacePlayerInfo racer)
    {
        _avatar.SetAvatar(racer.AvatarUrl);
        _avatar.SetLeague(racer.LeagueId);
        _avatar.SetLeagueRank(racer.LeagueRank);
        _movementCurve = racer.PlayerIndex % 2 == 0 ? _late : _early;
        _horse.Skin = Figures.Horse.Skins[racer.HorseId];
        _horse.Play(Figures.Horse.Idle, loop: true);
        _progress = racer.Progress;
        _horse.Node.Anchored = _horse.Node.Anchored with { X = GetTargetPosition(_progress) };
        _medal.Node.Scale = Vector2.Zero;
        if (_progress.IsComplete && SetMedal(racer.Place))
            _medal.Node.Scale = Vector2.One;
    }

    /// <returns>Null for a horse that stands where it stood.</returns>
    public Tween? GetChangePosition(Progress progress)
    {
        if (progress == _progress)
            return null;
        _progress = progress;
        var seconds = FullMovementDuration * progress.Normalized;
        var start = _horse.Node.Anchored.X;
        return new Timeline()
            .Call(0, () =>
            {
                _horse.Play(Figures.Horse.Run, loop: true);
                _dust.Node.Anchored = _dust.Node.Anchored with { X = start - 70 };
            })
            .At(0, _horse.Node.MoveToX(GetTargetPosition(progress), seconds).Ease(_movementCurve))
            .At(0, _dust.Node.ScaleTo(new Vector2(1.6f, 1), 0.45).FromLater(new Vector2(0.2f)).Ease(Ease.OutQuad))
            .At(0.1, _dust.FadeTo(0, 0.4).FromLater(1))
            .Call(seconds, () => _horse.Play(Figures.Horse.Idle, loop: true));
    }

    /// <summary>The medal on his picture; null for a place without one.</summary>
    public Tween? GetMedal(int place) => SetMedal(place) ? _medal.Node.ScaleTo(1, 0.3).Ease(Ease.OutBack) : null;

    protected override void Joined()
    {
        _dust = Node.Child("Dust").Fasten(Anchors.Left, 0, -58, 90, 30).Panel(HorseRacePlates.Dust);
        _dust.Alpha = 0;
        var horse = Node.Child("Horse").Fasten(Anchors.Left, HorseMinOffsetPosition, 14, 312, 240);
        _horse = horse.Figure(Figures.Horse.File, Figures.Horse.Idle);
        var face = Node.Child("Avatar").Place(18, 32, 124, 124);
        _avatar = face.Add<AvatarWithFrameView>();
        _medal = face.Child("Medal").Fasten(Anchors.TopRight, -8, -14, 64, 64).Picture((Sprite?)null);
        _medal.Node.Scale = Vector2.Zero;
    }

    private static float GetTargetPosition(Progress progress) =>
        HorseMinOffsetPosition + HorseMovementBounds * progress.Normalized + (progress.IsComplete ? HorseLastPositionAppender : 0);

    private bool SetMedal(int place)
    {
        if (place < 0 || place >= Art.HorseRace.Places.Count)
            return false;
        _medal.Sprite = GameLoop.Current.Pictures[Art.HorseRace.Places[place]];
        return true;
    }
}
