namespace Core.Sequences;

/// <summary>Lets every scene reach the sequences of others; see <see cref="ContainerExtensions"/>.</summary>
public sealed class SharedSequencesInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.RegisterResourceLocator<ILeaveGamePopupSequence>();
        bind.RegisterResourceLocator<IRankingPopupSequence>();
        bind.RegisterResourceLocator<IAddFriendPopupSequence>();
        bind.RegisterResourceLocator<IRedesignPopupSequence>();
        bind.RegisterResourceLocator<IEventHubSequence>();
        bind.RegisterResourceLocator<IEventElevatorRewardsSequenceChain>();
        bind.RegisterResourceLocator<IEventElevatorInfoSequence>();
        bind.RegisterResourceLocator<IEventElevatorPurchaseSequenceChain>();
        bind.RegisterResourceLocator<IEventPiggyBankInfoSequence>();
        bind.RegisterResourceLocator<IEventPiggyBankSequenceChain>();
        bind.RegisterResourceLocator<IEventProgressRewardsSequenceChain>();
        bind.RegisterResourceLocator<IEventHorseRaceHowItWorksSequence>();
        bind.RegisterResourceLocator<IEventHorseRaceSequence>();
        bind.RegisterResourceLocator<IEventCombomaniaInfoSequence>();
        bind.RegisterResourceLocator<IEventCombomaniaMainSequence>();
        bind.RegisterResourceLocator<IEventEndlessRewardsMainSequence>();
        bind.RegisterResourceLocator<IWelcomeChallengeSequence>();
        bind.RegisterResourceLocator<IVipWindowSequenceCommand>();
        bind.RegisterResourceLocator<IVipInfoSequenceCommand>();
        bind.RegisterResourceLocator<ITutorialsSystemSequenceChain>();
        bind.RegisterResourceLocator<ITutorialDisableSceneCommand>();
    }
}
