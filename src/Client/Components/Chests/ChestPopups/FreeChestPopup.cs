using Components.Chest;

namespace Components.ChestPopups;

/// <summary>The gift while it isn't ready: what it will hold, and what members of the VIP club find in it besides.</summary>
[Scene(SceneNames.Popup_FreeChest)]
public sealed class FreeChestPopupScene() : PopupScene(ChestPopupBase.Width, ChestPopupFree.Highest)
{
    protected override Installer Build(Node popup, Canvas canvas) => new FreeChestPopupInstaller(new ChestPopupFree(popup, canvas));
}

public sealed class ChestPopupFree : ChestPopupBase
{
    public const float Highest = 1156;

    private const float TimerHeight = 88;

    private readonly Dictionary<RewardType, ChestPopupRewardInfoBox> _boxes = [];
    private readonly Node _guaranteedPartsContent;
    private readonly Label _goldAdditional;
    private readonly Label _powerDiceAdditional;
    private readonly Node _timerBox;
    private readonly Label _timerText;
    private bool _isMember;
    private bool _isReady;
    private bool _canSkip;

    public ChestPopupFree(Node popup, Canvas canvas) : base(popup, canvas)
    {
        foreach (var type in new[] { RewardType.Chips, RewardType.VipPoints, RewardType.Gold, RewardType.PowerDice })
            _boxes.Add(type, Box(type, width: 196));

        _guaranteedPartsContent = popup.Child("ForMembers").Fasten(Anchors.Top, 0, -872, 820, 226);
        _guaranteedPartsContent.Panel(Plates.Sunken);
        _guaranteedPartsContent.Child("Crown").Fasten(Anchors.Left, 76, 0, 110, 110).Picture(Art.Icons.Crown);
        _guaranteedPartsContent.Child("Text").Place(140, 18, 650, 96).Term(Captions.Chest.VipExtra, Letters.Body.Sized(32), Fit.Wrap);
        _goldAdditional = Extra("Gold", 160, Art.Icons.Gold);
        _powerDiceAdditional = Extra("PowerDice", 480, Art.Icons.PowerDie);

        SpeedUpButton = popup.Child("SpeedUp").Fasten(Anchors.Bottom, 0, 102, 760, 96).PushButton(Ramp.Blue, Captions.Chest.SpeedUp, 46).With(Art.Icons.Advert).Sounding();
        OpenButton = popup.Child("Open").Fasten(Anchors.Bottom, 0, 102, 760, 96).PushButton(Ramp.Green, Captions.Lobby.Open, 50).Sounding(Sounds.ButtonPlasticClick);
        (_timerBox, _timerText) = Countdown(popup, 94);
    }

    public PushButton SpeedUpButton { get; }
    public PushButton OpenButton { get; }

    public bool IsMember
    {
        set
        {
            _isMember = value;
            _guaranteedPartsContent.Active = !value;
            ShowExtras();
            Arrange();
        }
    }

    public int TimeLeft { set => _timerText.Text = TimeSpan.FromSeconds(Math.Max(0, value)).TimerTextFormatter(); }

    public void SetReward(RewardType type, string text) => _boxes[type].SetReward(text);

    public void SetGold(int amount)
    {
        _boxes[RewardType.Gold].SetReward($"{amount}");
        ShowExtras();
        _goldAdditional.Number("x{0}", amount);
    }

    public void SetPowerDice(int amount)
    {
        _boxes[RewardType.PowerDice].SetReward($"{amount}");
        ShowExtras();
        _powerDiceAdditional.Number("x{0}", amount);
    }

    /// <summary>At the foot stands how long it takes, and what the player may do: open it, or have it sooner.</summary>
    public void SetWay(bool isReady, bool canSkip)
    {
        (_isReady, _canSkip) = (isReady, canSkip);
        OpenButton.Node.Active = isReady;
        SpeedUpButton.Node.Active = !isReady && canSkip;
        _timerBox.Active = !isReady;
        Arrange();
    }

    /// <summary>Only members find them.</summary>
    private void ShowExtras() => _boxes[RewardType.Gold].Node.Active = _boxes[RewardType.PowerDice].Node.Active = _isMember;

    private void Arrange()
    {
        var hasBoth = !_isReady && _canSkip;
        _timerBox.Anchored = _timerBox.Anchored with { Y = hasBoth ? 102 + TimerHeight + 6 : 94 };
        Height = Highest - (_isMember ? 236 : 0) + (hasBoth ? TimerHeight : 0);
    }

    private Label Extra(string name, float x, string picture)
    {
        var extra = _guaranteedPartsContent.Child(name).Place(x, 122, 280, 80);
        extra.Child("Picture").Fasten(Anchors.Left, 40, 0, 80, 80).Picture(picture);
        var label = extra.Child("Amount").Fill(left: 92).Label("", Letters.Number);
        label.Align = Align.Left;
        return label;
    }
}

public sealed class FreeChestPopupInstaller(ChestPopupFree view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<FreeChestPopupPresenter>().AsInterfaces();
        bind.Single<ClosePopupCommand>().With(ExecutionContext.Popup_FreeChest, bind.SceneName);
        bind.On<HardwareBackPressSignal>().Closes<ClosePopupCommand>();
    }
}

public sealed class FreeChestPopupPresenter(
    LobbyChestsModel chests, ChestSettings settings, IReactivePlayerGlobalData player, ChestPopupFree view, ClosePopupCommand close, OpenFreeChestCommand open, Signals signals)
    : DisposablePresenter, IInitialize
{
    private readonly ShowRewardedAdSignal _advert = new() { adPlacementCode = AdPlacementCodes.VIP_CHEST };

    public void Initialize()
    {
        var chest = chests.FreeChest;
        view.CloseButton.Clicked += () => signals.Fire(HardwareBackPressSignal.Instance);
        view.SpeedUpButton.Clicked += () => signals.Fire(_advert);
        view.OpenButton.Clicked += () => close.ToChain().ThenOnSuccess(open).Run();

        disposables.Add(chest.VIPPoints.Subscribe(points => view.SetReward(RewardType.VipPoints, $"{points}")));
        disposables.Add(chest.Gold.Subscribe(view.SetGold));
        disposables.Add(chest.PowerDice.Subscribe(view.SetPowerDice));
        disposables.Add(player.IsMembershipTimerRunning.Subscribe(isMember => view.IsMember = isMember));
        disposables.Add(player.VIPLevel.Subscribe(level =>
        {
            view.SetChest(chest.Name, level);
            view.SetReward(RewardType.Chips, settings.Settings.GetValueOrDefault(chest.Name) is { } kind ? ChestPopupModel.Range(kind.MinChipsReward, kind.MaxChipsReward) : "");
        }));
        disposables.Add(chest.TimeToUnlockReactive.Subscribe(seconds => view.TimeLeft = seconds));
        disposables.Add(chest.State.Subscribe(_ => ShowWay()));
        disposables.Add(player.SkipVIPChestAvailable.Subscribe(_ => ShowWay()));
    }

    private void ShowWay() => view.SetWay(chests.FreeChest.State.Value == FreeChestState.Ready, player.SkipVIPChestAvailable.Value);
}
