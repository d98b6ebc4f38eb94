namespace Components.MessageBox;

public sealed class LoaderMessageView(Label message, LoaderAnimator loaderAnimator)
{
    public void Show() => loaderAnimator.StartAnimation();
    public void Hide() => loaderAnimator.StopAnimation();
    public void SetText(string text) => message.Text = text;
}
