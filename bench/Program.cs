using Bench;

switch (args.FirstOrDefault())
{
    case "matches": return Matches.Run();
    case "opponents": return Opponents.Run();
    default:
        Console.Error.WriteLine("Say what to measure: matches, opponents.");
        return 1;
}
