namespace Core;

/// <summary>
/// A quick fade. Only a scene that is wholly there can be pressed; one that comes over others keeps presses from them at
/// once. It puts its contents in order when it has reported that it is shown; nobody sees it before. A screen stays in sight
/// until the next one comes, see <see cref="LastSight"/>.
/// </summary>
public sealed class FadeOutActivity(Group canvasGroup, params Canvas[] activityTargets) : SceneActivity
{
    private const float FadeIn = 0.05f;
    private const float FadeOut = 0.15f;
    private const double IntoSight = 0.22;
    private const float Rise = 40;
    private const double LongestWait = 0.5;

    private Tween? _sight;
    private LastSight? _last;
    private int _turn;

    /// <summary>Seconds during which nothing is seen of it yet. What is over by then was never worth a word.</summary>
    public double Patience { get; init; }

    /// <summary>Whether its contents are in order. It isn't seen before, unless that takes too long.</summary>
    public Func<bool> IsReady { get; init; } = () => true;

    /// <summary>Others are parts of a screen, or lie above one that is there when they go.</summary>
    private bool IsScreen => activityTargets is [{ Layer: Layers.Screens }, ..];

    private bool LiesAbove => activityTargets is [{ Layer: >= Layers.Popups }, ..];

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        _turn++;
        // Lobby and tables ask for the bars each time they come: what is there already stays as it is.
        var isThere = canvasGroup.Alpha == 1;
        if (!value || !isThere || immediately)
            _sight?.Stop();
        if (value)
            SwitchCanvases(true);
        var alpha = value ? 1f : 0f;
        if (immediately)
        {
            Come(null);
            canvasGroup.SetAlphaAndRaycast(alpha);
            SwitchCanvases(value);
            ReportAtOnce(onComplete);
            return;
        }
        if (value && !isThere)
            Come(0);
        else if (!value && isThere)
            _last = new LastSight(canvasGroup, activityTargets, waits: IsScreen);
        // What is about to go can't be pressed any more, even in this very frame.
        canvasGroup.TakesInput = false;
        if (value && LiesAbove)
        {
            SetAlpha(canvasGroup.Alpha);
            canvasGroup.Interactable = false;
        }
        Animate(Tweening.Of(Node, () => canvasGroup.Alpha, SetAlpha, alpha, value ? FadeIn : FadeOut).Ease(Ease.Linear).Ended(() =>
        {
            canvasGroup.Interactable = true;
            if (!value)
                Leave();
            else if (!isThere)
                ComeIntoSight().Detach();
            SwitchCanvases(value);
            onComplete?.Invoke();
        }));

        void SetAlpha(float now)
        {
            canvasGroup.SetAlphaAndRaycast(now);
            canvasGroup.TakesInput |= value && LiesAbove;
        }
    }

    private async Task ComeIntoSight()
    {
        var turn = _turn;
        if (!IsReady())
            await GameLoop.Current.Clock.Comes(IsReady, within: LongestWait, Life);
        await BeReady(activityTargets);
        // Meanwhile it may have been hidden, and shown again.
        if (_turn != turn)
            return;
        // What may never be seen takes nobody's place.
        if (Patience == 0)
            LastSight.End();
        _sight = Tweening.Of(Node, () => canvasGroup.Sight ?? 1, sight => Come(sight), 1, IntoSight).Delay(Patience > 0 ? Patience : LastSight.MakesRoom).Ease(Ease.OutCubic).Ended(() => Come(null));
    }

    private void Leave()
    {
        _last?.Leave();
        _last = null;
    }

    private void Come(float? sight)
    {
        canvasGroup.Sight = sight;
        foreach (var canvas in activityTargets)
            canvas.Rise = (1 - (sight ?? 1)) * Rise;
    }

    private void SwitchCanvases(bool shown)
    {
        foreach (var canvas in activityTargets)
            canvas.Shown = shown;
    }
}
