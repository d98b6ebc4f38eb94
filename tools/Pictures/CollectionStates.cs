using Components.Collection;
using Components.Lobby;
using Core;
using Protocol;
using Protocol.Lobby;

namespace Pictures;

/// <summary>The collection of somebody who has played for some weeks.</summary>
internal static class CollectionStates
{
    private static readonly (int Number, string Rarity, int Rank, int Parts, int Cup, int Die)[] _items =
    [
        (1, "default", 0, 0, 0, 0),
        (2, "common", 1, 20, 20, 20),
        (3, "common", 1, 40, 31, 40),
        (4, "rare", 2, 60, 60, 12),
        (5, "rare", 2, 100, 64, 64),
        (6, "epic", 3, 80, 80, 0),
        (7, "unique", 5, 1, 0, 1),
        (8, "vip", 4, 1, 0, 0),
    ];

    public static readonly SceneStates Items = new(SceneNames.Collection,
        ("cups", studio => Open(studio)),
        ("dice", studio =>
        {
            Open(studio);
            studio.Press(SceneNames.Collection, "Tab1");
            studio.Passes(1);
        }));

    public static readonly SceneStates Preview = new(SceneNames.Collection_Preview,
        ("cup", studio => Look(studio, 206)),
        ("locked", studio => Look(studio, 205)),
        ("selected", studio => Look(studio, 202)),
        ("die", studio => Look(studio, 107)));

    private static void Look(Studio studio, int id)
    {
        Open(studio);
        studio.Fire(SceneNames.Collection, new SetCollectionCategorySignal(id < 200 ? CollectionCategoryType.Dice : CollectionCategoryType.Cup));
        studio.Fire(SceneNames.Collection, new ShowCollectionItemPreviewSignal(id));
        studio.Passes(2);
    }

    private static void Open(Studio studio)
    {
        LobbyStates.Enter(studio);
        studio.Fire(SceneNames.Lobby_Bars, new CollectionSignal());
        studio.Passes(1);
        studio.Run(() => studio.Get<HandleCollectionInfoCommand>().Hear(new CollectionList(
        [
            .. _items.Select(one => Entry(200, "cp/cup", "Cup/cup", "CupModel/cup", 0, one, one.Cup)),
            .. _items.Select(one => Entry(100, "dc/dice", "Dice/dice", "DiceModel/dice", 1, one, one.Die)),
        ])));
        studio.Passes(1);
    }

    private static CollectionEntry Entry(int first, string term, string picture, string model, int category, (int Number, string Rarity, int Rank, int Parts, int Cup, int Die) one, int owned) => new(
        first + one.Number, $"{term}_{one.Number:00}", one.Rank, category, $"{picture}_{one.Number:00}", $"{model}_{one.Number:00}", one.Parts, owned,
        IsSelected: one.Number == 2, one.Rarity == "epic" ? RewardType.PowerDice : RewardType.Chips, one.Rarity switch { "common" => 300, "rare" => 1500, "epic" => 10, _ => 0 },
        IsRecent: one.Number == 4 && owned >= one.Parts, one.Rarity);
}
