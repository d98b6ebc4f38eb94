using Game.LeaveGamePopup.View;

namespace Game.LeaveGamePopup;

/// <summary>The question whether to leave a duel. It lies over the table and knows the match of it.</summary>
[Scene(SceneNames.Popup_LeaveGame, within: SceneNames.Game)]
public sealed class LeaveGamePopupScene() : PopupScene(900, 1060, up: -20)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Scale = Vector2.Zero;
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

        var view = new LeaveGamePopupView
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
        return new LeaveGamePopupInstaller(popup.Add(view));
    }

    /// <summary>Only the backdrop; the popup follows when it is filled.</summary>
    protected override ISceneActivity Activity(Node root, Node popup, Group group, BlurredBackground blur) =>
        root.Add(new CompositeActivity(new BlurActivity(blur), root.Add(new FadeOutActivity(group, group.Node.Need<Canvas>()))));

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
