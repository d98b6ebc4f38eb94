using Components.Lobby;

namespace Components.BattlePass;

/// <summary>One reward on the track. The whole tile can be pressed: what it then does is somebody else's business.</summary>
public sealed class BPRewardItemView(BattlePassReward reward) : Component
{
    public const float Height = 168;

    private const double PopTime = 0.22;

    private Node _claim = null!;
    private Node _light = null!;
    private Node _collected = null!;
    private Node _check = null!;
    private Node _padlock = null!;
    private Node? _ribbon;
    private Node _amount = null!;
    private Node _picture = null!;
    private LobbyItemAnimation _swing = null!;
    private bool _isClaimed;

    public BattlePassReward Reward => reward;
    public Button Button { get; private set; } = null!;

    /// <param name="canClaim">It waits to be collected.</param>
    /// <param name="needsPass">No level opens it without a pass.</param>
    public void Show(bool canClaim, bool needsPass)
    {
        (_claim.Active, _light.Active, _amount.Active) = (canClaim, canClaim, !canClaim);
        _swing.AnimationActive = canClaim;
        // The button takes the place of the amount, which then stands beside the picture.
        var isAside = canClaim && reward.Value > 1;
        _picture.Anchored = _picture.Anchored with { X = isAside ? -Node.Size.X * 0.25f : 0 };
        _picture.SizeDelta = new Vector2(isAside ? Math.Min(86, Node.Size.X * 0.42f) : 104);
        _padlock.Active = needsPass && !reward.IsClaimed;
        _collected.Active = _check.Active = reward.IsClaimed;
        _ribbon?.Active = !reward.IsClaimed;
        if (reward.IsClaimed && !_isClaimed && Node.IsSeen)
            _check.ScaleTo(1, PopTime).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        _isClaimed = reward.IsClaimed;
    }

    /// <summary>The level has just opened it.</summary>
    public Tween Pop() => Node.ScaleTo(1, PopTime).FromLater(new Vector2(1.06f)).Ease(Ease.OutCubic);

    protected override void Joined()
    {
        var width = Node.Size.X;
        _light = Node.Child("Light").Centre(367, 367, 0, 8);
        _light.Panel(Plates.Glow);
        var face = Node.Child("Face").Fill();
        Button = Node.Add(new AnimatedButton { ControllableObject = face }).Button;
        Node.Get<AnimatedButton>()!.SetModifiedScale(0.95f);
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));
        face.Panel(reward.IsGolden ? SeasonPlates.GoldenReward : SeasonPlates.FreeReward);

        _picture = face.Child("Picture").Fasten(Anchors.Top, 0, -62, 104, 104);
        _picture.Add<SeasonPicture>().Show(reward);
        _swing = _picture.Add(new LobbyItemAnimation(2.6 + reward.Id % 7 * 0.3));
        _amount = face.Child("Amount").Fasten(Anchors.Bottom, 0, 28, width - 16, 46);
        if (reward.RewardType == RewardType.QuickPhrase)
            _amount.Term(reward.Name!, Letters.Caption.Sized(26));
        else if (!reward.IsExclusive)
            _amount.Label("", Letters.Number.Sized(36)).Number(reward.Value);

        // It looks like a button, and the tile is what is pressed.
        _claim = face.Child("Claim").Fasten(Anchors.Bottom, 0, 32, width - 16, 50);
        _claim.Panel(Plates.Button(Ramp.Green, 7, 20));
        _claim.Add(new Shine { Pause = 4 }).Play();
        if (reward.Value > 1)
            _claim.Child("Count").Fasten(Anchors.Top, width * 0.2f, 49, width * 0.48f, 60).Label("", Letters.Number.Sized(42)).Number(reward.Value);
        _claim.Child("Caption").Fill(10, 0, 10, 4).Term(Captions.Collect, Ramp.Green.Text(29));

        _collected = face.Child("Collected").Fill();
        _collected.Panel(SeasonPlates.Collected);
        _check = face.Child("Check").Fasten(Anchors.TopRight, -18, -16, 66, 66);
        _check.Panel(LobbyPlates.Check);
        _check.Child("Sign").Fill(11).Picture(Art.Icons.Check);
        if (reward.IsExclusive)
        {
            _ribbon = face.Child("Ribbon").Fasten(Anchors.Top, -26, 0, 150, 42);
            _ribbon.Panel(LobbyPlates.Tag);
            _ribbon.Child("Text").Fill(10, 0, 10, 2).Term(Captions.Season.Exclusive, Ramp.Coral.Text(23));
            _ribbon.Angle = 5;
        }
        _padlock = face.Child("Padlock").Fasten(Anchors.TopRight, -18, -16, 58, 58);
        _padlock.Panel(SeasonPlates.Padlock);
        _padlock.Child("Sign").Fill(8).Picture(Art.Icons.Padlock);
    }
}
