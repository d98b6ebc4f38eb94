using Protocol.Settings;

namespace Protocol.Lobby;

/// <summary>A match has counted for the player's horse race. It is told right before the match's result.</summary>
/// <param name="Done">Steps with this one.</param>
[Event(NetworkCodes.Game.HorseRaceProgress)]
public sealed record HorseRaceStep(int Done, int Required);

[Request(NetworkCodes.Master.DiceDerbyInfo)]
public sealed record AskForHorseRace;

/// <summary>How the player's race stands.</summary>
/// <param name="Racers">Five, each in his own lane for the whole race; the player himself is the first.</param>
/// <param name="Places">What each place brings, the first first.</param>
/// <param name="Required">Steps to the finish line.</param>
/// <param name="IsCollected">The player has taken his prize.</param>
[Answer(NetworkCodes.Master.DiceDerbyInfo)]
public sealed record HorseRaceState(IReadOnlyList<HorseRacer> Racers, IReadOnlyList<HorseRacePlace> Places, [AnyWidth] int Required, bool IsCollected);

/// <param name="Avatar">An address.</param>
/// <param name="Place">From 0.</param>
/// <param name="Stars">Of the league ladder.</param>
public sealed record HorseRacer(string Avatar, [AnyWidth] int Place, [AnyWidth] int Done, [AnyWidth] int Stars);

public sealed record HorseRacePlace(IReadOnlyList<Reward> Rewards);

[Request(NetworkCodes.Master.ClaimDiceDerbyReward)]
public sealed record ClaimHorseRaceReward;

[Answer(NetworkCodes.Master.ClaimDiceDerbyReward)]
public sealed record HorseRaceRewardClaimed(bool IsGranted);

/// <summary>The player knows that three others were faster. A new race begins for him.</summary>
[Request(NetworkCodes.Master.ConfirmDiceDerbyGameOverWatched)]
public sealed record HorseRaceEndSeen;

[Answer(NetworkCodes.Master.ConfirmDiceDerbyGameOverWatched)]
public sealed record HorseRaceEndNoted;
