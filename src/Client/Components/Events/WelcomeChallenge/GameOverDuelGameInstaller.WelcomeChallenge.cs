using Components.Events.WelcomeChallenge;

namespace Components.GameOver;

public sealed partial class GameOverDuelGameInstaller
{
    partial void InstallWelcomeChallenge(Bindings bind) => bind.Single<ITryShowWidgetCommand, TryShowWelcomeChallengeWidgetCommand>();
}
