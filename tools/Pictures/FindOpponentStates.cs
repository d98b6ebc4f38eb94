using Components.FindOpponent;
using Components.GameServices;
using Core;

namespace Pictures;

internal static class FindOpponentStates
{
    public static readonly SceneStates States = new(SceneNames.FindOpponent,
        ("arriving", studio => Enter(studio, 0.8)),
        ("searching", studio => Enter(studio, 2.6)),
        ("found", studio => Find(studio)),
        ("chips", studio =>
        {
            Find(studio);
            Becomes(studio, SearchState.AnimatingBet, 1.5);
        }),
        ("practice", studio =>
        {
            Find(studio);
            studio.Run(() => studio.Get<ISearchModel>(SceneNames.FindOpponent).Prize = 0);
            studio.Passes(0.1);
        }));

    private static void Enter(Studio studio, double wait)
    {
        studio.Hides(SceneNames.LoginScreen);
        studio.Opens(SceneNames.FindOpponent);
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.Username, player.AvatarUrl, player.LeagueId, player.Rank) = ("Whisker", $"{AssetFolder.Address}/avatars/cat.png", 3, 7);
            studio.Get<IntermediatePlayersInfo>().Local.CupPreviewAddress = "Cup/cup_01";
            studio.Get<ISearchModel>(SceneNames.FindOpponent).Prize = 950;
        });
        Becomes(studio, SearchState.InitialSearching, wait);
    }

    private static void Find(Studio studio)
    {
        Enter(studio, 3);
        studio.Run(() =>
        {
            var opponent = studio.Get<IntermediatePlayersInfo>().Opponent;
            (opponent.Name, opponent.AvatarUrl, opponent.LeagueId, opponent.Rank, opponent.CupPreviewAddress) =
                ("Captain Marmalade", $"{AssetFolder.Address}/avatars/fox.png", 5, 3, "Cup/cup_04");
        });
        Becomes(studio, SearchState.Found, 4);
    }

    private static void Becomes(Studio studio, SearchState state, double wait)
    {
        studio.Run(() => studio.Get<ISearchModel>(SceneNames.FindOpponent).State = state);
        studio.Passes(wait);
    }
}
