namespace Components.Tutorials;

/// <summary>The tutorial that runs, and how far it is.</summary>
public sealed class TutorialsModel
{
    public TutorialConfiguration? CurrentTutorial { get; set; }
    public int StageIndex { get; set; }
    public TutorialStage? CurrentStage => CurrentTutorial?.Stages.ElementAtOrDefault(StageIndex);
    public bool Complete => StageIndex == CurrentTutorial?.Stages.Count;
}

/// <summary>What all scenes know of the tutorials.</summary>
public sealed class SharedTutorialModel(Prefs prefs)
{
    /// <summary>The overlay still shows what the last tutorial has left there.</summary>
    public bool TutorialSceneActive { get; set; }

    /// <summary>Ends the one that runs; false when it can't be ended now. Null when none runs.</summary>
    public Func<bool>? Leave { get; set; }

    /// <summary>The player has sent the host away, who doesn't come back for the same thing.</summary>
    public void MarkLeft(string tutorialName)
    {
        prefs.Set(KeyOf(tutorialName), 1);
        prefs.Save();
    }

    /// <summary>The player knows already what the host has to tell.</summary>
    public void MarkAllLeft()
    {
        foreach (var tutorial in OverlayTutorials.All.Tutorials)
            prefs.Set(KeyOf(tutorial.TutorialName), 1);
        prefs.Save();
    }

    public bool WasLeft(string tutorialName) => prefs.Int(KeyOf(tutorialName)) == 1;

    private static string KeyOf(string tutorialName) => string.Format(PersistentStorageKeys.TutorialLeft, tutorialName);
}

/// <summary>The player has done what the step asked for.</summary>
public sealed class TutorialsActionSource : ScopedCompletionSource<TutorialsActionSource.Action>
{
    public readonly record struct Action;
}

public sealed class TutorialsPresenter(TutorialViewManager view, TutorialsActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(view.OnTutorialActionPressed.Subscribe(_ => Answer()));
        disposables.Add(view.OnTutorialObjectPressed.Subscribe(_ => Answer(view.OnInteractionClick)));
    }

    private void Answer(Action? press = null)
    {
        if (!view.HurryUp())
            return;
        view.Pointer.PauseExecution();
        view.Arrow.ResetArrow();
        press?.Invoke();
        actions.TrySetResult(default);
    }
}
