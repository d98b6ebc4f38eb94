using Components.Events.WelcomeChallenge;
using Components.Tutorials;
using Components.TutorialSuggestion;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallTutorials(Bindings bind)
    {
        bind.Install<TutorialCompletionInstaller>();
        bind.Install<TutorialsSharedInstaller>();
        bind.Install<WelcomeChallengeCommonInstaller>();
    }
}
