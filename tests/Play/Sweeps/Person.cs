using GameLogic;

namespace Play.Sweeps;

/// <summary>One of two: does what a sensible player does next, a second or so after he sees it.</summary>
internal sealed class Person
{
    public const string Table = $"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play";
    public const string Bet = "SelectBet_Popup/Bet100/Choose";
    public const string Accept = "GameInvitation/Accept";
    public const string Found = "Find_Opponent/Touch";
    public const string Leave = "Game_Leave_Popup/Leave";
    public const string Rematch = $"{Duel}/Rematch";

    private const string Duel = SceneNames.GameOver_DuelGame;
    private const int Chips = 10_000;

    /// <summary>What he presses if he can, and how many seconds he thinks first.</summary>
    private static readonly (string Path, double Patience)[] _ways =
    [
        ("System_Message/Green", 1), (Accept, 0), (Leave, 0), (Found, 2), ($"{SceneNames.Event_Combomania_WatchAd}/Refuse", 0),
        ($"{Duel}/Continue", 3), (Rematch, 1), ($"{Duel}/NewGame", 15), ($"{Duel}/Back", 15),
    ];

    /// <summary>How he is told the end of a match.</summary>
    private static readonly (string Words, string End)[] _ends =
        [("prize is yours", "won"), ("is gone", "lost"), ("cut short", "back"), ("Winner", "won"), ("Next time", "lost")];

    private readonly World _world;
    private readonly Case _one;
    private readonly string _name;
    private readonly string[] _wishes;
    private readonly int _id;
    private (int Games, int Wins, int Chips) _known;
    private string _last = "";
    private string _read = "";
    private string _scenes = "";
    private double _since;
    private double _nextAt;

    /// <param name="wishes">What he presses in the lobby for a match.</param>
    public Person(World world, Case one, string name, string[] wishes)
    {
        (_world, _one, _name, _wishes) = (world, one, name, wishes);
        Player = world.Player(name, account => account.OnLevel(5) with { Chips = Chips }).Enters();
        _id = Player.Id;
        _known = Known;
        world.Moved += Watches;
    }

    /// <summary>Told of the beginnings and ends of his matches, and of what he is about to press.</summary>
    public event Action<string>? Does;

    public TestPlayer Player { get; }

    /// <summary>Others go now and then.</summary>
    public bool StaysAtTable { get; init; }

    private (int Games, int Wins, int Chips) Known => _world.Server.Accounts.Get(_id) is var account ? (account.Duels.Games, account.Duels.Wins, account.Chips) : default;

    public void Acts()
    {
        Reads();
        if (_world.Now < _nextAt)
            return;
        _nextAt = _world.Now + 0.3 + _one.Chance.NextDouble();
        var scenes = string.Join(", ", Player.Scenes());
        if (_scenes != scenes)
            (_scenes, _since) = (scenes, _world.Now);
        if (_ways.FirstOrDefault(way => Player.CanTap(way.Path)) is { Path: not null } way)
            Presses(way.Path, way.Patience);
        else if (Player.CanTap("Game/Leave"))
            Plays();
        else if (_wishes.LastOrDefault(Player.CanTap) is { } wish)
            Presses(wish);
        else if (scenes.Contains(SceneNames.SelectGameScene, StringComparison.Ordinal))
            Player.Presses(_wishes.Contains(Table) ? Key.Left : Key.Escape);
    }

    /// <summary>He has what he has won, and nothing else is gone than his stakes.</summary>
    public void Checks()
    {
        Player.AssertLobby();
        var (games, wins, chips) = Known;
        if (chips != Chips + Duels.Prize * wins - Duels.Stake * games)
            throw new PlayException($"{_name} has {chips} chips after {games} games and {wins} wins.");
    }

    /// <summary>What the server knows of his matches.</summary>
    private void Watches()
    {
        var (before, now) = (_known, _known = Known);
        if (now == before)
            return;
        _last = (now.Games - before.Games, now.Wins - before.Wins, now.Chips - before.Chips) switch
        {
            (0, 0, -Duels.Stake) => "begun",
            (0, 0, Duels.Stake) => "back",
            (1, 1, Duels.Prize) => "won",
            (1, 0, 0) => "lost",
            var odd => throw new PlayException($"{_name}'s games, wins and chips change by {odd}."),
        };
        Tell($"has {_last}");
        Does?.Invoke(_last);
    }

    private void Tell(string what) => _one.Tell($"{_world.Now:0.0} {_name} {what}");

    private void Presses(string path, double patience = 0)
    {
        if (_world.Now < _since + patience)
            return;
        Tell($"presses {path}");
        Does?.Invoke(path);
        Player.Hits(path);
    }

    private void Plays()
    {
        if (!StaysAtTable && _one.Happens(80))
            Player.Presses(Key.Escape);
        else
            Player.PlaysDuel(Player.Get<GameModel>(SceneNames.Game), byKeys: true);
    }

    private void Reads()
    {
        var texts = Player.IsSeen($"{SceneNames.SystemMessage}/Popup") || Player.IsSeen($"{Duel}/Banner") ? Player.Texts() : [];
        var read = _ends.FirstOrDefault(end => texts.Any(text => text.Contains(end.Words, StringComparison.OrdinalIgnoreCase))).End ?? "";
        if (read == _read)
            return;
        _read = read;
        if (read == "")
            return;
        Tell($"reads {read}");
        if (read != _last)
            throw new PlayException($"{_name} reads '{read}' after '{_last}'.");
    }
}
