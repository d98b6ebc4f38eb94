namespace Client.Tests.Core.Utility;

public class ClientInfoTests
{
    [Fact]
    public void A_player_keeps_his_id_and_two_players_have_two()
    {
        using var one = new GameLoop();
        using var other = new GameLoop();

        var id = one.Run(ClientInfo.GetUserId);

        Assert.Matches("^[0-9a-f]{32}$", id);
        Assert.Equal(id, one.Run(ClientInfo.GetUserId));
        Assert.NotEqual(id, other.Run(ClientInfo.GetUserId));
        Assert.NotEqual(one.Profile.DeviceId, id);
    }

    [Theory]
    [InlineData("ru", "RUB", "{0}₽")]
    [InlineData("de", "USD", "${0}")]
    public void Prices_are_shown_in_the_currency_of_the_systems_language(string language, string code, string format)
    {
        using var game = new GameLoop();
        game.App.Language = language;

        Assert.Equal((code, format), (game.Run(ClientInfo.GetCurrencyCode), game.Run(ClientInfo.GetCurrencyFormat)));
    }
}
