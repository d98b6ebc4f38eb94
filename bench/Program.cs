using Bench;
using Bench.Network;

// Another program than the one built with this, such as a published one.
if (args is [_, var program])
{
    BuiltGame.Program = Path.GetFullPath(program);
    if (!File.Exists(BuiltGame.Program))
    {
        Console.Error.WriteLine($"{program} is no program: name the file that starts the game, such as Dobrix in the folder of a published one.");
        return 1;
    }
}

switch (args.FirstOrDefault())
{
    case "matches": return Matches.Run();
    case "opponents": return Opponents.Run();
    case "drawing": return Drawing.Run();
    case "throws": return Throws.Run();
    case "network": return Trial.Run();
    case "player": return FarPlayer.Run(args[1], args[2]);
    case "figures": return Figures.Run();
    case "memory": return Figures.Run(Figures.Memory);
    case "starts": return Figures.Run(Figures.Starts);
    case "table": return Figures.Run(Figures.Table);
    case "screens": return Figures.Run(Figures.Screens);
    case "rest": return Figures.Run(Figures.Rest);
    case "replies": return Figures.Run(Figures.Replies);
    case "tournament": return Figures.Run(Figures.Tournament);
    case "arrivals": return Arrivals.Run();
    case "quiet": return Quiet.Run();
    case "road": return Road.Run();
    case "walk": return Walk.Run();
    default:
        Console.Error.WriteLine("""
            Say what to measure: figures, for all that the project holds itself to, or a part of them: memory, starts, table, screens, rest, replies, tournament.
            Others tell more of one thing: matches, opponents, drawing, throws, quiet, road, walk, arrivals, network.
            """);
        return 1;
}
