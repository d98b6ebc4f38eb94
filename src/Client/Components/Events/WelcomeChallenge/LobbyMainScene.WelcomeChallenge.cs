using Components.Events.WelcomeChallenge;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleWelcomeChallenge(Node place) => Settle(new WidgetWelcomeChallengeInstaller(place.Child("Sign").Fill().Add<LobbyWidgetWelcomeChallengeView>()));
}
