namespace Components.MessageBox;

public sealed class LoaderMessagePresenter(LoaderMessage model, LoaderMessageView view) : IInitialize
{
    public void Initialize() => model.Text.Subscribe(view.SetText);
}
