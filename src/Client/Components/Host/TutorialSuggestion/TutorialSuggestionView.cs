namespace Components.TutorialSuggestion;

public sealed class TutorialSuggestionView
{
    /// <summary>How far beside his place the host waits.</summary>
    private const float Away = 1100;

    public required Node Mascot { private get; init; }
    public required Puppet Figure { private get; init; }
    public required Node Message { private get; init; }

    /// <summary>Holds both buttons.</summary>
    public required Group ButtonCanvasGroups { private get; init; }
    public required PushButton StartButton { get; init; }
    public required PushButton SkipButton { get; init; }

    /// <summary>He comes, he speaks, and then there is something to answer.</summary>
    public void Animate()
    {
        var place = Mascot.Anchored with { X = 0 };
        Mascot.Anchored = place with { X = -Away };
        Message.Scale = Vector2.Zero;
        ButtonCanvasGroups.SetAlphaAndRaycast(0);
        Figure.Play(Figures.Mascot.Wave, ended: () => Figure.Play(Figures.Mascot.Idle, loop: true));
        new Timeline()
            .Then(Mascot.MoveTo(place, 0.5))
            .Then(Message.ScaleTo(1, 0.3))
            .Then(Tweening.Of(Mascot, () => ButtonCanvasGroups.Alpha, ButtonCanvasGroups.SetAlphaAndRaycast, 1, 0.3))
            .On(Mascot);
    }
}
