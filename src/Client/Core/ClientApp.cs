namespace Core;

/// <summary>The client as a whole: how the program and the tests put it on a game loop.</summary>
public static class ClientApp
{
    /// <summary>Makes all scenes known and begins with the first. Scenes registered afterwards replace those of the same name.</summary>
    public static void Start(GameLoop game) => game.Run(() =>
    {
        game.Scenes.Register(typeof(ClientApp).Assembly);
        game.Scenes.Load(BootScene.Boot).Detach();
    });
}
