namespace Components.SocialManagement;

/// <summary>The sheet in place of a service's own: whether the player signs in with a test account.</summary>
public sealed class SignInSheet(SceneTransitionController scenes) : QuestionSheet<AuthType>(scenes, SceneNames.SignInSheet);
