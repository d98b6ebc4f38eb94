using Core;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Pictures;

internal static class ShopRewardsStates
{
    private static readonly PurchasedItem _chips = new("rewards/Chips", "rewards/Chips", 20000, RewardType.Chips);
    private static readonly PurchasedItem _gold = new("rewards/Gold", "rewards/Gold", 200, RewardType.Gold);

    public static readonly SceneStates States = new(SceneNames.Popup_ShopRewards,
        ("one", studio => Show(studio, [_gold])),
        ("pass", studio => Show(studio, [new("offers/goldenpass_title", "Perk/goldenpass", 1, RewardType.Perk), new("rewards/VipPoints", "rewards/VipPoints", 50, RewardType.VipPoints)])),
        ("club", studio => Show(studio, [new("rewards/Vip", "rewards/Vip", 30, RewardType.Vip), _chips])),
        ("all", studio => Show(studio,
            [
                _chips, _gold,
                new("rewards/PowerDice", "rewards/PowerDice", 20, RewardType.PowerDice),
                new("rewards/QuickPhrase", "chat/season_01", 1, RewardType.QuickPhrase),
                new("rewards/Emoji", "emoji/season_01_a", 1, RewardType.Emoji),
            ],
            [new("Dice/dice_04", RewardType.Chips, 25), new("Cup/cup_06", RewardType.Gold, 10)])),
        ("events", studio => Show(studio, [_chips, _gold, new("rewards/PowerDice", "rewards/PowerDice", 2, RewardType.PowerDice)], isFromEvents: true)),
        ("many", studio => Show(studio, [.. Enumerable.Range(1, 8).Select(number => new PurchasedItem($"dc/dice_0{number}", $"Dice/dice_0{number}", number, RewardType.CollectionItem))])));

    private static void Show(Studio studio, IReadOnlyList<PurchasedItem> purchased, IReadOnlyList<CollectedItem>? collected = null, bool isFromEvents = false)
    {
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new ShopRewards(true, purchased, collected ?? [], isFromEvents))));
        studio.Passes(2.5);
    }
}
