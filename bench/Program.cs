using Bench;

switch (args.FirstOrDefault())
{
    case "matches": return Matches.Run();
    case "opponents": return Opponents.Run();
    case "drawing": return Drawing.Run();
    case "throws": return Throws.Run();
    case "figures": return Figures.Run();
    case "quiet": return Quiet.Run();
    default:
        Console.Error.WriteLine("Say what to measure: matches, opponents, drawing, throws, quiet; or figures, for all that the project holds itself to.");
        return 1;
}
