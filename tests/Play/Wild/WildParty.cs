using System.Numerics;
using Components.Common;
using GameLogic;
using Protocol.Realtime;

namespace Play.Wild;

/// <summary>
/// One or two players who tap, type, pull and resize at random, while connections break and servers die. However wild it
/// was, afterwards each finds home, to a lobby as it should be.
/// </summary>
internal sealed class WildParty : IDisposable
{
    private static readonly Key[] _keys =
    [
        Key.Escape, Key.Escape, Key.Escape, Key.Tab, Key.Tab, Key.Enter, Key.Enter, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down,
        Key.R, Key.R, Key.B, Key.A, Key.D1, Key.D2, Key.D3, Key.D4, Key.D5, Key.D6, Key.F5, Key.Home,
    ];

    private static readonly (int, int)[] _sizes = [(540, 960), (360, 640), (1600, 900), (200, 200), (3000, 800), (540, 961), (400, 1200)];

    /// <summary>What was given or paid for while the server was away shows itself as soon as it can.</summary>
    private static readonly string[] _gifts = [SceneNames.Popup_ShopRewards, SceneNames.Popup_LevelUp, SceneNames.ChestOpening];

    private static readonly int[] _levels = [1, 2, 3, 5, 6, 8, 15, 40];

    /// <summary>No match takes longer.</summary>
    private const double WholeMatch = 1500;

    private readonly World _world;
    private readonly TestPlayer[] _players;

    /// <param name="seed">Decides how far they have come and what waits for them.</param>
    public WildParty(World world, int players, int seed)
    {
        _world = world;
        _players = [.. Enumerable.Range(0, players).Select(i => world.Player(NameOf(i), wantsReminders: true))];
        var chance = new Random(seed);
        foreach (var player in _players)
        {
            player.Waits(SceneNames.Lobby_Main);
            Enrich(player, chance);
        }
        if (players == 2)
            world.Server.Accounts.ChangeBoth(_players[0].Id, _players[1].Id, (player, id) => player with { Friends = player.Friends.With(id) });
        world.Passes(6);
    }

    public IReadOnlyList<TestPlayer> Players => _players;

    /// <summary>Told of each deed as it is done.</summary>
    public Action<string>? Tells { get; init; }

    public void Does(IEnumerable<Deed> deeds)
    {
        foreach (var deed in deeds)
            Does(deed);
    }

    /// <summary>The connection is back, the windows are as they were, and everybody goes home.</summary>
    public void GoesHome()
    {
        ComesBackOnline();
        foreach (var player in _players)
        {
            player.Game.Input.PointerUp(default);
            player.Restores();
            player.Resizes(540, 960);
        }
        // What was paid for while the server was away comes now.
        _world.Passes(10);
        foreach (var player in _players)
            PutsToolsAway(player);
        _players.StayHome(Tells);
        foreach (var player in _players)
            while (_gifts.Any(player.Get<SceneTransitionController>().IsActive))
                player.StaysHome(Tells);
        foreach (var player in _players)
            player.AssertLobby();
    }

    public void Dispose()
    {
        foreach (var player in _players)
            player.Dispose();
    }

    private static string NameOf(int index) => $"player-{index}";

