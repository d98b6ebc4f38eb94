using Components.Events.Combomania;
using Core;
using Protocol;
using Protocol.Lobby;
using Reward = Protocol.Settings.Reward;

namespace Pictures;

/// <summary>Combomania from its first level to the place in the final leaderboard.</summary>
internal static class CombomaniaStates
{
    private static readonly string[] _avatars = ["walrus", "sheep", "owl", "fox", "frog", "cat", "bear", "rabbit"];

    private static readonly Reward[][] _levels =
    [
        [Chips(300)], [Dice(1)], [Chips(600)], [Gold(5)], [Dice(1)], [Chips(1500)], [Gold(10)], [new(RewardType.Dice, "D/07", 1), Chips(2500), Dice(2)],
    ];

    private static readonly (string Name, int Points, Reward[] Rewards)[] _players =
    [
        ("Old Tusk", 4410, [Chips(5000), Gold(40)]), ("Cloudy", 3980, [Chips(3000), Gold(25)]), ("Professor", 3720, [Chips(2000), Gold(15)]),
        ("Ginger", 3150, [Chips(1000), Gold(5)]), ("Splash", 2890, [Chips(1000), Gold(5)]), ("Whisker", 2640, [Chips(600)]), ("Teddy", 2600, [Chips(600)]),
        ("Clover", 2480, [Chips(600)]), ("Maximilian von Lighthouse", 2100, [Chips(600)]), ("Agata", 1900, [Chips(600)]), ("Benno", 1800, []), ("Clara", 1700, []),
    ];

    public static readonly SceneStates Main = new(SceneNames.Event_Combomania_Main,
        ("levels", studio => Open(studio, level: 2, points: 72, required: 100, claimed: 1)),
        ("last", studio => Open(studio, level: 7, points: 280, required: 280, claimed: 5, CombomaniaSecondStageStatus.Available)),
        ("explained", studio =>
        {
            Open(studio, level: 2, points: 72, required: 100, claimed: 2);
            studio.Press(SceneNames.Event_Combomania_Main, "Level5");
            studio.Passes(0.5);
        }),
        ("not-started", studio =>
        {
            Open(studio, level: 2, points: 72, required: 100, claimed: 2);
            studio.Press(SceneNames.Event_Combomania_Main, "Tab1");
            studio.Passes(0.5);
        }),
        ("leaderboard", studio => Open(studio, level: 7, points: 280, required: 280, claimed: 8, CombomaniaSecondStageStatus.Available)),
        ("counting", studio => Open(studio, level: 7, points: 280, required: 280, claimed: 8, CombomaniaSecondStageStatus.Calculating)),
        ("final", studio => Open(studio, level: 7, points: 280, required: 280, claimed: 8, CombomaniaSecondStageStatus.Available, isPrizeTaken: true)));

    public static readonly SceneStates Info = new(SceneNames.Event_Combomania_Info, ("steps", studio =>
    {
        Open(studio, level: 2, points: 72, required: 100, claimed: 1);
        studio.Press(SceneNames.Event_Combomania_Main, "Info");
        studio.Passes(1);
    }));

    public static readonly SceneStates WatchAd = new(SceneNames.Event_Combomania_WatchAd, ("dial", studio =>
    {
        studio.Run(() =>
        {
            var points = studio.Get<CombomaniaSharedModel>();
            (points.EarnedPoints.Value, points.SkinAsset.Value) = (30, "skin1");
        });
        GameOverStates.Duel.States[0].Pose(studio);
        studio.Passes(5);
    }));

    private static void Open(
        Studio studio, int level, int points, int required, int claimed, CombomaniaSecondStageStatus status = CombomaniaSecondStageStatus.NotAllowed, bool isPrizeTaken = false)
    {
        EventStates.Open(studio, EventTypeId.ComboMania);
        studio.Answers(new CombomaniaState(
            level, points, required, [.. _levels.Select((rewards, index) => new CombomaniaLevel(rewards, index < claimed))], "D/07", status, false));
        studio.Passes(0.4);
        if (claimed == _levels.Length)
            studio.Answers(new CombomaniaLeaders([.. _players.Select((player, index) => new CombomaniaLeader(
                player.Name, $"{AssetFolder.Address}/avatars/{_avatars[index % _avatars.Length]}.png", index * 7 % 40, player.Points, player.Rewards, index == 5))], isPrizeTaken));
        studio.Passes(level * 1.5 + 2.5);
    }

    private static Reward Chips(int count) => new(RewardType.Chips, "Chips", count);
    private static Reward Dice(int count) => new(RewardType.PowerDice, "PowerDice", count);
    private static Reward Gold(int count) => new(RewardType.Gold, "Gold", count);
}
