namespace Components.Common;

/// <summary>The result screen has shown the players and has room for what events have to say.</summary>
public sealed class ShowWidgetsSignal;

/// <summary>What an event shows on the result screen: it slides in and then plays its own part.</summary>
public abstract class AbstractWidgetView : Component
{
    private CancellationTokenSource? _internalSource;

    /// <summary>Where it stands when it is hidden, and how it goes there.</summary>
    public required AnimationSettingsWithValue<Vector2> InitialPositionAnimation { get; init; }
    public required AnimationSettingsWithValue<Vector2> FinalPositionAnimation { get; init; }

    /// <summary>Ends quietly, also when it is cancelled; then it stands in its place.</summary>
    public Task Show(CancellationToken token) => Run(FinalPositionAnimation, WidgetAnimation, token);

    public Task Hide(CancellationToken token) => Run(InitialPositionAnimation, _ => Task.CompletedTask, token);

    public virtual void ResetWidget()
    {
        _internalSource?.Cancel();
        Node.Anchored = InitialPositionAnimation.Value;
    }

    protected abstract Task WidgetAnimation(CancellationToken token);

    private async Task Run(AnimationSettingsWithValue<Vector2> slide, Func<CancellationToken, Task> then, CancellationToken token)
    {
        _internalSource?.Cancel();
        using var own = _internalSource = Token.Link(token, Life);
        try
        {
            await Node.MoveTo(slide.Value, slide.Duration).Ease(slide.Curve).Done(own.Token, StopAt.End);
            await then(own.Token);
        }
        catch (OperationCanceledException)
        {
            // Another movement, or the end of the screen.
        }
        catch (Exception error)
        {
            Debug.LogExceptionForReport(error);
        }
        finally
        {
            if (_internalSource == own)
                _internalSource = null;
        }
    }
}

/// <summary>The place on the result screen where one widget at a time can be.</summary>
public sealed class WidgetRoot : Component
{
    private AbstractWidgetView? _widgetViewInstance;

    /// <summary>A new widget, still inactive, in place of the one before.</summary>
    public T InstantiateWidgetAs<T>(Template<T> template) where T : AbstractWidgetView
    {
        DestroyCurrentWidget();
        var widget = template.Make(Node);
        widget.Node.Active = false;
        _widgetViewInstance = widget;
        return widget;
    }

    public void DestroyCurrentWidget()
    {
        _widgetViewInstance?.Node.Destroy();
        _widgetViewInstance = null;
    }
}