    private void Does(Deed deed)
    {
        var player = _players[deed.Who];
        PutsToolsAway(player);
        var chance = new Random(deed.Chance);
        switch (deed.Kind)
        {
            case DeedKind.Taps:
                Tell(deed, Taps(player, chance));
                _world.Passes(chance.Next(4) == 0 ? chance.NextDouble() : chance.NextDouble() * 0.1);
                break;
            case DeedKind.TapsTwo:
                Tell(deed, $"{Taps(player, chance)}, {Taps(player, chance)}");
                _world.Passes(World.Step);
                break;
            case DeedKind.TapsAnywhere:
                var pixel = new Vector2(chance.Next(540), chance.Next(960));
                Tell(deed, $"{pixel}");
                Taps(player, pixel);
                _world.Passes(World.Step);
                break;
            case DeedKind.Presses:
                var key = _keys[chance.Next(_keys.Length)];
                Tell(deed, $"{key}");
                player.Presses(key);
                break;
            case DeedKind.Drags:
                Tell(deed, "");
                player.Game.Input.PointerDown(new Vector2(chance.Next(540), chance.Next(960)));
                for (var i = chance.Next(10); i >= 0; i--)
                {
                    player.Game.Input.PointerMove(new Vector2(chance.Next(540), chance.Next(960)));
                    _world.Passes(World.Step);
                }
                if (chance.Next(4) > 0)
                    player.Game.Input.PointerUp(new Vector2(chance.Next(540), chance.Next(960)));
                break;
            case DeedKind.Turns:
                player.Game.Input.Wheel(new Vector2(chance.Next(540), chance.Next(960)), new Vector2(0, chance.Next(-3, 4)));
                break;
            case DeedKind.Resizes:
                var (width, height) = _sizes[chance.Next(_sizes.Length)];
                Tell(deed, $"{width} x {height}");
                player.Resizes(width, height);
                break;
            case DeedKind.Minimises:
                Tell(deed, "");
                player.Minimises();
                break;
            case DeedKind.Restores:
                Tell(deed, "");
                player.Restores();
                break;
            case DeedKind.Waits:
                var seconds = chance.NextDouble() * chance.NextDouble() * 5;
                Tell(deed, $"{seconds:0.00}");
                _world.Passes(seconds);
                break;
            case DeedKind.WaitsLong:
                Tell(deed, "");
                _world.Passes(chance.Next(10, 120));
                break;
            case DeedKind.PlaysOn:
                Tell(deed, "");
                SitsDown(player);
                PlaysOn(player, chance.Next(3) == 0 ? WholeMatch : chance.Next(5, 250));
                break;
            case DeedKind.Breaks:
                Tell(deed, "");
                _world.Breaks();
                break;
            case DeedKind.GoesDown:
                Tell(deed, "");
                _world.IsDown = true;
                _world.Breaks();
                break;
            case DeedKind.FallsSilent:
                Tell(deed, "");
                _world.IsSilent = true;
                break;
            case DeedKind.RestartsServer:
                Tell(deed, "");
                _world.RestartsServer();
                break;
            case DeedKind.ComesBackOnline:
                if (_world.IsDown || _world.IsSilent)
                    Tell(deed, "");
                ComesBackOnline();
                break;
            case DeedKind.Challenges:
                var friend = _players[^(deed.Who + 1)];
                Follows(friend, "Tabs/Home");
                Tell(deed, Follows(player, "Tabs/Home", "Friends/Button", "Person/Act", "Bet100/Choose"));
                // What the friend is given now has to wait.
                if (friend.CanTap("GameInvitation/Accept") && chance.Next(2) == 0)
                    _world.Server.Accounts.Change(friend.Id, account => account with { GivenChests = ["wooden"] });
                break;
            case DeedKind.Rides:
                Tell(deed, Follows(player, "EventsHub", "TheGrandHotel/Banner/Enter", "GotIt", "/Ride"));
                // The event may end while he watches the advert.
                _world.Passes(chance.Next(300));
                break;
            case DeedKind.WalksOut:
            case DeedKind.Reopens:
                Tell(deed, "");
                if (deed.Kind == DeedKind.WalksOut)
                    SitsDown(player);
                player.Dispose();
                _players[deed.Who] = _world.Player(NameOf(deed.Who), wantsReminders: true);
                break;
            case DeedKind.GoesHome:
                GoesHome();
                break;
        }
    }

    private void ComesBackOnline() => (_world.IsDown, _world.IsSilent) = (false, false);

    private void Tell(Deed deed, string what) => Tells?.Invoke($"{_world.Now:0.00} {deed.Who} {deed.Kind} {what}");

    /// <summary>A tap on something that can be tapped: mostly what leads on.</summary>
    private static string Taps(TestPlayer player, Random chance)
    {
        var controls = Controls(player);
        if (controls.Length == 0)
            return "nothing";
        // The same chance mostly finds the same control, also when others have come or gone.
        var salt = chance.Next();
        return Taps(player, controls.MinBy(control => -Math.Log(Share(control.Node.Path, salt)) / Weight(control.Node))!);
    }

    private static string Taps(TestPlayer player, Button control)
    {
        Taps(player, player.Game.View.ToPixel(control.Node.ToWorld(control.Node.Rect.Middle)));
        return control.Node.Path;
    }

