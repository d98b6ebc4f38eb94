namespace Components.Lobby;

/// <summary>Takes over the language in use.</summary>
public sealed class SetupLanguageCommand(LanguageSetter setter, LanguagesModel languages) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        languages.SelectedLanguage.Value = languages.CurrentLanguage.Value = LanguageSetter.GetLanguage(setter.GetCurrentUserLanguage());
        return ExecutionResult.Success;
    }
}
