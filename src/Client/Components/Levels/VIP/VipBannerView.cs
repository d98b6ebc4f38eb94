namespace Components.VIP;

/// <summary>Sells the membership, and sums up what it brings at the player's level.</summary>
public sealed class VipBannerView : Component
{
    private const float ItemWidth = 166;
    private const float ItemPitch = 178;

    private bool? _isMember;

    public required Node Rewards { get; init; }
    public required Label Description { get; init; }
    public required PushButton InfoButton { get; init; }
    public required PushButton BuyButton { get; init; }
    public required PushButton ShopButton { get; init; }
    public required Node CooldownContainer { get; init; }
    public required Label Cooldown { get; init; }

    /// <summary>Few stand in the middle, more can be scrolled.</summary>
    public void SetupRewards(IReadOnlyList<Reward> rewards)
    {
        foreach (var old in Rewards.Children.ToArray())
            old.Destroy();
        var width = rewards.Count * ItemPitch - (ItemPitch - ItemWidth) + 56;
        var room = Rewards.Parent!.Size.X;
        Rewards.SizeDelta = new Vector2(Math.Max(width, room), 0);
        var begin = 28 + Math.Max(0, room - width) / 2;
        foreach (var (index, reward) in rewards.Index())
            Rewards.Child("Reward").Fasten(Anchors.Left, begin + index * ItemPitch + ItemWidth / 2, 4, ItemWidth, 196).Add<VipBannerItemView>().Setup(reward);
    }

    public int Price { set => BuyButton.Label.Term(Captions.Vip.JoinFor, value); }

    /// <summary>How long a bought membership lasts.</summary>
    public int Days { private get; set; }

    public BuyState State
    {
        set
        {
            BuyButton.Busy = value == BuyState.Requesting;
            BuyButton.Node.Active = value != BuyState.Bought;
            CooldownContainer.Active = value == BuyState.Bought;
        }
    }

    public TimeSpan ResetTimer { set => Cooldown.Text = value.TimerTextFormatter(); }

    public void SetVipTimer(int seconds)
    {
        var isMember = seconds > 0;
        if (isMember)
            Description.Text = $"{GameLoop.Current.Terms.Text(Captions.Vip.IsMember)} <color={Ramp.Gold.Edge}>{TimeSpan.FromSeconds(seconds).TimerTextFormatter()}</color>";
        else if (_isMember != false)
            Description.Term(Captions.Vip.Offer, Days);
        _isMember = isMember;
    }

    public enum BuyState { Idle, Requesting, Bought }
}

/// <summary>One of the things that a membership brings.</summary>
public sealed class VipBannerItemView : Component
{
    public void Setup(Reward reward)
    {
        Node.Panel(Plates.Tile);
        Node.Child("Window").Fill(8, 8, 8, 84).Panel(Plates.Window);
        Node.Child("Logo").Fasten(Anchors.Top, 0, -60, 88, 88).Add<RewardPicture>().Show(reward);
        Node.Child("Amount").Fill(8, 108, 8, 40).Label(reward.Name == VipConst.Cashback ? $"{reward.Value}%" : $"x{reward.Value}", Letters.Number.Sized(38));
        Node.Child("Title").Fill(8, 148, 8, 10).Term("vip/banner/" + reward.Name, Letters.Caption.Sized(26));
    }
}
