using Components.Chat;
using Components.GameServices;
using Core;
using Engine;
using Game.Chat;
using GameUI.PlayerInfo;
using Protocol.Lobby;

namespace Pictures;

/// <summary>What two players say to each other at the table, and what one sees of the other.</summary>
internal static class TalkStates
{
    private static readonly string[] _faces =
    [
        "puffin-laugh", "puffin-love", "puffin-wow", "puffin-cry", "puffin-angry", "puffin-cool", "seal-hello", "fox-wink", "frog-party", "bear-sleep", "owl-dizzy", "rabbit-please",
    ];

    private static readonly string[] _phrases = ["hello", "good_luck", "nice_roll", "good_game", "so_close", "oops", "wow", "thanks"];

    public static readonly SceneStates States = new(SceneNames.Game,
        ("talk-closed", studio => Talk(studio, isOpen: false)),
        ("talk-opponents-turn", studio => Talk(studio, isOpen: false, active: 2)),
        ("talk-faces", studio => Talk(studio, isOpen: true)),
        ("talk-phrases", studio => Talk(studio, isOpen: true, tab: 1)),
        ("opponent", studio => Look(studio, 20500)),
        ("opponent-computer", studio => Look(studio, 0)));

    private static void Talk(Studio studio, bool isOpen, int tab = 0, int active = 1)
    {
        GameStates.Sit(studio, active: active);
        studio.Run(() => studio.Get<LocalChatSetup>().Items.Value =
        [
            .. _faces.Select(name => new ChatItem(ChatItemKind.Emoji, $"emoji/{name}")),
            .. _phrases.Select(name => new ChatItem(ChatItemKind.Phrase, $"chat/{name}")),
        ]);
        studio.Fire(SceneNames.Game, ConfigureChatSignal.ShowButton);
        studio.Passes(1);
        studio.Run(() =>
        {
            var chat = studio.Get<LocalChatSetup>();
            chat.SendMessage(chat.Items.Value[0]);
            chat.ShowMessage(chat.Items.Value[^6]);
            var view = studio.Get<ChatView>(SceneNames.Game);
            (view.IsVisible, view.Tabs.Selected.Value) = (isOpen, tab);
        });
        studio.Passes(1);
    }

    private static void Look(Studio studio, int id)
    {
        GameStates.Sit(studio);
        studio.Fire(SceneNames.Game, ConfigureChatSignal.ShowButton);
        studio.Run(() =>
        {
            var opponent = studio.Get<IntermediatePlayersInfo>().Opponent;
            (opponent.PlayerId, opponent.Name) = (id, "Marmalade");
            opponent.Statistics.Clear();
            opponent.Statistics.Add(new Stat("registerDate", "2026-03-14"));
            opponent.Statistics.Add(new Stat("winRate", "53"));
            studio.Get<PlayerInfoContainerView>(SceneNames.Game).Toggle();
        });
        studio.Passes(1);
    }
}
