namespace Components.Shop;

/// <summary>Which offer is shown in the lobby by itself, and when: each in its turn, with some hours between them.</summary>
public sealed class OffersFeaturingRepository(Prefs prefs, TimeProvider time)
{
    private static readonly TimeSpan _offerCooldown = TimeSpan.FromHours(3);

    private readonly StoredList<OffersFeaturing> _offers = new(prefs, PersistentStorageKeys.OffersFeaturing);

    /// <summary>Unknown until the shop has told what there is.</summary>
    private DateTime _due = DateTime.MaxValue;

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    /// <summary>Those of the last time that are still there keep their turn.</summary>
    public void RefreshOffers(IReadOnlyList<string> addresses) => Replace(addresses.Select(address =>
        _offers.Items.FirstOrDefault(offer => offer.OfferAddress == address) ?? new OffersFeaturing(address, default)));

    public bool ShouldShowAnOffer() => Now > _due;

    /// <summary>The one whose turn it is. There must be one.</summary>
    public string GetCurrentOfferForFeaturing() => _offers.Items.MinBy(offer => offer.LastShownUtc)!.OfferAddress;

    public void MarkAsShown(string offerAddress) =>
        Replace(_offers.Items.Select(offer => offer.OfferAddress == offerAddress ? offer with { LastShownUtc = Now } : offer));

    private void Replace(IEnumerable<OffersFeaturing> offers)
    {
        _offers.Replace(offers);
        _due = _offers.Items.Count == 0 ? DateTime.MaxValue : _offers.Items.Max(offer => offer.LastShownUtc) + _offerCooldown;
    }

    public sealed record OffersFeaturing(string OfferAddress, DateTime LastShownUtc);
}
