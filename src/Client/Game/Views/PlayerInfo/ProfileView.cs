namespace GameUI;

/// <summary>A player at the table: who he is, whether it is his turn, and how long still.</summary>
public sealed class ProfileView
{
    private const float ActiveFrameFadeDuration = 1;
    private const float FadedActiveFrameAlpha = 0.5f;
    private const float ActiveGradientFadeDuration = 0.5f;

    /// <summary>From here on the clock beats with every second.</summary>
    public const int LastSeconds = 5;

    private static readonly AnimationSettingsWithValueFromTo<float> _scaleActiveSettings = new(0, 0.25f, 0.9f, 1, Ease.OutCubic);
    private static readonly AnimationSettingsWithValueFromTo<float> _scaleInactiveSettings = new(0, 0.25f, 1, 0.9f, Ease.OutCubic);

    private readonly Node _node;
    private readonly Image _activeFrame;
    private readonly Image _activeGradient;
    private readonly Node _disconnectedIcon;
    private readonly Node _disconnectedText;
    private readonly Node _balance;
    private readonly Node _avatarsRect;
    private readonly AvatarFrame _avatar;
    private readonly Node _timerObject;
    private readonly Label _timer;
    private readonly Tween _framePulse;
    private readonly Tween _gradientFade;
    private Tween? _transition;
    private Tween? _beat;
    private bool _isActive;

    /// <param name="node">424 x 188.</param>
    /// <param name="onLeft">The picture stands at the outer end.</param>
    public ProfileView(Node node, bool onLeft)
    {
        _node = node;
        _activeFrame = node.Child("Light").Fill().Panel(MatchPlates.PlayerLight);
        node.Child("Frame").Fill().Panel(MatchPlates.Player);
        _activeGradient = node.Child("ActiveFrame").Fill().Panel(MatchPlates.PlayerActive);
        node.Child("Plate").Fill(9).Panel(MatchPlates.PlayerPlate);

        _avatarsRect = node.Child("Picture").Place(onLeft ? 4 : 252, 4, 168, 168);
        _avatar = _avatarsRect.Add<AvatarFrame>();
        _disconnectedIcon = _avatar.Inside.Child("Absent").Fill();
        _disconnectedIcon.Panel(MatchPlates.Absent);
        _disconnectedIcon.Child("Sign").Centre(104, 104).Picture(Art.Messages.NoConnection);
        _disconnectedIcon.Active = false;

        var middle = onLeft ? 290 : 134;
        Username = node.Child("Name").Place(middle - 112, 34, 224, 48).Label("", Letters.ScreenTitle.Sized(34));
        _balance = node.Child("Balance").Place(middle - 92, 84, 198, 48);
        Balance = _balance.Add(new Counter(Art.Icons.PowerDie, canBuy: false)).Label;
        Balance.Size = 28;
        _disconnectedText = node.Child("Offline").Place(middle - 104, 84, 208, 48);
        _disconnectedText.Panel(Plates.Pill);
        _disconnectedText.Child("Text").Fill(18, 0, 18, 3).Term(Captions.Table.Offline, MatchPlates.AbsentText);
        _disconnectedText.Active = false;

        _timerObject = node.Child("Clock").Place(middle - 62, 138, 124, 62);
        _timerObject.Panel(MatchPlates.Clock);
        _timer = _timerObject.Child("Seconds").Fill(0, 0, 0, 3).Label("", MatchPlates.ClockText, Fit.None);
        _timerObject.Active = false;

        _activeFrame.Alpha = _activeGradient.Alpha = 0;
        _framePulse = new Timeline()
            .Then(_activeFrame.FadeTo(1, ActiveFrameFadeDuration).FromLater(FadedActiveFrameAlpha))
            .Then(_activeFrame.FadeTo(FadedActiveFrameAlpha, ActiveFrameFadeDuration))
            .On(node).Loop(Tween.Endless).Keep().Paused();
        _gradientFade = _activeGradient.FadeTo(1, ActiveGradientFadeDuration).FromLater(0).Keep().Paused();
        _avatarsRect.Scale = new Vector2(_scaleInactiveSettings.ValueTo);
    }

    public Image Avatar => _avatar.Picture;
    public Label Username { get; }
    public Label Balance { get; }

    /// <summary>Hidden where nobody sits.</summary>
    public bool IsShown { set => _node.Active = value; }

    /// <summary>Where a turn has no limit, no clock is shown.</summary>
    public bool TimeExists
    {
        get;
        set
        {
            field = value;
            _timerObject.Active = _isActive && value;
        }
    } = true;

    /// <summary>It is this player's turn.</summary>
    public bool IsActive
    {
        set
        {
            _timerObject.Active = value && TimeExists;
            if (value == _isActive)
                return;
            if (value)
            {
                _gradientFade.Play();
                _activeFrame.Alpha = FadedActiveFrameAlpha;
                _framePulse.Restart();
            }
            else
            {
                _gradientFade.PlayBack();
                _framePulse.Pause();
                _activeFrame.Alpha = 0;
            }
            SetTransitionAnimation(value);
            _isActive = value;
        }
    }

    /// <summary>He isn't here now, and may come back.</summary>
    public bool IsDisconnected
    {
        set
        {
            _disconnectedIcon.Active = _disconnectedText.Active = value;
            _balance.Active = !value;
        }
    }

    /// <param name="frame">Null where no league gives one.</param>
    public void SetLeague(Sprite? frame) => _avatar.League = frame;

    /// <summary>Shown above 0 only.</summary>
    public void SetLeagueRank(int rank) => _avatar.RankNumber = rank;

    public void SetTimer(int seconds)
    {
        if (!TimeExists || !_timerObject.Active)
            return;
        _timer.Number("<mspace=31>{0:00}", seconds);
        _beat?.Stop();
        _timerObject.Scale = Vector2.One;
        if (seconds is > 0 and <= LastSeconds)
            _beat = _timerObject.ScaleTo(1, 0.35).From(new Vector2(1.18f)).Ease(Ease.OutCubic);
    }

    public void SetTransitionAnimation(bool isActive)
    {
        var settings = isActive ? _scaleActiveSettings : _scaleInactiveSettings;
        _transition?.Stop();
        _transition = new Timeline()
            .At(settings.Start, _avatarsRect.ScaleTo(settings.ValueTo, settings.Duration).FromLater(new Vector2(settings.ValueFrom)).Ease(settings.Curve))
            .On(_avatarsRect);
    }
}
