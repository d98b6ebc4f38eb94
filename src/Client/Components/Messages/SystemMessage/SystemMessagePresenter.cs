namespace Components.SystemMessage;

public sealed class SystemMessagePresenter(
    SystemMessageModel model, SystemMessageView view, SystemMessageIcons icons, Signals signalBus) : IInitialize
{
    public void Initialize()
    {
        model.SystemMessageType.Subscribe(type => view.IconImage.Sprite = icons.GetIcon(type));
        model.IsIconActive.Subscribe(active => view.IconImage.Shown = active);
        model.TitleText.Subscribe(text => view.TitleText.Plain = text);
        model.IsGreenButtonActive.Subscribe(active => view.GreenButton.Node.Active = active);
        model.GreenButtonText.Subscribe(text => view.GreenButton.Label.Plain = text);
        // With two answers it is a question, which has to be read; either may cost something.
        model.IsOrangeButtonActive.Subscribe(active => view.OrangeButton.Node.Active = view.GreenButton.Button.IsCostly = active);
        model.OrangeButtonText.Subscribe(text => view.OrangeButton.Label.Plain = text);
        model.MessageText.Subscribe(text => view.MessageText.Plain = text);
        model.RewardType.Subscribe(view.SetReward);
        model.RewardValue.Subscribe(value => view.RewardText.Number(value));
        model.IsBackButtonActive.Subscribe(active => view.BackButton.Node.Active = active);

        view.BackButton.Clicked += () => signalBus.Fire(new PressBackButtonSignal(model.SystemMessageType.Value, model.BackButtonCallback));
        view.GreenButton.Clicked += () => signalBus.Fire(new PressGreenButtonSignal(model.SystemMessageType.Value, model.GreenButtonCallback));
        view.OrangeButton.Clicked += () => signalBus.Fire(new PressOrangeButtonSignal(model.SystemMessageType.Value, model.OrangeButtonCallback));
    }
}
