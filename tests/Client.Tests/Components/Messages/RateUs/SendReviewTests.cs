using Components.RateUs;

namespace Client.Tests.Components.RateUs;

public sealed class SendReviewTests : IDisposable
{
    private readonly GameLoop _game = new();
    private readonly RateUsModel _model = new();
    private readonly List<Uri> _opened = [];

    public SendReviewTests() => _game.App.Opened.Subscribe(_opened.Add);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Who_loves_the_game_tells_others_and_who_does_not_writes_to_its_makers()
    {
        var options = new ClientOptions { RatedIn = new RatingStore("Harbour Store", "https://store.example/dobrix"), SupportAddress = "help@example.org" };
        Assert.False(Sends(RateUsState.None, options));
        Assert.True(Sends(RateUsState.Excellent, options));
        Assert.True(Sends(RateUsState.Average, options));

        Assert.Equal("https://store.example/dobrix", _opened[0].AbsoluteUri);
        var mail = _opened[1].OriginalString;
        Assert.StartsWith("mailto:help@example.org?subject=Player%20Feedback&body=My%20problem%2Fsuggestion%20is%3A%0A%0A%0A%0A%0A%2A%2A%2A%2A%2A%2A%0A%0APlease", mail);
        Assert.Contains("%0AUserID%3A%201001%0A", mail);
        Assert.DoesNotContain("+", mail);
    }

    [Fact]
    public void Where_there_is_neither_store_nor_support_the_player_is_thanked()
    {
        var options = new ClientOptions();
        foreach (var (state, thanks) in new[]
        {
            (RateUsState.Disappointed, Captions.RateUs.ThanksForHonesty), (RateUsState.Average, Captions.RateUs.ThanksForHonesty), (RateUsState.Excellent, Captions.RateUs.Thanks),
        })
        {
            Assert.Equal(thanks, RatingWay.Of(state, options)!.Text);
            Assert.False(Sends(state, options));
        }
        Assert.Empty(_opened);
    }

    private bool Sends(RateUsState state, ClientOptions options) => _game.Run(() =>
    {
        _model.RateUsState.Value = state;
        return new SendReviewCommand(_model, options, new PlayerGlobalData { PlayerId = 1001 }, _game.App).Execute().IsSuccess;
    });
}
