using Components.LoginScreen;

namespace Components.Lobby;

/// <summary>Marks a language; nothing changes yet.</summary>
public sealed class SelectLanguageCommand(LanguagesModel languages) : RunnableCommand<Language>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(Language language)
    {
        if (languages.SelectedLanguage.Value == language)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        languages.SelectedLanguage.Value = language;
        return ExecutionResult.Success;
    }
}

/// <summary>Lets the game speak the marked language, if it doesn't already.</summary>
public sealed class SetLanguageCommand(LanguagesModel languages, LanguageSetter setter) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (languages.SelectedLanguage.Value == languages.CurrentLanguage.Value)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        setter.SetLanguageString(languages.SelectedLanguage.Value);
        languages.CurrentLanguage.Value = languages.SelectedLanguage.Value;
        return ExecutionResult.Success;
    }
}

/// <summary>Closes the list. A mark that wasn't confirmed is forgotten.</summary>
public sealed class CloseLanguagePopupCommand(SceneTransitionController scenes, LanguagesModel languages, string sceneName) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Popup_Languages;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(sceneName, false);
        languages.SelectedLanguage.Value = languages.CurrentLanguage.Value;
        return ExecutionResult.Success;
    }
}

/// <summary>With another language everything begins again at the login screen; with the same one the list just closes.</summary>
public sealed class CheckLanguageHandler(CloseLanguagePopupCommand close, MoveToLoginScreenAfterLanguageSetCommand move) : CommandRunningHandler(close, move);

public sealed class ConfirmAndSetNewLanguageChain(SetLanguageCommand set, CheckLanguageHandler check) : CommandChain(set, check);
