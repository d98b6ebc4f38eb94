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
        Refresh(featured, "A", "B", "C");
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
        Refresh(featured, "A", "B", "C");
        foreach (var shown in (string[])["A", "B", "C"])
        {
            featured.MarkAsShown(shown);
            _clock.Now += TimeSpan.FromHours(4);
        }

        featured = Begin();
        Refresh(featured, "A", "C", "D");
        foreach (var expected in (string[])["D", "A", "C"])
        {
            Assert.Equal(expected, featured.GetCurrentOfferForFeaturing());
            featured.MarkAsShown(expected);
            _clock.Now += TimeSpan.FromMinutes(1);
        }

        Refresh(featured);
        _clock.Now += TimeSpan.FromDays(1);
        Assert.False(featured.ShouldShowAnOffer());
    }

    [Fact]
    public void What_may_open_once_a_day_leaves_the_others_their_turns()
    {
        var featured = Begin();
        void Told() => featured.RefreshOffers(new Dictionary<string, int> { ["pass"] = 1, ["hoard"] = int.MaxValue });
        Told();
        // Noon; every four hours somebody comes.
        foreach (var expected in (string[])["pass", "hoard", "hoard", "pass", "hoard"])
        {
            Assert.Equal(expected, featured.GetCurrentOfferForFeaturing());
            featured.MarkAsShown(expected);
            _clock.Now += TimeSpan.FromHours(4);
            featured = Begin();
            Told();
            Assert.True(featured.ShouldShowAnOffer());
        }
    }

    [Fact]
    public void What_something_else_has_said_counts_for_the_day()
    {
        var featured = Begin();
        featured.RefreshOffers(new Dictionary<string, int> { ["pass"] = 1 });
        featured.CountFor("pass");
        _clock.Now += TimeSpan.FromHours(11.9);
        Assert.False(featured.ShouldShowAnOffer());
        _clock.Now += TimeSpan.FromHours(0.2);
        Assert.True(featured.ShouldShowAnOffer());
        Assert.Equal("pass", featured.GetCurrentOfferForFeaturing());
    }

    private static void Refresh(OffersFeaturingRepository featured, params string[] offers) => featured.RefreshOffers(offers.ToDictionary(offer => offer, _ => int.MaxValue));

    private OffersFeaturingRepository Begin() => new(_prefs, _clock);

    private sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 5, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
