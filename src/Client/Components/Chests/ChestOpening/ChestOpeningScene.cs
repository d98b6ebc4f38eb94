namespace Components.ChestOpening;

/// <summary>
/// A chest falls in, opens, and deals its prizes as cards. It covers the whole window and leaves everything below as it is, so it
/// leads back to wherever a chest was opened.
/// </summary>
[Scene(SceneNames.ChestOpening)]
public sealed class ChestOpeningScene() : ScreenScene(Layers.Popups)
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        canvas.IsOpaque = true;
        var ground = canvas.Backdrop("Ground").Fill();
        var button = ground.Add<Button>();
        (button.Shortcut, ground.Hit) = (Key.Enter, true);
        var harbour = canvas.Backdrop("Harbour").Add(new BlurredBackground { Scene = SceneNames.Lobby_Background, Tint = ChestPlates.Dusk });
        harbour.Node.Hit = false;

        page = page.Child("Stage").Fill();
        // They stand still: only the chest is to move, and what doesn't move costs nothing.
        page.Child("Rays").Fasten(Anchors.Bottom, 0, ChestPlates.LightAbove, 2600, 2600).Panel(Plates.Rays);
        var rewards = page.Child("Rewards").Add<RewardsView>();
        var chestBox = page.Child("ChestBox").Fill();
        var counter = page.Child("Counter").Fasten(Anchors.Bottom, 365, 305, 150, 110);
        counter.Panel(ChestPlates.Counter);
        counter.Child("Cards").Fasten(Anchors.Left, 46, 0, 70, 70).Picture(Art.Chests.Parts);

        var view = canvas.Node.Add(new OpenChestView
        {
            Button = button,
            RewardsView = rewards,
            Page = page,
            ChestBox = chestBox,
            BottomText = page.Child("Hint").Fasten(Anchors.Bottom, 0, 130, 900, 90).Label("", Letters.HeadingOnDark.Sized(54)),
            CardsCounter = counter,
            CardsCounterText = counter.Child("Count").Fill(left: 78, right: 14).Label("", Letters.NumberOnDark.Sized(52)),
            Loader = page.Child("Loader").Fasten(Anchors.Bottom, 0, 560, 180, 180).Spinner().Node,
        });
        return new ChestOpeningInstaller(view, harbour);
    }
}
