using GameLogic;

namespace GameUI;

/// <summary>After a lost roll: what has happened, how long the player may think, and what he can do about it.</summary>
public sealed class DobrixStateInteractionButtonsView
{
    /// <summary>The player sees his dice, and the word falls when the sound does.</summary>
    private const double Look = 0.47;

    /// <summary>From then on he needs a moment to see that the roll is lost.</summary>
    private const double Surprise = Look + 0.4;

    private const float DieSize = 92;

    /// <summary>Where the consent stands: below the other button, or alone.</summary>
    private const float Below = -306;
    private const float Alone = -190;

    private static readonly AnimationSettings _appearSettings = new(0, 0.2f, Ease.OutQuad);
    private static readonly AnimationSettings _timeoutSettings = new(0, 9, Ease.Linear);

    private readonly Group _canvasGroup;
    private readonly Node _title;
    private readonly PushButton _undobrixButton;
    private readonly PushButton _endRoundButton;
    private readonly Node _timeout;
    private readonly Node _timeoutLineRect;
    private readonly Image[] _dice;
    private readonly Label _penalty;
    private bool _isTimed;
    private bool _canSave;
    private readonly float _maxDeltaX;

    /// <param name="node">The lower part of the table, 996 x 868.</param>
    public DobrixStateInteractionButtonsView(Node node)
    {
        _canvasGroup = node.Add<Group>();
        node.Panel(TablePlates.LostRoll);
        node.Hit = true;

        _title = node.Child("Title").Centre(860, 220, 0, 300);
        _title.Angle = 5;
        _title.Add(new Label { Style = Letters.Floating.Sized(172), Gradient = new Gradient(Ramp.Coral.Edge, Ramp.Coral.Bottom), UpperCase = true }).Term(Captions.Table.DobrixTitle);
        // The fatal throw lies below.
        var dice = node.Child("Dice").Centre(880, DieSize, 0, 152);
        dice.Add(new Line { Gap = 10, Align = Align.Middle });
        _dice = [.. Enumerable.Range(0, ThrowArea.MostDice).Select(i => dice.Child($"Die{i}").Centre(DieSize, DieSize).Picture((Sprite?)null))];
        node.Child("Text").Centre(880, 56, 0, 70).Term(Captions.Table.DobrixText, Letters.BodyOnDark.Sized(40));
        _penalty = node.Child("Penalty").Centre(880, 50, 0, 18).Label("", Letters.BodyOnDark.Sized(36).In(Ink.LostOnDark));

        _timeout = node.Child("Time").Centre(680, 36, 0, -36);
        _timeout.Panel(Plates.BarTrack);
        _timeoutLineRect = _timeout.Child("Left");
        _timeoutLineRect.Anchors = new Anchors(0, 0, 0, 1);
        _timeoutLineRect.Pivot = new Vector2(0, 0.5f);
        _timeoutLineRect.Anchored = new Vector2(5, 0);
        _maxDeltaX = 670;
        _timeoutLineRect.SizeDelta = new Vector2(_maxDeltaX, -10);
        _timeoutLineRect.Panel(Plates.BarFiller(Ramp.Coral));

        _undobrixButton = node.Child("SaveRoll").Centre(816, 144, 0, -146).PushButton(Ramp.Purple, Captions.Table.SaveRoll, 60).With(Art.Table.SaveRoll);
        _undobrixButton.Button.Shortcut = Key.S;
        _undobrixButton.Face.Child("Price").Fasten(Anchors.BottomRight, -92, 16, 126, 52).PowerDicePrice();
        _endRoundButton = node.Child("AcceptLoss").Centre(576, 108, 0, Below).PushButton(Ramp.Orange, Captions.Table.AcceptLoss, 44).Sounding(Sounds.ButtonPlasticClick);
        _endRoundButton.Button.Shortcut = Key.A;
    }

    public Observable<Unit> OnUnDobrixClick => _undobrixButton.Clicks;
    public Observable<Unit> OnEndRoundClick => _endRoundButton.Clicks;

    /// <summary>Accepts the loss.</summary>
    public Node EndRoundButton => _endRoundButton.Node;

    public PowerDiceButtonState UnDobrixInteractive
    {
        set
        {
            _canSave = value == PowerDiceButtonState.Interactive;
            _undobrixButton.Node.Active = _canSave;
            // Alone, it stands where both would.
            _endRoundButton.Node.Anchored = new Vector2(0, _canSave ? Below : Alone);
            ShowTime();
        }
    }

    /// <summary>The loss is accepted by itself after a while.</summary>
    public bool IsTimed
    {
        set
        {
            _isTimed = value;
            ShowTime();
        }
    }

    /// <param name="dice">The fatal throw.</param>
    /// <param name="penalty">Points that are lost beside those of the turn.</param>
    public void SetLoss(IReadOnlyList<Sprite> dice, int penalty)
    {
        foreach (var (i, die) in _dice.Index())
        {
            die.Node.Active = i < dice.Count;
            die.Sprite = dice.ElementAtOrDefault(i);
        }
        _penalty.Node.Active = penalty > 0;
        _penalty.Term(Captions.Table.DobrixPenalty, penalty);
    }

    public Tween GetShowButtons(bool show)
    {
        _canvasGroup.TakesInput = show;
        if (show)
        {
            Slam();
            Touchable(false);
            new Timeline().Call(Surprise, () => Touchable(true)).On(_canvasGroup.Node);
        }
        return _canvasGroup.FadeTo(show ? 1 : 0, _appearSettings.Duration).From(show ? 0 : _canvasGroup.Alpha).Delay(show ? Look : 0).Ease(_appearSettings.Curve);
    }

    public void SetShowButtons(bool show)
    {
        _canvasGroup.Alpha = show ? 1 : 0;
        _canvasGroup.TakesInput = show;
        Touchable(true);
    }

    /// <summary>Lets the bar run out: the time until the loss is accepted by itself.</summary>
    public Tween GetAnimateTimeout() => _timeoutLineRect
        .SizeTo(_timeoutLineRect.SizeDelta with { X = 0 }, _timeoutSettings.Duration)
        .From(_timeoutLineRect.SizeDelta with { X = _maxDeltaX })
        .Ease(_timeoutSettings.Curve);

    /// <summary>Without a choice there is nothing to hurry for.</summary>
    private void ShowTime() => _timeout.Active = _isTimed && _canSave;

    /// <summary>The buttons come where the dice lie: a click meant for a die costs no power die.</summary>
    private void Touchable(bool on) => _undobrixButton.Node.Hit = _endRoundButton.Node.Hit = on;

    /// <summary>The word falls on the table, which trembles.</summary>
    private void Slam() => new Timeline()
        .Wait(Look)
        .Then(_title.ScaleTo(1, 0.22).From(new Vector2(1.6f)).Ease(Ease.InCubic))
        .Then(_canvasGroup.Node.Shake(0.3, new Vector2(10, 0), swings: 6))
        .On(_title);
}
