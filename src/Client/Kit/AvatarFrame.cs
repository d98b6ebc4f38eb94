namespace Kit;

/// <summary>A player's picture in a circle, with the frame of his league, or a cream ring, and below it his rank: the stars that he still lacks for the next league.</summary>
public sealed class AvatarFrame : Component
{
    private static readonly PerGame<Live<bool>> _showsRanks = new(_ => new Live<bool>(true));

    /// <summary>On faces smaller than this the rank keeps the size in which it can be read.</summary>
    private const float LeastForRank = 122;

    private int _rank;

    /// <summary>The player knows what they mean.</summary>
    public static Live<bool> ShowsRanks => _showsRanks.Value;

    public Image Picture { get; private set; } = null!;

    /// <summary>The league's frame, or the ring.</summary>
    public Image Border { get; private set; } = null!;
    public Label Rank { get; private set; } = null!;

    /// <summary>Carries the rank.</summary>
    public Node Plate { get; private set; } = null!;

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
        var size = Math.Max(d, LeastForRank);
        Plate = Node.Child("Plate").Fasten(Anchors.Bottom, 0, d * 0.07f, size * 0.46f, size * 0.25f);
        Plate.Panel(Plates.RankPlate);
        var missing = Plate.Child("Missing").Fill(0, 0, 0, size * 0.06f);
        missing.Add(new Line { Gap = size * 0.015f, Align = Align.Middle });
        missing.Child("Star").Centre(size * 0.175f, size * 0.175f).Panel(Plates.RankStar);
        Rank = missing.Child("Rank").Centre(0, size * 0.19f).Label("", new TextStyle(size * 0.185f, Weight.ExtraBold, Plates.RankInk), Fit.None);
        Rank.FitsContent = true;
        Plate.Active = false;
    }

    protected override void Wake() => ShowsRanks.Subscribe(_ => ShowRank()).RegisterTo(Life);

    private void ShowRank() => Plate.Active = _rank > 0 && ShowsRanks.Value;
}
