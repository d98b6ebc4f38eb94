/*
 * Passes a script step's Help to the live value in TutorialModel, to which TutorialPresenter
 * subscribes; the states themselves touch no view. The last state also plays the winning sound and
 * completes the tutorial on a tap.
 */
namespace Game.Tutorial;

/// <summary>Shows one help, or none.</summary>
public class TutorialHelpState(TutorialModel model, Help help) : BaseState
{
    public override void Activate() => model.Help.Value = help;
}

/// <summary>The last word: a click leads home.</summary>
public sealed class TutorialLastHelpState(TutorialModel model, ISoundPlayer sounds, CompleteTutorialCommand complete, Help help) : TutorialHelpState(model, help)
{
    public override void Activate()
    {
        base.Activate();
        sounds.Play(Sounds.Win);
    }

    public override void ProcessAction(IAction action)
    {
        if (action is HelpMessageTapAction)
            complete.Run();
    }
}
