namespace Components.TutorialSuggestion;

public sealed class TutorialSuggestionPresenter(TutorialSuggestionView view, Signals signalBus) : IInitialize
{
    private readonly SkipSignal _skip = new();
    private readonly StartTutorialSignal _startTutorial = new();

    public void Initialize()
    {
        view.SkipButton.Clicked += () => signalBus.Fire(_skip);
        view.StartButton.Clicked += () => signalBus.Fire(_startTutorial);
    }
}

/// <summary>The player goes without the lesson.</summary>
public sealed class SkipSignal;
