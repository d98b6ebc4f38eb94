namespace Core;

/// <summary>Values that several scenes share.</summary>
public sealed class CommonSettings : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(ClientApp.Options);
        bind.Instance(new PopupAnimator.Settings(
            DefaultPosition: new Vector2(0, -View.PageHeight),
            ShowPosition: Vector2.Zero,
            ShowAnimationDuration: 0.25f));
    }
}
