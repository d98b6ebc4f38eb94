using Bench;
using Bench.Network;

// Another program than the one built with this, such as a published one.
if (args is [_, var program])
    BuiltGame.Program = Path.GetFullPath(program);

switch (args.FirstOrDefault())
{
    case "matches": return Matches.Run();
    case "opponents": return Opponents.Run();
    case "drawing": return Drawing.Run();
    case "throws": return Throws.Run();
    case "network": return Trial.Run();
    case "player": return FarPlayer.Run(args[1], args[2]);
    case "figures": return Figures.Run();
    case "quiet": return Quiet.Run();
    case "road": return Road.Run();
    default:
        Console.Error.WriteLine("Say what to measure: matches, opponents, drawing, throws, quiet, road, network; or figures, for all that the project holds itself to.");
        return 1;
}
