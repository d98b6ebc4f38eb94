/*
 * Lays two buttons over each other in one node, the player's bank button and the opponent's
 * waiting button, and shows the one that fits the CollectButtonState. Setting CollectInteractive
 * leads to TransitToState, which applies a first state directly through ApplyAtOnce and plays a
 * timeline from GetNewButtonSequence for every later change. The timelines fade the two groups and
 * scale the node they share. ResetButtonState forgets the state, so that the next one counts as
 * the first again.
 */
using GameLogic;

namespace GameUI;

/// <summary>The bank button, and what stands in its place while the opponent plays.</summary>
public sealed class CollectButtonView
{
    /// <summary>
    /// Alpha of the bank button while it is the player's turn but nothing can be banked.
    /// </summary>
    private const float Pale = 0.5f;

    private static readonly AnimationSettingsWithValueFromTo<float> _buttonScalePlayerTurnStartTransit = new(0, 0.25f, 0.8f, 1, Ease.OutBack);
    /// <summary>
    /// The curve runs back to 0, so this is a pulse: the scale reaches 1.08 at 45 percent of 0.3
    /// seconds, after 0.135, and is 1 again at the end.
    /// </summary>
    private static readonly AnimationSettingsWithValueFromTo<float> _buttonScalePlayerCanFinishTransit = new(0, 0.3f, 1, 1.08f, new Curve((0, 0), (0.45f, 1), (1, 0)));
    /// <summary>
    /// Ends at 0.94, so the node stays slightly smaller while the opponent plays.
    /// </summary>
    private static readonly AnimationSettingsWithValueFromTo<float> _buttonScaleOpponentTurnStartTransit = new(0, 0.2f, 1, 0.94f, Ease.OutCubic);
    private static readonly AnimationSettings _buttonAlphaTransit = new(0, 0.2f, Ease.OutQuad);

    private readonly Group _collectButtonCanvas;
    private readonly Group _opponentsTurnButtonCanvas;
    private readonly Node _buttonRect;
    /// <summary>
    /// Null until the first state is set, and again after ResetButtonState.
    /// </summary>
    private CollectButtonState? _currentState;
    private Timeline? _currentSequence;

    public CollectButtonView(Node node)
    {
        _buttonRect = node;
        var bank = node.Child("Bank").Fill();
        _collectButtonCanvas = bank.Add<Group>();
        CollectButton = bank.PushButton(Ramp.Green, Captions.Table.Bank, 66);
        CollectButton.Button.Shortcut = Key.B;
        CollectButton.Label.UpperCase = true;
        CollectButtonEffect = CollectButton.AddShine();
        Gain = Badge.On(bank, Ramp.Green, 58);
        Gain.Node.Anchored = new Vector2(-74, -4);

        var wait = node.Child("OpponentsTurn").Fill();
        _opponentsTurnButtonCanvas = wait.Add<Group>();
        OpponentName = wait.PushButton(Ramp.Dark, "", 42).With(Art.Table.Hourglass).Label;
    }

    public Node Node => _buttonRect;
    public PushButton CollectButton { get; }
    public Shine CollectButtonEffect { get; }
    public Label OpponentName { get; }

    /// <summary>What banking would bring now.</summary>
    public Badge Gain { get; }

    public bool IsShining
    {
        set
        {
            if (value)
                CollectButtonEffect.Play(restart: false);
            else
                CollectButtonEffect.Stop();
        }
    }

    public CollectButtonState CollectInteractive { set => TransitToState(value); }

    /// <summary>The first state is there at once; every other one comes by a movement.</summary>
    public void TransitToState(CollectButtonState newState)
    {
        // A repeated state falls through both branches and leaves a running movement alone.
        if (_currentState is not { } from)
        {
            ApplyAtOnce(newState);
        }
        else if (from != newState)
        {
            // Old and new timelines move the same scale and alphas, so the old one must stop
            // first.
            _currentSequence?.Stop();
            _currentSequence = GetNewButtonSequence(from, newState, instant: false);
        }
        _currentState = newState;
    }

    /// <param name="instant">Shows the end at once.</param>
    public Timeline GetNewButtonSequence(CollectButtonState from, CollectButtonState to, bool instant)
    {
        var sequence = new Timeline();
        sequence.On(_buttonRect);
        // This case comes first because it covers both states of the player's turn: from the
        // opponent straight to CollectInteractable, the button grows from 0.8 to 1 and gets no
        // pulse.
        if (from == CollectButtonState.TurnOfOpponent)
        {
            Scale(sequence, _buttonScalePlayerTurnStartTransit);
            sequence.At(0, Fade(_collectButtonCanvas, to == CollectButtonState.CollectInteractable ? 1 : Pale));
            sequence.At(_buttonAlphaTransit.Start, Fade(_opponentsTurnButtonCanvas, 0));
        }
        else if (to == CollectButtonState.TurnOfOpponent)
        {
            Scale(sequence, _buttonScaleOpponentTurnStartTransit);
            sequence.At(_buttonAlphaTransit.Start, Fade(_collectButtonCanvas, 0));
            sequence.At(_buttonAlphaTransit.Start, Fade(_opponentsTurnButtonCanvas, 1).FromLater(0));
        }
        else if (to == CollectButtonState.CollectInteractable)
        {
            sequence.At(_buttonAlphaTransit.Start, Fade(_collectButtonCanvas, 1).FromLater(Pale));
            Scale(sequence, _buttonScalePlayerCanFinishTransit);
        }
        else
        {
            // What remains is the player's turn going from bankable to not: the button only pales
            // from 1 to 0.5, and its scale is left as it is.
            sequence.At(_buttonAlphaTransit.Start, Fade(_collectButtonCanvas, Pale).FromLater(1));
        }
        // Stopping at the end puts the final values in place without playing the movement.
        if (instant)
            sequence.Stop(StopAt.End);
        return sequence;
    }

    /// <summary>The next state is there at once again.</summary>
    public void ResetButtonState() => _currentState = null;

    private void ApplyAtOnce(CollectButtonState state)
    {
        _currentSequence?.Stop();
        var isOpponent = state == CollectButtonState.TurnOfOpponent;
        // Gives 1 when banking is possible, 0.5 when it is not, and 0 in the opponent's turn,
        // where the other group shows instead.
        _collectButtonCanvas.Alpha = state switch { CollectButtonState.CollectInteractable => 1, CollectButtonState.CollectInactive => Pale, _ => 0 };
        // Input is set for both groups only in this method; the timelines change just alpha and
        // scale. The first state therefore settles which button takes clicks until
        // ResetButtonState is called and another state follows.
        _collectButtonCanvas.TakesInput = state == CollectButtonState.CollectInteractable;
        _opponentsTurnButtonCanvas.Alpha = isOpponent ? 1 : 0;
        _opponentsTurnButtonCanvas.TakesInput = isOpponent;
    }

    private void Scale(Timeline sequence, AnimationSettingsWithValueFromTo<float> settings) => sequence.At(settings.Start,
        _buttonRect.ScaleTo(settings.ValueTo, settings.Duration).FromLater(new Vector2(settings.ValueFrom)).Ease(settings.Curve));

    /// <summary>
    /// Applies the shared duration of 0.2 and its curve, but not the start, which each caller gives
    /// when it places the fade in its timeline.
    /// </summary>
    private static ValueTween<float> Fade(Group group, float alpha)
    {
        var fade = group.FadeTo(alpha, _buttonAlphaTransit.Duration);
        fade.Ease(_buttonAlphaTransit.Curve);
        return fade;
    }
}
