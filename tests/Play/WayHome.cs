using Components.Common;
using Protocol.Realtime;

namespace Play;

/// <summary>Back to the lobby, from wherever a player may be.</summary>
internal static class WayHome
{
    private const int MostNews = 20;

    /// <summary>Taken by whoever wants to go home, where Escape would lead elsewhere or nowhere.</summary>
    private static readonly string[] _ways =
    [
        "Game_Leave_Popup/Leave", "Advert_Popup/Popup/Close", "SignIn_Popup/Cancel", "Purchase_Popup/Cancel", "BP_SeasonRewardClaim_Popup/Claim",
        "System_Message/Orange", "System_Message/Close", "System_Message/Green", "Menu_Logo/Guest",
    ];

    private static readonly string[] _lobby = [SceneNames.Lobby_Background, SceneNames.Lobby_Bars, SceneNames.Lobby_Main];

    public static bool IsHome(this TestPlayer player) => player.CanTap("Lobby_Main/Play") && player.CanTap("Lobby_Bars/Settings");

    /// <returns>What he has pressed.</returns>
    public static string StepsHome(this TestPlayer player)
    {
        if (_ways.FirstOrDefault(player.Hits) is { } way)
            return way;
        player.Presses(Key.Escape);
        return "Escape";
    }

    public static void GoesHome(this TestPlayer player, Action<string>? tells = null)
    {
        for (var end = player.Now + 200; !player.IsHome(); player.Passes(1.5))
        {
            if (player.Now > end)
                throw new PlayException($"He finds no way home: {player.Situation()}");
            var way = player.StepsHome();
            tells?.Invoke($"home by {way}");
        }
    }

    /// <summary>What has waited for them shows itself, one after the other, and then no more.</summary>
    public static void StayHome(this IReadOnlyCollection<TestPlayer> players, Action<string>? tells = null)
    {
        for (var visits = 0; visits == 0 || players.Any(player => !player.IsHome()); visits++)
        {
            if (visits > MostNews)
                throw new PlayException($"There is always something else: {string.Join("; ", players.Select(player => player.Situation()))}");
            foreach (var player in players)
                player.GoesHome(tells);
            players.First().Passes(8);
        }
    }

    /// <inheritdoc cref="StayHome"/>
    public static void StaysHome(this TestPlayer player, Action<string>? tells = null) => StayHome([player], tells);

    /// <summary>He is there, nothing else is left on the screen, and he is shown what he owns.</summary>
    public static void AssertLobby(this TestPlayer player)
    {
        if (!player.IsHome())
            throw new PlayException($"The lobby is taken away again: {player.Situation()}");
        if (!player.Scenes().SequenceEqual(_lobby))
            throw new PlayException($"More or less than the lobby is shown: {player.Situation()}");
        var canvases = player.Game.Stage.Canvases.Where(c => c is { IsOn: true, Shown: true }).Select(c => c.Node.Path.Split('/')[0]).Distinct().Except(_lobby).ToArray();
        if (canvases.Length > 0)
            throw new PlayException($"There are remains of {string.Join(", ", canvases)}: {player.Situation()}");
        if (player.Get<IContextManager>().ActiveContexts is not [Core.ExecutionContext.Lobby])
            throw new PlayException($"The lobby doesn't hear him: {player.Situation()}");
        if (player.Game.Run(() => BlurredBackground.Count.Value) is not 0 and var count)
            throw new PlayException($"{count} backgrounds of popups are left, and the balances stand still: {player.Situation()}");
        if (player.Get<RealtimeClient>().InRoom)
            throw new PlayException($"He is still in a room: {player.Situation()}");
        player.AssertBalances();
    }

    /// <summary>What is shown. The developers' tools are there from the start, and go only with a search.</summary>
    public static IEnumerable<string> Scenes(this TestPlayer player) => player.Get<SceneTransitionController>().GetActiveScenes.Except([SceneNames.Debugs]).Order();

    /// <summary>What one wants to know when he is where he shouldn't be.</summary>
    public static string Situation(this TestPlayer player) =>
        $"shown are {string.Join(", ", player.Scenes())}; contexts are {string.Join(", ", player.Get<IContextManager>().ActiveContexts)}; "
        + $"he is {player.Get<RealtimeClient>().State} and can tap {string.Join(", ", player.Controls())}; "
        + $"see {player.Picture($"situation-{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.png")}";
}
