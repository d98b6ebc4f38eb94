namespace Components.Analytics;

public sealed class AnalyticsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<AnalyticsLog>().AsInterfaces();
        bind.Single<IAnalyticEvents, AnalyticEvents>();
        bind.Single<PurchaseRevenueReporter>();
        bind.Single<ScreenReporter>().AsInterfaces();
    }
}
