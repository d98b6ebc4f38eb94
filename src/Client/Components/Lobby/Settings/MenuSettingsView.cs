using Components.SocialManagement;

namespace Components.Lobby;

/// <summary>The settings beside the lobby.</summary>
public sealed class MenuSettingsView
{
    public required PushButton BackButton { get; init; }
    public required SwitchComponent MusicSwitcher { get; init; }
    public required SwitchComponent SoundSwitcher { get; init; }
    public required PushButton LoginButton { get; init; }

    /// <summary>Tells a guest why to log in.</summary>
    public required Node LoginHint { get; init; }
    public required PushButton RulesButton { get; init; }
    public required PushButton LanguageButton { get; init; }
    public required MenuLanguageItemView LanguageButtonView { get; init; }
    public required PushButton TutorialButton { get; init; }
    public required PushButton TermsButton { get; init; }
    public required PushButton PolicyButton { get; init; }
    public required PushButton DeleteAccountButton { get; init; }
    public required Label VersionText { get; init; }
    public required Label PlayerIdText { get; init; }

    public bool BackButtonRaycastActive { set => BackButton.Node.Hit = value; }

    public void SetVersion(string version) => VersionText.Term(Captions.Settings.Version, version);
    public void SetPlayerIDText(int playerId) => PlayerIdText.Term(Captions.Settings.PlayerId, playerId);

    public void SetAccountState(AuthType account)
    {
        var isGuest = account == AuthType.Custom;
        LoginButton.Ramp = isGuest ? Ramp.Green : Ramp.Dark;
        LoginButton.Label.Term(isGuest ? Captions.Settings.LogIn : Captions.Settings.LogOut);
        LoginButton.Label.Size = isGuest ? 54 : 60;
        LoginHint.Active = isGuest;
        LoginButton.With(account.Service()?.Picture ?? Art.Lobby.Profile);
    }
}
