using Game.LeaveGamePopup.View;

namespace Game.LeaveGamePopup;

/// <summary>The question whether to leave a duel. It lies over the table and knows the match of it.</summary>
[Scene(SceneNames.Popup_LeaveGame, within: SceneNames.Game)]
public sealed class LeaveGamePopupScene : Scene
{
    private LeaveGamePopupView _view = null!;
    private CompositeActivity _activity = null!;
    private Canvas _canvas = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Popups);
        var blur = _canvas.Backdrop("Blur").Add<BlurredBackground>();

        var popup = _canvas.Page.Child("Popup").Centre(900, 1060, up: -20);
        popup.Scale = Vector2.Zero;
        popup.Panel(Plates.Cream);
        popup.Hit = true;

        var head = popup.Child("Head").Fasten(Anchors.Top, 0, -10, 280, 280);
        head.Child("Light").Centre(440, 440).Panel(Plates.Glow).Alpha = 0.7f;
        head.Child("Sign").Fill().Picture(Art.Messages.Warning);
        popup.Child("Title").Fasten(Anchors.Top, 0, -190, 760, 76).Term(Captions.LeaveGame.Title, Letters.Heading.Sized(64));
        popup.Child("Text").Fasten(Anchors.Top, 0, -292, 760, 110).Term(Captions.LeaveGame.Text, Letters.Body.Sized(36), Fit.Wrap);

        var stakes = popup.Child("Stakes").Fasten(Anchors.Top, 0, -452, 760, 174);
        stakes.Panel(Plates.Sunken);
        stakes.Child("Caption").Place(30, 10, 700, 40).Term(Captions.LeaveGame.Lose, Letters.Caption);
        var rewards = stakes.Child("Rewards").Place(20, 50, 720, 112);
        rewards.Add(new Line { Gap = 36, Align = Align.Middle });

        var next = popup.Child("NextChest").Fasten(Anchors.Top, 0, -628, 760, 136);
        next.Panel(Plates.Tile);
        var nextChest = Chest(next.Child("Chest").Place(30, 6, 124, 124));
        next.Child("Caption").Place(176, 18, 560, 44).Term(Captions.LeaveGame.NextChest, Letters.Caption.Sized(30)).Align = Align.Left;
        var pointsLeft = next.Child("Points").Place(176, 60, 560, 56).Label("", Letters.Number);
        pointsLeft.Align = Align.Left;

        var stay = popup.Child("Stay").Fasten(Anchors.Bottom, 0, 250, 760, 132).PushButton(Ramp.Green, Captions.LeaveGame.Stay, 56).Sounding(Sounds.ButtonPlasticClick).ByEnter();

        _view = new LeaveGamePopupView
        {
            CanvasRectTransform = popup,
            Width = 900,
            HeightWithNextReward = 1060,
            HeightWithoutNextReward = 898,
            ManualActivity = popup.Add(new ManualPopupScalerActivity(popup)),
            CurrentBetReward = Amount(rewards.Child("Bet").Centre(290, 112)),
            CurrentChestReward = Chest(rewards.Child("CurrentChest").Centre(330, 112), isNamed: true),
            NextChestReward = nextChest,
            NextRewardObjects = [next],
            PointsToNextChestLabel = pointsLeft,
            StayButton = stay,
            LeaveButton = popup.Child("Leave").Fasten(Anchors.Bottom, 0, 106, 600, 84).PushButton(Ramp.Orange, Captions.LeaveGame.Leave, 40).Sounding(Sounds.ButtonPlasticClick),
            CloseButton = popup.CloseButton().Sounding(),
        };
        popup.Add(_view);
        var fade = root.Add(new FadeOutActivity(_canvas.Node.Add<Group>(), _canvas));
        _activity = root.Add(new CompositeActivity(new BlurActivity(blur), fade));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new LeaveGamePopupInstaller(_view, _canvas));
    }

    private static LeaveGameRewardViewLeaveGameRewardViewAbstract Amount(Node node) => node.Add(new LeaveGameRewardViewLeaveGameRewardViewAbstract(
        node.Child("Icon").Place(16, 12, 88, 88).Add(new Image { KeepAspect = true }),
        node.Child("Amount").Place(116, 16, 164, 80).Label("", Letters.Number.Sized(62).In(Ink.LostOnCream))));

    private static LeaveGameChestRewardView Chest(Node node, bool isNamed = false)
    {
        var picture = node.Child("Picture").Fasten(Anchors.Left, node.Size.Y / 2, 0, node.Size.Y, node.Size.Y).LoadedPicture();
        if (!isNamed)
            return node.Add(new LeaveGameChestRewardView(picture));
        var name = node.Child("Name").Fill(left: node.Size.Y + 16).Label("", Letters.Number.Sized(36).In(Ink.LostOnCream));
        name.Align = Align.Left;
        return node.Add(new LeaveGameChestRewardView(picture, name));
    }
}
