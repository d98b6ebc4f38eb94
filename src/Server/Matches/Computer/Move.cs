using GameLogic;

namespace Server.Matches.Computer;

/// <summary>What to do next.</summary>
/// <param name="SetAside">The dice to set aside first; none when no roll lies on the table.</param>
internal readonly record struct Move(MoveKind Kind, Roll SetAside);
