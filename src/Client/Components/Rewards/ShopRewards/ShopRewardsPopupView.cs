using Components.ChestOpening;
using Protocol.Lobby;

namespace Components.ShopRewards;

/// <summary>Cards for what the player got, and small tiles for what was paid for things he had.</summary>
public sealed class ShopRewardsPopupView(Node purchasedItemsParent, Node collectedItemsParent)
{
    private const float Gap = 26;
    private const double Interval = 0.14;
    private const double Rise = 0.35;

    private static readonly Vector2 _tile = new(270, 130);

    private readonly List<Node> _cards = [];

    /// <summary>Where it comes from, if he may have forgotten.</summary>
    public required Node Reason { get; init; }

    public required PushButton ButtonBack { get; init; }
    public required PushButton ButtonOk { get; init; }

    public void InitializeRewards(Protocol.Lobby.ShopRewards rewards)
    {
        Reason.Active = rewards.IsFromEvents;
        collectedItemsParent.Parent!.Active = rewards.Collected.Count > 0;
        if (rewards.Collected.Count == 0)
            purchasedItemsParent.Place(40, 340, 1000, 1160);
        var largest = rewards.Purchased.Count switch { 1 => 1.7f, 2 => 1.5f, _ => 1.1f };
        Arrange(purchasedItemsParent, rewards.Purchased.Count, new Vector2(PrizeCardFace.Width, PrizeCardFace.Height), largest, (node, index) =>
        {
            _cards.Add(node);
            ShowPurchased(node, rewards.Purchased[index]);
        });
        Arrange(collectedItemsParent, rewards.Collected.Count, _tile, 1, (node, index) => ShowCollected(node, rewards.Collected[index]));
    }

    /// <summary>The cards come up one after the other.</summary>
    public void Reveal()
    {
        foreach (var (index, card) in _cards.Index())
        {
            var start = 0.12 + index * Math.Min(Interval, 0.9 / _cards.Count);
            var group = card.Get<Group>() ?? card.Add<Group>();
            var place = card.Anchored;
            (group.Alpha, card.Anchored) = (0, place - new Vector2(0, 60));
            new Timeline()
                .At(start, group.FadeTo(1, Rise).Ease(Ease.OutCubic))
                .At(start, card.MoveTo(place, Rise).Ease(Ease.OutBack))
                .Call(start + Rise, () => card.Get<Shine>()?.Play())
                .On(card);
        }
    }

    /// <summary>In rows as even as can be, each in the middle, and as large as there is room.</summary>
    private static void Arrange(Node parent, int count, Vector2 size, float largest, Action<Node, int> show)
    {
        if (count == 0)
            return;
        var (columns, scale) = Enumerable.Range(1, count).Reverse()
            .Select(columns => (columns, Math.Min((parent.Size.X + Gap) / (columns * (size.X + Gap)), (parent.Size.Y + Gap) / (Rows(columns) * (size.Y + Gap)))))
            .MaxBy(one => Math.Min(one.Item2, largest));
        scale = Math.Min(scale, largest);
        var rows = Rows(columns);
        for (var index = 0; index < count; index++)
        {
            var row = index / columns;
            var inRow = Math.Min(columns, count - row * columns);
            var node = parent.Child($"Item{index}").Centre(size.X, size.Y,
                (index % columns - (inRow - 1) / 2f) * (size.X + Gap) * scale, ((rows - 1) / 2f - row) * (size.Y + Gap) * scale);
            node.Scale = new Vector2(scale);
            show(node, index);
        }

        int Rows(int columns) => (count + columns - 1) / columns;
    }

    private static void ShowPurchased(Node node, PurchasedItem item)
    {
        var face = new PrizeCardFace(node);
        var picture = item.RewardType switch
        {
            RewardType.QuickPhrase => "BattlePass/bubble",
            RewardType.Emoji => null,
            _ => item.Preview,
        };
        face.Show(RampOf(item.RewardType), item.Name, picture, item.Amount.Written());
        face.CountsParts = item.RewardType == RewardType.CollectionItem;
        if (item.RewardType == RewardType.QuickPhrase)
            face.BottomText.Term(item.Preview);
        if (item.RewardType == RewardType.Perk)
            face.BottomText.Term(Captions.Season.Active);
        if (item.RewardType == RewardType.Vip)
            face.BottomText.Term(Captions.ShopRewards.Days, item.Amount);
        if (item.RewardType == RewardType.Emoji)
        {
            var emoji = node.Child("Emoji").Place(52, 85, 176, 176);
            emoji.Add(new EmojiLoader(emoji.Picture((Sprite?)null))).AssetName = item.Preview;
        }
    }

    private static void ShowCollected(Node node, CollectedItem item)
    {
        node.Panel(Plates.Tile);
        node.Child("Preview").Place(14, 17, 96, 96).SmallLoadedPicture().AssetName = item.Preview;
        node.Child("Currency").Place(116, 38, 54, 54).Picture(item.RewardType switch
        {
            RewardType.Chips => Art.Icons.Chips,
            RewardType.PowerDice => Art.Icons.PowerDie,
            _ => Art.Icons.Gold,
        });
        node.Child("Amount").Place(174, 36, 86, 58).Label("", Letters.Number.Sized(42)).Plain = item.RewardAmount.Written();
    }

    private static Ramp RampOf(RewardType type) => type switch
    {
        RewardType.Gold or RewardType.Perk or RewardType.Vip or RewardType.Vip1 or RewardType.Vip7 => Ramp.Gold,
        RewardType.PowerDice or RewardType.EpicCard => Ramp.Purple,
        RewardType.Chips or RewardType.Emoji or RewardType.VipPoints => Ramp.Coral,
        RewardType.Fp or RewardType.Dice or RewardType.Cup => Ramp.Green,
        _ => Ramp.Blue,
    };
}
