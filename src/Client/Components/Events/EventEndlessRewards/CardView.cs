using System.Globalization;
using Protocol.Settings;

namespace Components.Events.EndlessRewards;

public enum CardState { Locked, Unlocked, Claimed }

/// <summary>A gift on the pier.</summary>
public sealed class CardView : Component
{
    public const float Width = 460;
    public const float Height = 440;

    private const int LargeValue = 9999;

    private Image _background = null!;
    private Image _window = null!;
    private Node _rewards = null!;
    private Node _padlock = null!;
    private Group _padlockFade = null!;
    private Node _checkmark = null!;
    private Image _bloom = null!;
    private bool _isForSale;

    public PushButton Button { get; private set; } = null!;

    /// <param name="price">Null for what the store doesn't sell.</param>
    public void Setup(EndlessReward gift, string? price)
    {
        _isForSale = gift.ChainItemType == ChainItemType.Purchase;
        foreach (var old in _rewards.Children.ToArray())
            old.Destroy();
        var single = gift.Rewards.Count == 1;
        foreach (var (index, reward) in gift.Rewards.Index())
        {
            var place = _rewards.Child("Reward").Centre(single ? 340 : 130, 290, (index - (gift.Rewards.Count - 1) / 2f) * 138);
            var size = single ? 204 : 112;
            place.Child("Picture").Centre(size, size, 0, 34).Add<RewardPicture>().Show(Components.Common.Reward.Of(reward));
            place.Child("Count").Centre(single ? 320 : 130, 70, 0, -108).Label(Format(reward.Value), Letters.Number.Sized(single ? 56 : 42));
        }
        if (_isForSale)
            Button.Label.Plain = price ?? "";
        else
            Button.Label.Term(gift.ChainItemType == ChainItemType.Free ? Captions.EndlessRewards.Free : Captions.EndlessRewards.ForAdverts);
    }

    public void SetState(CardState state)
    {
        _background.Sprite = state switch
        {
            CardState.Claimed => EndlessRewardsPlates.Claimed,
            _ when _isForSale => EndlessRewardsPlates.ForSale,
            CardState.Unlocked => EndlessRewardsPlates.Unlocked,
            _ => EndlessRewardsPlates.Locked,
        };
        _window.Sprite = state == CardState.Locked && !_isForSale ? EndlessRewardsPlates.LockedWindow : EndlessRewardsPlates.Window;
        _padlockFade.Alpha = state == CardState.Locked ? 1 : 0;
        (_padlock.Anchored, _padlock.Angle) = (Vector2.Zero, 0);
        _checkmark.Active = state == CardState.Claimed;
        Button.Node.Active = state != CardState.Claimed;
        Button.Interactable = state == CardState.Unlocked;
        _bloom.Alpha = 0;
    }

    /// <summary>The padlock falls off.</summary>
    public void Unlock()
    {
        SetState(CardState.Unlocked);
        _padlockFade.Alpha = 1;
        new Timeline()
            .At(0, _padlock.MoveTo(new Vector2(20, -90), 0.35).Ease(Ease.InQuad))
            .At(0, _padlock.TurnTo(-25, 0.35))
            .At(0.1, _padlockFade.FadeTo(0, 0.25))
            .At(0, Bloom())
            .On(Node);
    }

    public void Collect()
    {
        SetState(CardState.Claimed);
        new Timeline().At(0, _checkmark.ScaleTo(1, 0.3).From(Vector2.Zero).Ease(Ease.OutBack)).At(0, Bloom()).On(Node);
    }

    protected override void Joined()
    {
        _bloom = Node.Child("Bloom").Centre(720, 680).Panel(Plates.Glow);
        _background = Node.Child("Face").Fill().Panel(EndlessRewardsPlates.Locked);
        _window = Node.Child("Window").Place(18, 18, 424, 304).Panel(EndlessRewardsPlates.LockedWindow);
        _rewards = _window.Node.Child("Rewards").Fill();
        Button = Node.Child("Take").Place(30, 342, 400, 76).PushButton(Ramp.Green, "", 44);
        var corner = Node.Child("Corner").Place(372, 0, 92, 92);
        _padlockFade = corner.Add<Group>();
        _padlock = corner.Child("Padlock").Centre(92, 92);
        _padlock.Picture(Art.Icons.Padlock);
        _checkmark = Node.Child("Taken").Centre(170, 170, 0, -150);
        _checkmark.Panel(Plates.Badge(Ramp.Green));
        _checkmark.Child("Check").Centre(110, 110).Picture(Art.Icons.Check);
        SetState(CardState.Locked);
    }

    private static string Format(int value) =>
        value >= LargeValue ? string.Create(CultureInfo.InvariantCulture, $"{value / 1000.0:0.#}K") : $"{value}";

    private Tween Bloom()
    {
        _bloom.Alpha = 0.9f;
        return _bloom.FadeTo(0, 0.6).Ease(Ease.OutQuad);
    }
}
