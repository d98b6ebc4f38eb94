namespace Play.Sweeps;

public sealed class TwoLinesSweep
{
    /// <summary>When it may happen: at the beginning or end of a match, or before something is pressed.</summary>
    private static readonly string[] _moments = ["begun", "begun", "won", "lost", Person.Found, Person.Rematch, Person.Leave];

    /// <summary>
    /// Two play with each other, and at some moment both lines fail, and sometimes the server. Each reads how his matches
    /// have ended, and finds home. No chip is lost, and they can play again.
    /// </summary>
    [Fact]
    public void Two() => Sweep.Over(one =>
    {
        var who = one.Any(["strangers", "friends", "rivals"]);
        var moment = one.Any<string>(who == "strangers" ? [.. _moments, Person.Table] : [.. _moments, Person.Bet, Person.Accept]);
        var (troubles, restart) = ((Trouble[])[Trouble.Any(one), Trouble.Any(one)], one.Any<double?>([null, null, null, 0, 0.5, 5, 15]));
        one.Name = $"{who} at '{moment}': {troubles[0]}; {troubles[1]}{(restart == null ? "" : $"; the server dies after {restart}")}";
        using var world = new World(one.Number, options: options => options with { ComputerJoinsAfter = null }, settings: Duels.Shorter);
        var people = People(world, one, who);
        var end = world.Now + 300;
        foreach (var person in people)
            person.Does += now =>
            {
                if (now != moment)
                    return;
                moment = "";
                one.Tell($"{world.Now:0.0} *** {now}");
                end = Strike(people, troubles, restart, later: one.Any([0, 0, 0.05, 0.3, 1, 6, 20])) + 30;
            };
        for (; world.Now < end; world.Passes(0.1))
            foreach (var person in people)
                person.Acts();

        one.Tell($"{world.Now:0.0} quiet");
        TestPlayer[] players = [.. people.Select(person => person.Player)];
        players.StayHome(one.Tell);
        foreach (var person in people)
            person.Checks();
        players[0].Meets(players[1]);
    }, usual: 25);

    /// <param name="who">Of friends one challenges the other, and rivals challenge each other.</param>
    private static Person[] People(World world, Case one, string who)
    {
        string[] search = ["Lobby_Main/Play", Person.Table];
        string[] challenge = ["Lobby_Main/Friends/Button", "Friends/People/Content/Friends/Sheet/Person/Act", Person.Bet];
        var (ada, bob) = who switch { "strangers" => (search, search), "rivals" => (challenge, challenge), _ => (challenge, []) };
        Person[] people = [new(world, one, "Ada", ada), new(world, one, "Bob", bob)];
        if (who != "strangers")
            world.Server.Accounts.ChangeBoth(people[0].Player.Id, people[1].Player.Id, (player, id) => player with { Friends = player.Friends.With(id) });
        return people;
    }

    /// <returns>When both lines hold again.</returns>
    private static double Strike(Person[] people, Trouble[] troubles, double? restart, double later)
    {
        var world = people[0].Player.World;
        if (restart is { } more)
            world.Later(later + more, () => world.RestartsServer());
        return people.Zip(troubles).Max(pair => pair.Second.Strikes(pair.First.Player, later));
    }
}
