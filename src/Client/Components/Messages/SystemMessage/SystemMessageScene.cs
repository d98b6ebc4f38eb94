namespace Components.SystemMessage;

/// <summary>One message over everything, with up to two answers. It is as high as what it says.</summary>
[Scene(SceneNames.SystemMessage)]
public sealed class SystemMessageScene : ShownScene
{
    private const float TextWidth = 760;

    private SystemMessageView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Messages);
        var plain = canvas.Backdrop("Plain");
        plain.Dim();
        var blur = canvas.Backdrop("Blur").Add<BlurredBackground>();

        var popup = canvas.Page.Child("Popup").Centre(900, 0, up: -20);
        popup.Panel(Plates.Cream);
        popup.Hit = true;
        popup.Add(new Line { IsColumn = true, FitsContent = true, Gap = 50, Align = Align.Top, Padding = new Sides(70, 70, 170, 74) });

        var head = popup.Child("Head").Fasten(Anchors.Top, 0, -10, 280, 280);
        head.IgnoresLayout = true;
        head.Child("Light").Centre(440, 440).Panel(Plates.Glow).Alpha = 0.7f;
        var rays = head.Child("Rays").Centre(760, 760).Rays();
        var icon = head.Child("Icon").Fill().Add(new Image { KeepAspect = true });
        var gift = head.Child("Gift").Fill().Add(new Image { KeepAspect = true });

        var title = popup.Child("Title").Centre(TextWidth, 36).Label("", Letters.Heading.Sized(64));
        var message = popup.Child("Message").Centre(TextWidth, 0).Label("", Letters.Body.Sized(38), Fit.Wrap);
        message.FitsContent = true;
        var reward = popup.Child("Reward").Centre(500, 110);
        reward.Panel(Plates.Sunken);
        var amount = reward.Child("Amount").Fill(24, 0, 24, 4).Label("", Letters.Number.Sized(62));
        var green = popup.Child("Green").Centre(760, 132).PushButton(Ramp.Green, "", 56).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        var orange = popup.Child("Orange").Centre(600, 84).PushButton(Ramp.Orange, "", 40).Sounding(Sounds.ButtonPlasticClick).Costly();

        var back = popup.CloseButton().Sounding();

        _view = new SystemMessageView
        {
            IconImage = icon,
            RewardImage = gift,
            GlowImage = rays,
            RewardObject = reward,
            RewardText = amount,
            TitleText = title,
            MessageText = message,
            GreenButton = green,
            OrangeButton = orange,
            BackButton = back,
            ChipsSprite = Game.Pictures[Art.Icons.Chips],
            PowerDiceSprite = Game.Pictures[Art.Icons.PowerDie],
        };
        ShownBy(root.Add(new ToggleableBlurActivity(popup, canvas.Node.Add<Group>(), blur, plain)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new SystemMessageInstaller(_view));
    }
}
