namespace Components.FindOpponent;

/// <summary>A player's cup with two dice in it.</summary>
public sealed class CupPreviewView : Component
{
    private const double RattleTime = 0.6;

    private SpriteLoader _loader = null!;
    private readonly Image[] _dice = new Image[2];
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

    /// <summary>What the server calls the dice in it.</summary>
    public string? Dice
    {
        set
        {
            foreach (var die in _dice)
                die.Sprite = BuiltInSkins.Dice(BuiltInSkins.NumberOf(value) ?? BuiltInSkins.Default).Picture;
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
        _dice[0] = Die(-0.19f, 0.4f, 12);
        _dice[1] = Die(0.17f, 0.43f, -20);
        Dice = null;
        _front = Node.Child("Front").Fill().Picture((Sprite?)null);
        Node.Active = false;

        Image Die(float right, float up, float angle)
        {
            var die = Node.Child("Die").Centre(width * 0.48f, width * 0.48f, width * right, height * up);
            die.Angle = angle;
            return die.Picture((Sprite?)null);
        }
    }
}
