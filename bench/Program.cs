using Bench;

switch (args.FirstOrDefault())
{
    case "matches": return Matches.Run();
    case "opponents": return Opponents.Run();
    case "drawing": return Drawing.Run();
    case "throws": return Throws.Run();
    default:
        Console.Error.WriteLine("Say what to measure: matches, opponents, drawing, throws.");
        return 1;
}
