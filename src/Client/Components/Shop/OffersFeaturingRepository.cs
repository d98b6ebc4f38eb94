namespace Components.Shop;

/// <summary>Which offer is shown in the lobby by itself, and when: each in its turn, with some hours between them.</summary>
public sealed class OffersFeaturingRepository(Prefs prefs, TimeProvider time)
{
    private static readonly TimeSpan _offerCooldown = TimeSpan.FromHours(3);

    private readonly StoredList<OffersFeaturing> _offers = new(prefs, PersistentStorageKeys.OffersFeaturing);
    private IReadOnlyDictionary<string, int> _mostPerDay = new Dictionary<string, int>();

    /// <summary>Unknown until the shop has told what there is.</summary>
    private DateTime _due = DateTime.MaxValue;

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    /// <summary>Those of the last time that are still there keep their turn.</summary>
    /// <param name="mostPerDay">How often each may be shown in a day.</param>
    public void RefreshOffers(IReadOnlyDictionary<string, int> mostPerDay)
    {
        _mostPerDay = mostPerDay;
        Replace(mostPerDay.Keys.Select(address => _offers.Items.FirstOrDefault(offer => offer.OfferAddress == address) ?? new OffersFeaturing(address, default)));
    }

    public bool ShouldShowAnOffer() => Now > _due;

    /// <summary>The one whose turn it is. There must be one.</summary>
    public string GetCurrentOfferForFeaturing() => _offers.Items.Where(IsFree).MinBy(offer => offer.LastShownUtc)!.OfferAddress;

    public void MarkAsShown(string offerAddress) => Change(offerAddress, offer => Counted(offer) with { LastShownUtc = Now });

    /// <summary>Something else has shown itself that says the same. It keeps no other offer waiting.</summary>
    public void CountFor(string offerAddress) => Change(offerAddress, Counted);

    private OffersFeaturing Counted(OffersFeaturing offer) => offer with { Day = Now.Date, TimesThatDay = TimesToday(offer) + 1 };

    private int TimesToday(OffersFeaturing offer) => offer.Day == Now.Date ? offer.TimesThatDay : 0;

    private bool IsFree(OffersFeaturing offer) => TimesToday(offer) < _mostPerDay.GetValueOrDefault(offer.OfferAddress, int.MaxValue);

    private void Change(string offerAddress, Func<OffersFeaturing, OffersFeaturing> change) =>
        Replace(_offers.Items.Select(offer => offer.OfferAddress == offerAddress ? change(offer) : offer));

    private void Replace(IEnumerable<OffersFeaturing> offers)
    {
        _offers.Replace(offers);
        _due = _offers.Items.Count == 0 ? DateTime.MaxValue : _offers.Items.Max(offer => offer.LastShownUtc) + _offerCooldown;
        if (!_offers.Items.Any(IsFree) && Now.Date.AddDays(1) is var tomorrow && tomorrow > _due)
            _due = tomorrow;
    }

    public sealed record OffersFeaturing(string OfferAddress, DateTime LastShownUtc, DateTime Day = default, int TimesThatDay = 0);
}
