namespace Components.MessageBox;

public sealed class MessageBoxInstaller(LoaderMessageView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.On<SceneActivatedSignal>().Here().Calls<LoaderMessageView>((box, _) => box.Show());
        bind.On<DeactivateSceneSignal>().Here().Calls<LoaderMessageView>((box, _) => box.Hide());
        // Unless somebody says something else, the next wait is for the connection.
        bind.On<SceneDeactivatedSignal>().Here().Calls<LoaderMessage>((message, _) => message.Text.Value = ScriptLocalization.reconnecting);
        bind.Single<LoaderMessage>();
        bind.On<SetTextForMessageBoxSignal>().Calls<LoaderMessage>((message, signal) => message.Text.Value = signal.Text);
        bind.Single<LoaderMessagePresenter>().AsInterfaces();
    }
}
