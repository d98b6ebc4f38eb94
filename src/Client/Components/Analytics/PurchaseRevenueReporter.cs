namespace Components.Analytics;

/// <summary>Reports what a purchase has brought in, in millionths of its currency.</summary>
public sealed class PurchaseRevenueReporter(IAnalyticsSink sink)
{
    private const float Micros = 1_000_000;

    /// <param name="currencyCode">As the store has it.</param>
    public void ReportRevenue(float price, string currencyCode) =>
        sink.Report(AnalyticsConsts.Revenue, new Dictionary<string, object?> { [AnalyticsConsts.Price] = (long)(price * Micros), [AnalyticsConsts.Currency] = currencyCode });
}
