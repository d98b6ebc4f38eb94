using GameUI;

namespace Game.Tutorial;

/// <summary>Shows each help where it belongs, and hears the click for which it waits.</summary>
public sealed class TutorialPresenter(
    TutorialModel model, TutorialMessageView message, TutorialElementsView elements, GameEventsReactionsView reactions, Signals signalBus) : IInitialize
{
    private readonly HelpMessageTapAction _tap = new();

    public void Initialize()
    {
        model.Help.Subscribe(Show);
        message.TapButton.Clicked += () => signalBus.Fire(_tap);
    }

    private void Show(Help help)
    {
        // Nobody cheers in the dark.
        if (help.WaitsForTap)
            reactions.ResetSkeletonAnimations();
        elements.SetFrames(help.Framed);
        elements.SetHand(help.Hand);
        message.Show(help, elements.Framed(help.Framed));
    }
}
