namespace Components.Lobby;

/// <summary>Other screens change the background by these signals only.</summary>
public sealed class LobbyBackgroundInstaller(BackgroundView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.On<ChangeLobbyBackgroundSignal>().Calls<BackgroundView>((background, signal) => background.TweenGrayscale(signal.IsGrayscale));
        bind.On<ChangeLobbyBlurSignal>().Calls<BackgroundView>((background, signal) => background.BlurActive(signal.IsBlur));
        bind.On<SetActiveLobbyAnimationSignal>().Calls<BackgroundView>((background, signal) => background.AnimationActive(signal.IsActive));
    }
}
