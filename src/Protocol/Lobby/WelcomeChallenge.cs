using Protocol.Settings;

namespace Protocol.Lobby;

[Request(NetworkCodes.Master.EventWelcomeChallenge)]
public sealed record AskForChallenge;

/// <summary>The stage of the welcome challenge that the player is at. He also hears of it each time he comes to the lobby.</summary>
/// <param name="Played">Duels that count for it.</param>
/// <param name="Rewards">One die or cup.</param>
/// <param name="IsRunning">False once the last prize was taken; then nothing else here means anything.</param>
/// <param name="ItemId">The prize's own, in the collection.</param>
[Answer(NetworkCodes.Master.EventWelcomeChallenge)]
[Event(NetworkCodes.Master.EventWelcomeChallenge)]
public sealed record ChallengeStage(int Played, int Required, IReadOnlyList<Reward> Rewards, bool IsRunning, int ItemId);

/// <summary>Takes the prize of a stage that is complete.</summary>
[Request(NetworkCodes.Master.ClaimWelcomeChallengeReward)]
public sealed record ClaimChallengeReward;

[Answer(NetworkCodes.Master.ClaimWelcomeChallengeReward)]
public sealed record ChallengeRewardClaimed(bool IsGranted);