    private static Button[] Controls(TestPlayer player) => player.Game.Run(() => player.Game.Stage.Canvases.Where(canvas => canvas is { IsOn: true, Shown: true })
        .SelectMany(canvas => canvas.Node.Below<Button>()).Where(button => button.IsOn && IsInWindow(player, button.Node) && player.Game.Input.CanReach(button.Node)).ToArray());

    /// <summary>One tap after the other, as far as the way is free.</summary>
    /// <returns>How far he came.</returns>
    private string Follows(TestPlayer player, params string[] way)
    {
        var last = "nowhere";
        foreach (var name in way)
            if (Array.Find(Controls(player), control => control.Node.Path.EndsWith(name, StringComparison.Ordinal)) is { } control)
            {
                last = Taps(player, control);
                _world.Passes(1.5);
            }
        return last;
    }

    /// <summary>A long swipe may open the debug tools, which no player has.</summary>
    private static void PutsToolsAway(TestPlayer player) => player.Game.Run(() =>
    {
        foreach (var canvas in player.Game.Scenes.Root(SceneNames.Debugs)?.Below<Canvas>() ?? [])
            canvas.Shown = false;
    });

    private static void Taps(TestPlayer player, Vector2 pixel)
    {
        player.Game.Input.PointerMove(pixel);
        player.Game.Input.PointerDown(pixel);
        player.Game.Input.PointerUp(pixel);
    }

    private static bool IsInWindow(TestPlayer player, Node control)
    {
        var (middle, half) = (control.ToWorld(control.Rect.Middle), player.Game.View.Size / 2);
        return Math.Abs(middle.X) < half.X && Math.Abs(middle.Y) < half.Y;
    }

    private static double Share(string path, int salt)
    {
        var hash = 2166136261u ^ (uint)salt;
        foreach (var letter in path)
            hash = (hash ^ letter) * 16777619u;
        hash = (hash ^ (hash >> 15)) * 2246822519u;
        hash ^= hash >> 13;
        return (hash + 1.0) / 4294967298.0;
    }

    private static double Weight(Node control) => control.Name switch
    {
        "Play" or "NewGame" or "Rematch" or "Guest" => 6,
        "Leave" or "DeleteAccount" or "Back" => 0.5,
        // There are many of them, and they do little.
        "Aside" or "Dim" => 0.1,
        _ when control.Name.StartsWith("Place", StringComparison.Ordinal) => 0.1,
        _ => 1,
    };

    private void SitsDown(TestPlayer player)
    {
        if (IsAtTable(player))
            return;
        Follows(player, "Tabs/Home", "Lobby_Main/Canvas/Page/Play", "Card/Play");
        _world.Passes(8);
    }

    private static bool IsAtTable(TestPlayer player) => player.Game.Scenes.IsLoaded(SceneNames.Game) && player.Get<SceneTransitionController>().IsActive(SceneNames.Game);

    /// <summary>Sensible play at the table, if he sits there, for so many seconds or until the advert after the match.</summary>
    private void PlaysOn(TestPlayer player, double seconds)
    {
        for (var end = _world.Now + seconds; _world.Now < end && IsAtTable(player) && !player.CanTap("Advert_Popup/Popup/Close");)
        {
            var before = _world.Now;
            player.PlaysDuel(player.Get<GameModel>(SceneNames.Game), byKeys: true);
            if (_world.Now - before < 0.25)
                player.Passes(0.25);
        }
    }

    /// <summary>Something of everything that a player can have, so that all of it is met on the way.</summary>
    private void Enrich(TestPlayer player, Random chance)
    {
        var level = _levels[chance.Next(_levels.Length)];
        _world.Server.Accounts.Change(player.Id, account => (account with
        {
            Level = level,
            RewardedLevel = Math.Max(1, level - chance.Next(4)),
            Chips = 50_000,
            PowerDice = 200,
            Gold = chance.Next(3) * 1000,
            VipLevel = 1 + chance.Next(3),
            MemberUntil = chance.Next(3) == 0 ? _world.Today.AddMinutes(chance.Next(1, 20)) : null,
            EndedSeasons = chance.Next(2) == 0 ? [chance.Next(80), 3] : [],
            GivenChests = chance.Next(2) == 0 ? ["wooden", "golden"] : [],
            Season = account.Season.With(chance.Next(3) * 400),
            Duels = account.Duels with { Games = chance.Next(20) },
        }).WithChest("silver", 0).WithChest("royal", 600));
    }
}
