using Core;
using Protocol;
using Protocol.Lobby;
using Server.Settings;

namespace Pictures;

/// <summary>The pier of gifts at its beginning, at a gift that is sold, and while the gifts move on.</summary>
internal static class EndlessRewardsStates
{
    public static readonly SceneStates Pier = new(SceneNames.Event_EndlessRewards,
        ("begin", studio => Open(studio, 0)),
        ("for-sale", studio => Open(studio, 3)),
        ("taken", studio =>
        {
            Open(studio, 0);
            Take(studio, 0.8);
        }),
        ("moving", studio =>
        {
            Open(studio, 0);
            Take(studio, 1.5);
        }));

    private static void Take(Studio studio, double passes)
    {
        var config = ServerSettings.Read(SettingsFolder.Default).Events.EndlessRewards;
        studio.Run(() => _ = studio.Get<Components.Events.EndlessRewards.EndlessRewardsView>(SceneNames.Event_EndlessRewards)
            .ShowNext(config.Chain[6], null, studio.Get<ISoundPlayer>(), CancellationToken.None));
        studio.Passes(passes);
    }

    private static void Open(Studio studio, int index)
    {
        EventStates.Open(studio, EventTypeId.EndlessRewards);
        studio.Answers(new EndlessRewardsNews(ServerSettings.Read(SettingsFolder.Default).Events.EndlessRewards));
        studio.Passes(0.1);
        studio.Answers(new EndlessPosition(index, 200_000));
        studio.Passes(2.5);
    }
}
