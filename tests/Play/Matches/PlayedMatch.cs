namespace Play.Matches;

/// <summary>One match, played from the first call to the result, with all clients checked after every message.</summary>
internal sealed class PlayedMatch
{
    private readonly MatchWorld _world;
    private readonly int _seed;
    private readonly List<(MatchClient Client, RestlessPlayer Hand, int Ended, int Chips)> _players;

    public PlayedMatch(MatchWorld world, int seed)
    {
        _world = world;
        _seed = seed;
        world.Until(() => world.Clients.All(client => client.Line.InRoom), most: 60);
        _players = [.. world.Clients.Select((client, index) =>
            (client, new RestlessPlayer(client, (seed * 2) + index), client.End.Count, Chips(client)))];
    }

    private bool IsOver => _players.TrueForAll(player => player.Client.End.Count > player.Ended);

    /// <param name="trouble">Comes between the players and the server.</param>
    public void Play(Trouble? trouble = null)
    {
        foreach (var client in _world.Clients)
            client.CallsReady();
        for (var frames = 0; !IsOver; frames++)
        {
            Assert.True(frames < 10_000, $"The match of seed {_seed} stands still.\n{string.Join('\n', _world.Clients)}");
            _world.Frame();
            _world.CheckModels();
            foreach (var (client, hand, _, _) in _players.Where(player => player.Client.End.Count == player.Ended))
                if (trouble == null)
                    hand.Acts();
                else
                    trouble.Around(client, hand.Acts);
        }
    }

    /// <summary>Every account has changed by the stake and the prize, and by nothing else.</summary>
    public void CheckAccounts(int prize)
    {
        foreach (var (client, _, _, chips) in _players)
        {
            var won = client.End.IsWon ? prize : 0;
            Assert.Equal(won, client.End.Result!.Chips);
            Assert.Equal(chips - MatchClient.Bet + won, Chips(client));
        }
    }

    private int Chips(MatchClient client) => _world.Server.Accounts.Get(client.Id).Chips;
}
