using Components.Chest;
using Components.Shop;
using Core;
using Protocol;
using Protocol.Settings;

namespace Pictures;

/// <summary>The lobby's chests, and the popups about them.</summary>
internal static class ChestStates
{
    public static readonly SceneStates Lobby = new(SceneNames.Lobby_Main, ("chests", studio => Enter(studio)), ("gift-later", studio =>
    {
        Enter(studio);
        studio.Run(() => Wait(studio, 9000));
        studio.Passes(0.3);
    }));

    public static readonly SceneStates Popup = new(SceneNames.Popup_Chest,
        ("slot", studio =>
        {
            Enter(studio);
            studio.Press(SceneNames.Lobby_Main, "Slot1");
            studio.Passes(1);
        }),
        ("later", studio =>
        {
            Enter(studio);
            studio.Press(SceneNames.Lobby_Main, "Slot2");
            studio.Passes(1);
        }),
        ("sold", studio =>
        {
            Enter(studio);
            studio.Run(() => studio.Get<ChestPopupModel>().ShowForSale(studio.Get<ChestSettings>().Settings["golden"], new StoreItem("", 0.99m, "USD")));
            studio.Opens(SceneNames.Popup_Chest);
        }));

    public static readonly SceneStates Gift = new(SceneNames.Popup_FreeChest,
        ("guest", studio => OpenGift(studio, isMember: false)),
        ("member", studio => OpenGift(studio, isMember: true)));

    private static void OpenGift(Studio studio, bool isMember)
    {
        Enter(studio);
        studio.Run(() =>
        {
            Wait(studio, 9000);
            var player = studio.Get<IPlayerGlobalData>();
            (player.VIPLevel, player.MembershipTimeLeft, player.SkipVIPChestAvailable) = (2, isMember ? 86400 : 0, isMember);
        });
        studio.Press(SceneNames.Lobby_Main, "GiftChest");
        studio.Passes(1);
    }

    private static void Enter(Studio studio)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() =>
        {
            var chests = studio.Get<LobbyChestsModel>();
            foreach (var (slot, (kind, time, cost)) in chests.ChestSlots.Zip([("golden", 0, 0), ("silver", 9660, 11), ("copper", -1, 8)]))
            {
                slot.Name.Value = kind;
                slot.TimeItTakes.Value = 7200;
                slot.Follow(time, cost);
            }
            Wait(studio, 0);
        });
        studio.Passes(0.5);
    }

    private static void Wait(Studio studio, int seconds)
    {
        var gift = studio.Get<LobbyChestsModel>().FreeChest;
        gift.TimeToUnlock = seconds;
        gift.State.Value = seconds > 0 ? FreeChestState.Resetting : FreeChestState.Ready;
    }
}
