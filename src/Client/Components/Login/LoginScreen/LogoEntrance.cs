namespace Components.LoginScreen;

/// <summary>When the game starts, its name comes first, and then the host with his sheet.</summary>
public sealed class LogoEntrance(LogoView view) : Component
{
    private const double NameAlone = 0.25;

    protected override void Start()
    {
        view.HideAll();
        view.ShowLogo();
        GameLoop.Current.Clock.After(NameAlone, view.ShowBottomPanel);
    }
}
