using Components.Chest;

namespace Components.ChestOpening;

/// <summary>One prize as a card.</summary>
public sealed class RewardCardView : Component
{
    private const string ChipsDefaultAssetName = "Shop/chips1";
    private const string PowerDiceDefaultAssetName = "Shop/powerdice1";
    private const string GoldDefaultAssetName = "Shop/gold1";
    private const string VIPPointsDefaultAssetName = "Shop/vippoints_icon";

    private PrizeCardFace _face = null!;

    public CardDuplicateAnimation AnimationOnDuplicate { get; private set; } = null!;

    /// <summary>Of the light in which it is shown.</summary>
    public Ramp Ramp { get; private set; } = Ramp.Gold;

    /// <summary>First the item is seen, then what is paid for it.</summary>
    public bool IsPaidOut { get; private set; }

    public void SetPrizeInfo(PrizeCardModel prize)
    {
        var state = (prize as CollectionPrizeCardModel)?.PrizeCardState ?? PrizeCardState.None;
        IsPaidOut = state != PrizeCardState.None;
        _face.Origin = IsPaidOut ? (prize as CollectionPrizeCardModel)!.Parts.Preview : null;
        AnimationOnDuplicate.Node.Active = IsPaidOut;
        _face.CountsParts = prize is CollectionPrizeCardModel && !IsPaidOut;
        if (prize is not CollectionPrizeCardModel { Parts: var parts })
        {
            ShowCurrency(prize.PrizeCardType, prize.Amount);
            return;
        }
        Ramp = Rarity.Of(parts.Rarity);
        if (!IsPaidOut)
        {
            _face.Show(Ramp, parts.Name, parts.Preview, $"+{parts.Amount}");
            return;
        }
        SetupSpritePrize(parts.RewardType, parts.RewardAmount);
        Ramp = Rarity.Of(parts.Rarity);
        AnimationOnDuplicate.ResetView();
        AnimationOnDuplicate.SetPreviewInfo(Ramp, parts.Name, parts.Preview);
        if (state == PrizeCardState.Duplicate)
            AnimationOnDuplicate.SetDuplicate();
        else
            AnimationOnDuplicate.SetCollected();
    }

    public void Glint() => _face.Shine.Play();

    protected override void Joined()
    {
        // The card is drawn at the size it has in its place.
        Node.Size = new Vector2(PrizeCardFace.Width, PrizeCardFace.Height) / 2;
        var card = Node.Child("Card").Centre(PrizeCardFace.Width, PrizeCardFace.Height);
        card.Scale = new Vector2(0.5f);
        _face = new PrizeCardFace(card);
        AnimationOnDuplicate = card.Child("Duplicate").Add<CardDuplicateAnimation>();
    }

    private void SetupSpritePrize(RewardType rewardType, int amount)
    {
        if (rewardType is RewardType.Chips or RewardType.PowerDice or RewardType.Gold)
            ShowCurrency(rewardType switch
            {
                RewardType.Chips => PrizeCardType.Chips,
                RewardType.PowerDice => PrizeCardType.PowerDice,
                _ => PrizeCardType.Gold,
            }, amount);
    }

    private void ShowCurrency(PrizeCardType type, int amount)
    {
        var (ramp, term, picture) = type switch
        {
            PrizeCardType.Chips => (Ramp.Gold, "chips", ChipsDefaultAssetName),
            PrizeCardType.PowerDice => (Ramp.Purple, "power dice", PowerDiceDefaultAssetName),
            PrizeCardType.Gold => (Ramp.Gold, "gold", GoldDefaultAssetName),
            _ => (Ramp.Coral, "vip_points", VIPPointsDefaultAssetName),
        };
        Ramp = ramp;
        _face.Show(ramp, term, picture, $"+{amount.Written()}");
    }
}

/// <summary>Cards to use again and again. A chest with more prizes makes more of them.</summary>
public sealed class CardsPool(Node parent)
{
    private const int Amount = 4;

    private readonly List<RewardCardView> _cards = [.. Enumerable.Range(0, Amount).Select(_ => Make(parent))];

    public RewardCardView GetCard()
    {
        var card = _cards.Find(card => !card.Node.Active);
        if (card == null)
            _cards.Add(card = Make(parent));
        card.Node.Active = true;
        return card;
    }

    public void ReturnObjectsToPool()
    {
        foreach (var card in _cards)
        {
            card.Node.SetParent(parent, keepPlace: false);
            card.Node.Active = false;
        }
    }

    private static RewardCardView Make(Node parent)
    {
        var card = parent.Child("Card").Add<RewardCardView>();
        card.Node.Active = false;
        return card;
    }
}
