namespace Components.Common;

/// <summary>One reward on a tile: its picture, and how much of it.</summary>
public sealed class RewardView : Component
{
    public const float Width = 264;
    public const float Height = 290;

    private RewardPicture _preview = null!;
    private Label _amount = null!;

    public void Setup(IReward reward)
    {
        _amount.Plain = reward.Value.Written();
        _preview.Show(reward);
    }

    /// <summary>For rewards of which only the picture's name is known.</summary>
    public void SetItem(string assetName, int count)
    {
        _amount.Plain = count.Written();
        _preview.Show(assetName);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        var window = Node.Child("Window").Fill(10, 10, 10, 82);
        window.Panel(Plates.Window);
        window.Child("Light").Centre(240, 200).Panel(Plates.Glow).Alpha = 0.8f;
        _preview = window.Child("Preview").Centre(152, 152).Add<RewardPicture>();
        _amount = Node.Child("Amount").Fill(14, Node.Size.Y - 80, 14, 8).Label("", Letters.Number.Sized(54));
    }
}
