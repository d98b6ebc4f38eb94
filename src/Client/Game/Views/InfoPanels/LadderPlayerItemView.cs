namespace GameUI;

/// <summary>A row of the standings. The first three places have a look of their own.</summary>
public sealed class LadderPlayerItemView : ScrollItem
{
    private LadderPlayerSkinView[] _skins = [];

    public LadderPlayerSkinView CurrentSkin { get; private set; } = null!;
    public Image Avatar => CurrentSkin.Avatar;

    /// <summary>From 1. Set it first: what is set later goes to the look of this place.</summary>
    public int Place
    {
        set
        {
            CurrentSkin.Group.Alpha = 0;
            CurrentSkin = _skins[value is >= 1 and <= 3 ? value : 0];
            CurrentSkin.Group.Alpha = 1;
            CurrentSkin.Rank.Number(value);
        }
    }

    public int Score { set => CurrentSkin.Score.Number(value); }
    public bool IsLocal { set => CurrentSkin.IsLocal = value; }

    protected override void Joined()
    {
        base.Joined();
        _skins =
        [
            new LadderPlayerSkinView(Node.Child("Standard").Fill(), Ramp.Dark),
            new LadderPlayerSkinView(Node.Child("Gold").Fill(), Ramp.Gold),
            new LadderPlayerSkinView(Node.Child("Silver").Fill(), Ramp.Silver),
            new LadderPlayerSkinView(Node.Child("Bronze").Fill(), Ramp.Bronze),
        ];
        CurrentSkin = _skins[0];
        CurrentSkin.Group.Alpha = 1;
    }
}

/// <summary>One of the looks of a row, with parts of its own.</summary>
public sealed class LadderPlayerSkinView
{
    private readonly Node _localGroup;
    private readonly Node _otherGroup;

    /// <param name="node">156 x 76.</param>
    public LadderPlayerSkinView(Node node, Ramp ramp)
    {
        Group = node.Add<Group>();
        Group.Alpha = 0;
        _otherGroup = node.Child("Other").Fill();
        _otherGroup.Panel(MatchPlates.Standing(ramp));
        _localGroup = node.Child("Local").Fill();
        _localGroup.Panel(MatchPlates.Standing(ramp));
        _localGroup.Child("Frame").Fill(-2).Panel(MatchPlates.OwnStanding);

        var picture = node.Child("Picture").Place(9, 9, 58, 58);
        picture.Add(new Clip { Radius = 13 });
        Avatar = picture.Picture(Art.Avatars.Nobody);
        var text = MatchPlates.StandingText(ramp);
        Rank = node.Child("Rank").Place(70, 6, 80, 32).Label("", text);
        Score = node.Child("Score").Place(70, 36, 82, 32).Label("", text.Sized(25));
        IsLocal = false;
    }

    public Group Group { get; }
    public Label Rank { get; }
    public Label Score { get; }
    public Image Avatar { get; }

    public bool IsLocal
    {
        set
        {
            _localGroup.Active = value;
            _otherGroup.Active = !value;
        }
    }
}
