namespace Components.LevelUp;

/// <summary>A new level: its star, and what it brings.</summary>
[Scene(SceneNames.Popup_LevelUp)]
public sealed class LevelUpPopupScene() : PopupScene(View.PageWidth, View.PageHeight, closesBeside: false, hasSheet: false)
{
    private const float CurtainWidth = 184;
    private const float CurtainBegins = 290;

    protected override Installer Build(Node popup, Canvas canvas)
    {
        var stage = canvas.Backdrop("Stage");
        var light = stage.Child("Light").Fill();
        var rays = light.Child("Rays").Centre(2400, 2400, 0, 310);
        rays.Rays();
        var glow = light.Child("Glow").Centre(1700, 1700, 0, 310);
        glow.Panel(Plates.Glow);
        var left = Curtain(stage.Child("Left"), new Anchors(0, 0, 0, 1), CurtainWidth / 2);
        var right = Curtain(stage.Child("Right"), new Anchors(1, 0, 1, 1), -CurtainWidth / 2);
        right.Node.Scale = new Vector2(-1, 1);

        var words = popup.Child("Words").Fill();
        var title = words.Child("Title").Place(90, 180, 900, 130);
        title.Term(Captions.LevelUp.Title, Ramp.Coral.Text(100));
        var opened = words.Child("Opened").Place(260, 706, 560, 88);
        opened.Ribbon(Ramp.Blue, Captions.LevelUp.Opened, 48);
        var ribbon = words.Child("Ribbon").Place(260, 1000, 560, 92);
        ribbon.Ribbon(Ramp.Purple, Captions.Rewards, 50);
        var confetti = popup.Child("Confetti").Place(0, 0, 1080, 1200).Add(new Puppet { File = Figures.Confetti.File });

        var rewards = popup.Child("Rewards").Place(120, 1150, 840, 290).Add<RewardRow>();
        var collect = popup.Child("Collect").Place(140, 1536, 800, 160).PrimaryButton(Captions.Collect, 72).Sounding(Sounds.RewardCollect).ByEnter();
        var openings = popup.Child("Openings").Place(160, 814, 760, OpeningView.Height);
        var sky = popup.Child("Sky").Fill();
        var star = sky.Child("Star").Centre(660, 621, 0, 310);
        var level = star.Child("Picture").Fill().Picture(Art.LevelUp.Star);
        var caption = star.Child("Level").Centre(360, 240, 0, -16).Label("", Ramp.Blue.Text(190));

        var view = popup.Add(new LevelUpPopupView(
            caption,
            rewards,
            collect.Node.Add<RequestAnimatedButton>(),
            popup.Add(new LevelUpAnimation
            {
                Star = star,
                StarImage = level,
                CenterPoint = new Vector2(0, 60),
                StarOriginPoint = new Vector2(0, 310),
                StarShine = [light.Add<Group>(), words.Add<Group>()],
                Confetti = confetti,
                OpeningsRoot = openings,
                RewardsRoot = rewards.Node,
                ClaimRewardsButton = collect.Node,
                LeftDecor = left,
                RightDecor = right,
            }))
        {
            Openings = openings,
            MakeRoom = () =>
            {
                // The star rises, and a little smaller it leaves room for what has opened.
                foreach (var node in (Node[])[rays, glow])
                    node.Anchored = new Vector2(0, 484);
                (sky.Scale, sky.Anchored) = (new Vector2(0.72f), new Vector2(0, 484 - 0.72f * 310));
                title.Place(90, 84, 900, 130);
                ribbon.Place(290, 1082, 500, 84);
                rewards.Node.Place(180, 1166, 720, 290);
            },
            Opened = opened,
        });
        return new LevelUpSceneInstaller(view);
    }

    /// <summary>It hangs to below the window, so that its end isn't seen when it swings.</summary>
    private static Image Curtain(Node node, Anchors anchors, float x)
    {
        node.Anchors = anchors;
        (node.SizeDelta, node.Anchored) = (new Vector2(CurtainWidth, 60 - CurtainBegins), new Vector2(x, -(60 + CurtainBegins) / 2));
        return node.Picture(Art.LevelUp.Curtain, keepAspect: false);
    }
}
