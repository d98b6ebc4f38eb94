namespace Components.AdsManagement;

public sealed class AdsManagementInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<AdvertSheet>();
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<AdvertSheet>((sheet, press) => sheet.PressBack(press));
        bind.Single<TestAdvertService>().AsAll();
        bind.Single<MediationInterstitialAdapter>().AsInterfaces();
        bind.Single<MediationRewardedAdapter>().AsInterfaces();
        bind.Single<InterstitialManager>();
        bind.Single<RewardedAdManager>();

        bind.Single<LoadInterstitialCommand>();
        bind.Single<ShowInterstitialCommand>();
        bind.Single<ShowRewardedAdAsyncCommand>();

        bind.Signal<InterstitialResultSignal>().Quiet();
        bind.Signal<RewardedAdSkippedSignal>().Quiet();
        bind.Signal<RewardedAdFailedSignal>().Quiet();
        bind.Signal<ShowRewardedAdSignal>().Calls<RewardedAdManager>((ads, signal) => ads.Show(signal.adPlacementCode));
        bind.Single<AdsCallbackListener>().AsInterfaces();
    }
}
