namespace Components.RedesignPopup;

public sealed record RedesignPopupView(PushButton CloseButton);

public sealed class RedesignPopupInstaller(RedesignPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<RedesignPresenter>().AsInterfaces();
        bind.Popup<IRedesignPopupSequence, RedesignPopupSequence, RedesignActionSource, RedesignActionSource.Action>(closed: RedesignActionSource.Action.Exit);
    }
}
