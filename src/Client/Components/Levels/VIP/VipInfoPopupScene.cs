namespace Components.VIP;

/// <summary>How the club works: four steps, each with an arrow to the next.</summary>
[Scene(SceneNames.VipInfo)]
public sealed class VipInfoPopupScene() : PopupScene(924, 1490)
{
    private const float StepPitch = 292;

    private static readonly (string Picture, string Term)[] _steps =
    [
        (Art.Icons.Crown, Captions.Vip.Step1), (Art.Chests.Gift, Captions.Vip.Step2), (Art.Vip.Points, Captions.Vip.Step3), (Art.Vip.Perks, Captions.Vip.Step4),
    ];

    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -10, 640, 112).Ribbon(Ramp.Rose, Captions.Vip.Club, 64);
        var items = new List<VipInfoItemView>();
        foreach (var (index, (picture, term)) in _steps.Index())
        {
            // The steps stand left and right in turn, and the arrows lead down between them.
            var isLeft = index % 2 == 0;
            var y = 100 + index * StepPitch;
            items.Add(popup.Child($"Step{index + 1}").Place(isLeft ? 48 : 408, y, 468, 262).Add(new VipInfoStep(picture, term, index + 1)));
            if (index < _steps.Length - 1)
                items.Add(popup.Child($"Arrow{index + 1}").Place(isLeft ? 540 : 152, y + 96, 232, 156).Add(new VipInfoArrowView(mirrored: !isLeft)));
        }
        var close = popup.Child("GotIt").Place(82, 1300, 760, 134).PushButton(Ramp.Green, Captions.Message.Understood, 58).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        return new VipInfoSceneInstaller(new VipInfoView(items, close));
    }
}

public sealed record VipInfoView(IReadOnlyList<VipInfoItemView> Items, PushButton CloseButton)
{
    private const double ItemTime = 0.2;

    /// <summary>One after the other.</summary>
    public void Show()
    {
        var show = new Timeline();
        foreach (var item in Items)
            show.Then(item.Show(ItemTime));
        show.On(CloseButton.Node);
    }
}

/// <summary>Hidden until it is its turn.</summary>
public abstract class VipInfoItemView : Component
{
    public abstract Tween Show(double seconds);
}

/// <summary>A picture and what it means, with its number.</summary>
public sealed class VipInfoStep(string picture, string term, int number) : VipInfoItemView
{
    private static readonly Ease _curve = Ease.OutBack;

    public override Tween Show(double seconds) => Node.ScaleTo(1, seconds).Ease(_curve);

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        var window = Node.Child("Window").Place(12, 12, 444, 146);
        window.Panel(Plates.Window);
        window.Child("Picture").Centre(130, 130).Picture(picture);
        Node.Child("Text").Place(20, 164, 428, 88).Term(term, Letters.Body.Sized(32), Fit.Wrap);
        var badge = Node.Child("Number").Fasten(Anchors.TopLeft, 18, -18, 64, 64);
        badge.Panel(Plates.Badge(Ramp.Rose));
        badge.Child("Text").Fill(0, 0, 0, 4).Label("", Ramp.Rose.Text(38)).Number(number);
        Node.Scale = Vector2.Zero;
    }
}

/// <summary>Leads from one step down to the next.</summary>
public sealed class VipInfoArrowView(bool mirrored) : VipInfoItemView
{
    private Image _image = null!;

    public override Tween Show(double seconds) => _image.FillTo(1, seconds);

    protected override void Joined()
    {
        _image = Node.Picture(Art.Vip.StepArrow);
        (_image.Fill, _image.FillAmount) = (Fill.FromLeft, 0);
        Node.Scale = new Vector2(mirrored ? -1 : 1, 1);
    }
}

public enum VipInfoActionType { Close = 0 }

/// <summary>What the player does in the popup.</summary>
public sealed class VipInfoActionSource : ScopedCompletionSource<VipInfoActionType>;

public sealed class VipInfoSequenceCommand(VipInfoView view) : PopupSequence<VipInfoActionType>
{
    protected override Task Open(CancellationToken token)
    {
        view.Show();
        return Task.CompletedTask;
    }
}

public sealed class VipInfoPresenter(VipInfoView view, VipInfoActionSource actionSource) : IInitialize
{
    public void Initialize() => view.CloseButton.Clicked += () => actionSource.TrySetResult(VipInfoActionType.Close);
}

public sealed class VipInfoSceneInstaller(VipInfoView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<VipInfoPresenter>().AsInterfaces();
        bind.Popup<VipInfoSequenceCommand, VipInfoActionSource, VipInfoActionType>(closed: VipInfoActionType.Close);
    }
}
