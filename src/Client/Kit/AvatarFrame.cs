namespace Kit;

/// <summary>A player's picture in a circle, with the frame of his league, or a cream ring, and his rank below.</summary>
public sealed class AvatarFrame : Component
{
    private static readonly PerGame<Live<bool>> _showsRanks = new(_ => new Live<bool>(true));

    private Node _plate = null!;
    private int _rank;

    /// <summary>The player knows what they mean.</summary>
    public static Live<bool> ShowsRanks => _showsRanks.Value;

    public Image Picture { get; private set; } = null!;

    /// <summary>The league's frame, or the ring.</summary>
    public Image Border { get; private set; } = null!;
    public Label Rank { get; private set; } = null!;

    /// <summary>The picture's clip, for what is drawn over it.</summary>
    public Node Inside { get; private set; } = null!;

    /// <summary>Null where no league gives one.</summary>
    public Sprite? League
    {
        set
        {
            Border.Sprite = value ?? Plates.AvatarRing;
        }
    }

    /// <summary>Hidden at 0.</summary>
    public int RankNumber
    {
        set
        {
            _rank = value;
            Rank.Number(value);
            ShowRank();
        }
    }

    protected override void Joined()
    {
        var d = Node.Size.X;
        Node.Child("Shadow").Centre(d * 0.94f, d * 0.92f, 0, -d * 0.045f).Panel(Plates.GroundShadow);
        Inside = Node.Child("Inside").Centre(d * 0.79f, d * 0.79f);
        Inside.Add(new Clip { Radius = d * 0.395f });
        Picture = Inside.Child("Picture").Fill().Picture(Art.Avatars.Nobody);
        Border = Node.Child("Frame").Fill().Panel(Plates.AvatarRing);
        // On the smallest ones, too, it can be read.
        var letters = Math.Max(23, d * 0.185f);
        _plate = Node.Child("Plate").Fasten(Anchors.Bottom, 0, d * 0.07f, letters * 1.78f, letters * 1.35f);
        _plate.Panel(Plates.RankPlate);
        Rank = _plate.Child("Rank").Fill(0, 0, 0, letters * 0.32f).Label("", new TextStyle(letters, Weight.ExtraBold, Colour.Of("#6B2F12")), Fit.None);
        _plate.Active = false;
    }

    protected override void Wake() => ShowsRanks.Subscribe(_ => ShowRank()).RegisterTo(Life);

    private void ShowRank() => _plate.Active = _rank > 0 && ShowsRanks.Value;
}
