namespace Components.TutorialSuggestion;

/// <summary>What of the first lesson is needed everywhere: its beginning, and the news of its end.</summary>
public sealed class TutorialCompletionInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.New<StartTutorialCommand>();
        bind.On<StartTutorialSignal>().Runs<StartTutorialCommand>();
        bind.Hears<RequestTutorialCompletionRewardCommand>();
        bind.Single<MarkCompletionRequestSentCommand>();
        bind.Single<OnNetworkOpCustomCommandRunner<MarkCompletionRequestSentCommand>>().AsInterfaces().With(NetworkCodes.Master.TutorialCompletion);
    }
}
