namespace Protocol.Wire;

/// <summary>A server has two ports: this one for the game, and the next one for the web.</summary>
public static class ServerPorts
{
    public const int Usual = 4530;

    public static int WebOf(int port) => port + 1;
}
