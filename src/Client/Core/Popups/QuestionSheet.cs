namespace Core;

/// <summary>A sheet that asks the player for a yes or no, for whoever waits for it. Its installer says <see cref="QuestionSheetBinding.Question"/>.</summary>
public abstract class QuestionSheet<TSubject>(SceneTransitionController scenes, string scene)
{
    private readonly ScopedCompletionSource<bool> _answer = new();

    /// <summary>What it asks about.</summary>
    public TSubject? Subject { get; private set; }

    public async Task<bool> Ask(TSubject subject)
    {
        Subject = subject;
        _answer.Initialize();
        scenes.LoadAndActivate(scene);
        try
        {
            return await _answer.Task;
        }
        finally
        {
            scenes.Deactivate(scene, false);
        }
    }

    /// <returns>False when nobody waits for it.</returns>
    public bool Answer(bool yes) => _answer.TrySetResult(yes);
}

public static class QuestionSheetBinding
{
    /// <summary>The back key means no, and so does whatever else takes the sheet from the screen: whoever waits must hear.</summary>
    public static void Question<TSheet, TSubject>(this Bindings bind) where TSheet : QuestionSheet<TSubject>
    {
        bind.On<DeactivateSceneSignal>().Here().Calls<TSheet>((sheet, _) => sheet.Answer(false));
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<TSheet>((sheet, press) => press.DidHandle = sheet.Answer(false));
    }
}
