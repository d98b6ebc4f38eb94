using Client.Tests.Components.CreateGame;
using Client.Tests.Components.GameOver;
using Client.Tests.Components.VIP;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Message = Core.SystemMessageConfigurationSignal;

namespace Client.Tests.Components;

public class TextFitTests
{
    /// <summary>Letters smaller than this share of their size look like a mistake beside the others.</summary>
    private const float Least = 0.8f;

    /// <summary>The player enters the next league, falls into the one below, had as much as the other, wins alone, and is second of two.</summary>
    private static (string Screen, ServerEvent Result)[] Results =>
    [
        (SceneNames.GameOver_DuelGame, ResultEvents.Match(ResultEvents.Won with { Stars = 10 })),
        (SceneNames.GameOver_DuelGame, ResultEvents.Match(ResultEvents.Won with { IsWon = false, StarsChange = -1, Stars = 9 })),
        (SceneNames.GameOver_DuelGame, ResultEvents.Match(ResultEvents.Won with { Scores = [12500, 12500] })),
        (SceneNames.GameOver_RiskGame, ResultEvents.Match(ResultEvents.Won)),
        (SceneNames.GameOver_Tournament, ResultEvents.Tournament),
        (SceneNames.Popup_LevelUp, ServerEvent.Of(new LevelReached(100, [new(RewardType.Chips, "Chips", 10_000), new(RewardType.PowerDice, "PowerDice", 2), new(RewardType.Gold, "Gold", 20)]))),
    ];

    [Theory, ClassData(typeof(AllLanguages))]
    public void Everything_has_room_for_its_words(Language language)
    {
        using var client = new WholeClient();
        client.Run(() => client.Game.Terms.Language.Value = language);
        Check(client, SceneNames.LoginScreen);

        foreach (var waits in new[] { "reconnecting", "creating room", "waiting for friend" })
        {
            client.Run(() => client.Signals.Fire(new SetTextForMessageBoxSignal(client.Game.Terms.Text(waits))));
            Check(client, SceneNames.Reconnect);
        }

        client.Hears(ServerEvent.Of(News.Settings with { Leagues = [News.League(0), News.League(1), News.League(2)], VipLevels = VipWindowTests.Levels }));
        foreach (var screen in client.Screens)
        {
            client.Run(() => client.Director.LoadAndActivate(screen));
            client.Passes(0.5);
            Check(client, screen);
        }

        client.Run(() => client.Get<IPlayerGlobalData>(SceneNames.Root).Level = 12);
        foreach (var (screen, result) in Results)
        {
            client.Hears(result);
            client.Run(() => client.Director.LoadAndActivate(screen));
            client.Passes(8);
            Check(client, screen);
            client.Run(() => client.Director.Deactivate(screen, immediately: true));
            client.Passes(0.5);
        }

        client.HearsOfTables();
        client.SeesTables(level: 5);
        Check(client, SceneNames.SelectGameScene);

        var messages = typeof(Message).GetFields().Select(field => field.GetValue(null)).OfType<Message>()
            .Concat(client.Run(() => new[] { Message.BuyVipPoints(1500, 900, null, null), Message.GetFreeReward(RewardType.PowerDice, 10000), Message.GetUpdateLots(100) }));
        foreach (var message in messages)
        {
            client.Fire(message);
            client.Frame();
            Check(client, SceneNames.SystemMessage);
        }
    }

    private static void Check(WholeClient client, string scene) => client.Run(() =>
    {
        foreach (var label in client.Game.Scenes.Root(scene)!.Below<Label>().Where(label => label.Node.ActiveInTree && label.Text.Length > 0))
            Assert.True(!label.IsCut && label.Shrunk >= Least, $"'{label.Text}' has no room in '{label.Node.Path}'.");
    });
}
