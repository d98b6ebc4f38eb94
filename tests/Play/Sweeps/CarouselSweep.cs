using System.Numerics;
using Components.CreateGame;
using Components.TournamentLobby;
using Protocol;
using Protocol.Realtime;

namespace Play.Sweeps;

public sealed class CarouselSweep
{
    private static readonly Row[] _rows =
    [
        new("duels", player => player.Enters(SceneNames.SelectGameScene), player => player.Get<DuelGameModel>(SceneNames.SelectGameScene).BetSwitcher.CurrentBetIndex),
        new("risk games", ToRisk, player => player.Get<RiskGameModel>(SceneNames.SelectGameScene).BetSwitcher.CurrentBetIndex),
        new("tournaments", ToTournaments, player => player.Get<TournamentCollection>(SceneNames.TournamentGame).CurrentTable),
        new("banners", player => player.Enters(), _ => null),
    ];

    /// <param name="Chosen">The card that counts, where one does.</param>
    private sealed record Row(string Name, Action<TestPlayer> Opens, Func<TestPlayer, int?> Chosen);

    /// <summary>However he pulls, one card comes to rest in the middle, and it is the one that counts.</summary>
    [Fact]
    public void Rests() => Sweep.Over(one =>
    {
        var (row, disturbs) = (one.Any(_rows), !one.Happens(3));
        one.Name = $"{row.Name}{(disturbs ? ", disturbed" : "")}";
        using var world = NewWorld();
        var player = Opens(world, row);
        var hand = new Hand(player, one);
        for (var pull = 0; pull < 10; pull++)
        {
            hand.Pulls(Area(player), disturbs);
            if (disturbs && one.Happens(3))
                hand.Disturbs();
            player.Resizes(540, 960);
            player.Passes(2.5);
            // A banner may just be turning by itself.
            if (row.Chosen(player) == null && Fault(player, row) != null)
                player.Passes(1);
            if (Fault(player, row) is { } fault)
                throw new PlayException(fault);
        }
    }, usual: 23);

    /// <summary>He presses "Play" while the cards still move, and pays for the card that he has pressed.</summary>
    [Fact]
    public void Pays() => Sweep.Over(one =>
    {
        var row = one.Any(_rows[..3]);
        one.Name = row.Name;
        using var world = NewWorld();
        var player = Opens(world, row);
        var hand = new Hand(player, one);
        hand.Pulls(Area(player), disturbs: false);
        hand.Waits(one.Chance.Next(25));
        if (one.Happens(2))
            player.Presses(one.Any([Key.Left, Key.Right]));
        var asked = "";
        foreach (var play in player.All<Button>().Where(button => button is { IsOn: true, Node: { Name: "Play", IsSeen: true } }))
            play.Clicked += () => asked = CardOf(player, play);
        Plays(player, hand, one);
        var client = player.Get<RealtimeClient>();
        for (var i = 0; i < 100 && !client.InRoom && asked != ""; i++)
            player.Passes(0.1);
        one.Tell($"asks for '{asked}'");
        if (client.InRoom && Paid(client.CurrentRoom!) is var paid && paid != asked)
            throw new PlayException($"He pays for {paid} and not for {asked}.");
    }, usual: 101);

    private static World NewWorld() => new(options: options => options with { TournamentLength = TimeSpan.FromHours(20) });

    private static TestPlayer Opens(World world, Row row)
    {
        var player = world.Player(account: account => account.OnLevel(8) with { Chips = 50_000, PowerDice = 50 });
        row.Opens(player);
        player.Passes(3);
        return player;
    }

    private static void ToRisk(TestPlayer player) => player.Enters(SceneNames.SelectGameScene).Taps($"{SceneNames.SelectGameScene}/Tabs/Tab1");

    private static void ToTournaments(TestPlayer player)
    {
        player.Enters().OpensEvent("Tournaments/Enter", SceneNames.TournamentGame);
        player.Taps($"{SceneNames.TournamentGame}/Understood");
    }

    private static ScrollView Cards(TestPlayer player) => player.All<ScrollView>().First(list => list is { IsOn: true, Horizontal: true, Node.IsSeen: true });

    private static Rect Area(TestPlayer player)
    {
        var (half, rect) = (player.Game.View.Size / 2, Cards(player).Node is var node ? node.Rect.Transform(node.Matrix) : default);
        return new(Vector2.Max(rect.Min, -half), Vector2.Min(rect.Max, half));
    }

    private static string? Fault(TestPlayer player, Row row)
    {
        var cards = Cards(player);
        var places = cards.Content.Children.Where(card => card.Active).Select(card => card.ToWorld(card.Rect.Middle).X).ToArray();
        var (nearest, x) = places.Index().MinBy(card => Math.Abs(card.Item));
        if (Math.Abs(x) > 2)
            return $"Between two cards, {nearest} is the nearest, at {x:0.0}.";
        if (row.Chosen(player) is not { } chosen)
            return null;
        if (chosen != nearest)
            return $"Card {nearest} is seen, and {chosen} is chosen.";
        var (previous, next) = (cards.Node.Find("Previous")!.Active, cards.Node.Find("Next")!.Active);
        return previous == nearest > 0 && next == nearest < places.Length - 1 ? null : $"At card {nearest} the arrows are {previous} and {next}.";
    }

    /// <summary>By the key, or by a press wherever the button in the middle is by then.</summary>
    private static void Plays(TestPlayer player, Hand hand, Case one)
    {
        if (one.Happens(3))
        {
            player.Presses(Key.Enter);
            return;
        }
        var button = player.All<Button>().First(button => button is { IsOn: true, Node: { Name: "Play", IsSeen: true } });
        var at = player.PixelOf(button.Node) with { X = player.Game.View.ToPixel(default).X };
        player.Game.Input.PointerMove(at);
        player.Game.Input.PointerDown(at);
        hand.Waits(one.Chance.Next(1, 8));
        player.Game.Input.PointerUp(at);
        hand.Waits(1);
    }

    private static string CardOf(TestPlayer player, Button play) => play.Node.Above<AbstractTableView>() is { } card
        ? card.Node.Parent!.Name.Split(' ')[^1]
        : player.Get<TournamentCollection>(SceneNames.TournamentGame).Current!.Id;

    private static string Paid(Room room) =>
        $"{room.CustomProperties.GetValueOrDefault(NetworkCodes.RoomCreation.Tournament) ?? room.CustomProperties[NetworkCodes.RoomCreation.Bet]}";
}
