namespace Core;

/// <summary>The client as a whole: how the program and the tests put it on a game loop.</summary>
public static class ClientApp
{
    private static readonly PerGame<ClientOptions> _options = new(_ => new ClientOptions());

    internal static ClientOptions Options => _options.Value;

    /// <summary>Looks up what <see cref="Start"/> needs, which takes a while. May be called on any thread.</summary>
    public static void Prepare() => NamedClasses.Prepare(typeof(ClientApp).Assembly);

    /// <summary>Makes all scenes known and begins with the first. Scenes registered afterwards replace those of the same name.</summary>
    public static void Start(GameLoop game, ClientOptions? options = null) => game.Run(() =>
    {
        _options.Value = options ?? new ClientOptions();
        game.Renderer.Ground = Ink.Night700;
        game.Scenes.Register(typeof(ClientApp).Assembly);
        game.Catalogue.Register(typeof(ClientApp).Assembly);
        game.Catalogue.Web = _options.Value.Web;
        if (ClientInfo.GetCurrencyCode() == CurrencyCodes.RUB)
            game.Fonts.Sign('₽', game.Pictures[Art.Icons.Rouble]);
        game.Scenes.Load(BootScene.Boot).Detach();
    });
}
