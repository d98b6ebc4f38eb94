namespace Components.FindOpponent;

/// <summary>A player's cup with two dice in it.</summary>
public sealed class CupPreviewView : Component
{
    private const double RattleTime = 0.6;

    private SpriteLoader _loader = null!;
    private Image _front = null!;
    private Tween? _rattle;

    public string? AssetName
    {
        set
        {
            Node.Active = value != null;
            // The front lies over the dice once more; cups from elsewhere have their dice behind them.
            _front.Sprite = BuiltInSkins.NumberOf(value) is { } number ? GameLoop.Current.Pictures[Art.Cups.Front(Art.Cups.All[number - 1])] : null;
            if (value != null)
                _loader.AssetName = value;
        }
    }

    public void Rattle()
    {
        _rattle?.Stop(StopAt.End);
        _rattle = Node.Shake(RattleTime, new Vector2(10, 4), degrees: 9, swings: 8);
    }

    protected override void Joined()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        _loader = Node.Child("Cup").Fill().SmallLoadedPicture();
        Node.Child("Die").Centre(width * 0.48f, width * 0.48f, -width * 0.19f, height * 0.4f).Picture(BuiltInSkins.Dice(BuiltInSkins.Default).Picture).Node.Angle = 12;
        Node.Child("Die").Centre(width * 0.48f, width * 0.48f, width * 0.17f, height * 0.43f).Picture(BuiltInSkins.Dice(BuiltInSkins.Default).Picture).Node.Angle = -20;
        _front = Node.Child("Front").Fill().Picture((Sprite?)null);
        Node.Active = false;
    }
}
