using Components.Shop;

namespace Client.Tests.Components.Shop;

public class OffersFeaturingRepositoryTests
{
    private readonly Prefs _prefs = new(new Log());
    private readonly SetClock _clock = new();

    [Fact]
    public void Each_offer_has_its_turn_with_hours_between_them()
    {
        var featured = Begin();
        Assert.False(featured.ShouldShowAnOffer());
        featured.RefreshOffers(["A", "B", "C"]);
        foreach (var expected in (string[])["A", "B", "C", "A"])
        {
            Assert.True(featured.ShouldShowAnOffer());
            Assert.Equal(expected, featured.GetCurrentOfferForFeaturing());
            featured.MarkAsShown(expected);
            _clock.Now += TimeSpan.FromHours(3);
            Assert.False(featured.ShouldShowAnOffer());
            _clock.Now += TimeSpan.FromSeconds(1);
        }
    }

    [Fact]
    public void A_new_offer_comes_first_and_the_others_keep_their_turn_also_after_a_restart()
    {
        var featured = Begin();
        featured.RefreshOffers(["A", "B", "C"]);
        foreach (var shown in (string[])["A", "B", "C"])
        {
            featured.MarkAsShown(shown);
            _clock.Now += TimeSpan.FromHours(4);
        }

        featured = Begin();
        featured.RefreshOffers(["A", "C", "D"]);
        foreach (var expected in (string[])["D", "A", "C"])
        {
            Assert.Equal(expected, featured.GetCurrentOfferForFeaturing());
            featured.MarkAsShown(expected);
            _clock.Now += TimeSpan.FromMinutes(1);
        }

        featured.RefreshOffers([]);
        _clock.Now += TimeSpan.FromDays(1);
        Assert.False(featured.ShouldShowAnOffer());
    }

    private OffersFeaturingRepository Begin() => new(_prefs, _clock);

    private sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 5, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
