using Components.Tutorials;
using GameLogic;

namespace Play;

/// <summary>What the host shows a new player after the lesson, or without it.</summary>
public sealed class FirstEveningTests
{
    [Fact]
    public void The_host_leads_to_the_first_duel_and_to_the_first_chest()
    {
        using var player = Newcomer();
        player.FollowsHostToFirstDuel();
        player.PlaysToTheEnd();
        player.Taps($"{SceneNames.GameOver_DuelGame}/Continue");

        player.Sees("A chest for you");
        player.Taps(Host.Thing);
        player.Sees("It’s ready", atMost: 10);
        player.Taps(Host.Thing);
        player.Waits(SceneNames.ChestOpening);
        player.Leaves(SceneNames.Tutorial_Overlay);
    }

    private static TestPlayer Newcomer()
    {
        var player = TestPlayer.StartAsNewcomer();
        player.Taps($"{SceneNames.TutorialSuggestion}/Skip");
        return player;
    }
}

internal static class Host
{
    /// <summary>What the host has framed.</summary>
    public const string Thing = $"{SceneNames.Tutorial_Overlay}/Square/Frame";

    public static void FollowsHostToFirstDuel(this TestPlayer player)
    {
        player.Sees("one seat is yours");
        player.Taps(Thing);
        player.Sees("put in the bet");
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Sees("just right for a start");
        player.Taps(Thing);
        player.Waits(SceneNames.FindOpponent);
        player.BeginsDuel();
    }
}
