using Components.Lobby;

namespace Components.Chest;

/// <summary>One of the lobby's places for chests. All of it takes the tap.</summary>
public sealed class LobbyTopChestElementView : Component
{
    public const float Width = 196;
    public const float Height = 262;

    private Image _background = null!;
    private Image _glow = null!;
    private Node _chest = null!;
    private AdvancedSpriteLoader _preview = null!;
    private Node _boxSlot = null!;
    private Node _timerInfo = null!;
    private Label _timerText = null!;
    private ArrowTimer _arrow = null!;
    private Node _infoTap = null!;
    private Node _duration = null!;
    private Label _durationText = null!;
    private Node _openNow = null!;
    private Label _priceText = null!;
    private Node _openReady = null!;

    public Button Button { get; private set; } = null!;
    public ChestLoaderView LoaderView { get; private set; } = null!;

    /// <param name="name">The kind of the chest; an empty one changes nothing.</param>
    public void SetChestName(string name)
    {
        if (name.Length > 0)
            _preview.AssetName = ChestPictures.Of(name);
    }

    public void SetTimeRemaining(int seconds) => _timerText.Text = TimeSpan.FromSeconds(Math.Max(0, seconds)).TimerTextFormatter();

    /// <summary>Said before the player lets the clock begin. Nothing is said where nobody knows it.</summary>
    public void SetTimeItTakes(int seconds)
    {
        _durationText.Text = seconds > 0 ? TimeSpan.FromSeconds(seconds).TimerTextFormatter() : "";
        _duration.Active = seconds > 0;
    }

    public void SetOpenCost(int cost) => _priceText.Number(cost);

    public void SetChestState(ChestSlotState state)
    {
        var isReady = state == ChestSlotState.ReadyToOpen;
        _timerInfo.Active = _arrow.Active = _openNow.Active = state == ChestSlotState.Waiting;
        _infoTap.Active = state == ChestSlotState.TapToUnlock;
        _openReady.Active = isReady;
        _background.Sprite = isReady ? SlotPlates.OpenReady : SlotPlates.Default;
        _glow.Shown = isReady;
        _boxSlot.Active = state == ChestSlotState.Empty;
        _chest.Active = state != ChestSlotState.Empty;
        Button.Interactable = state != ChestSlotState.Empty;
    }

    protected override void Joined()
    {
        Node.Size = new Vector2(Width, Height);
        Button = Node.Add<AnimatedButton>().Button;
        _background = Node.Panel(SlotPlates.Default);
        _glow = Node.Child("Glow").Centre(230, 230, 0, 34).Panel(Plates.Glow);

        _boxSlot = Node.Child("Empty").Fill();
        _boxSlot.Child("Room").Fill(20, 22, 20, 22).Panel(SlotPlates.Room);
        _boxSlot.Child("Shape").Centre(130, 130, 0, 24).Picture(Art.Chests.Shape).Alpha = 0.16f;
        _boxSlot.Child("Caption").Fasten(Anchors.Bottom, 0, 62, 148, 70).Term(Captions.Lobby.EmptySlot, SlotPlates.Caption, Fit.Wrap);

        _chest = Node.Child("Chest").Centre(160, 160, 0, 30);
        _preview = _chest.LoadedPicture();
        _preview.DefaultAssetName = ChestPictures.Any;

        _timerInfo = Node.Child("Timer").Place(12, 10, 172, 44);
        _timerText = _timerInfo.TimerPill(28);
        var face = _timerInfo.Child("Face").Fasten(Anchors.Left, 23, -3, 22, 22);
        face.Panel(SlotPlates.ClockFace);
        var hand = face.Child("Hand").Centre(4, 10);
        hand.Pivot = new Vector2(0.5f, 0);
        _arrow = face.Add(new ArrowTimer(hand.Panel(SlotPlates.ClockHand)));

        _infoTap = Node.Child("Locked").Fill();
        Sign("Unlock", Ramp.Blue, _infoTap).Child("Caption").Fill(10, 0, 10, 4).Term(Captions.Lobby.Unlock, Ramp.Blue.Text(28));
        _duration = _infoTap.Child("Takes").Place(12, 10, 172, 44);
        _durationText = _duration.TimerPill(28);
        _duration.Active = false;
        _openReady = Sign("Open", Ramp.Green).Child("Caption").Fill(10, 0, 10, 4).Term(Captions.Lobby.Open, Ramp.Green.Text(30)).Node.Parent!;
        _openNow = Sign("OpenNow", Ramp.Green);
        _openNow.Add(new Line { Gap = 8, Align = Align.Middle, Padding = new Sides(0, 0, 0, 4) });
        _openNow.Child("Gold").Centre(40, 40).Picture(Art.Icons.Gold);
        _priceText = _openNow.Child("Price").Centre(60, 44).Label("", Ramp.Green.Text(32));
        _priceText.FitsContent = true;

        var fade = Node.Child("Fade").Fill().Panel(Plates.Shade(30));
        fade.Shown = false;
        LoaderView = Node.Add(new ChestLoaderView(fade, Node.Child("Loader").Centre(110, 110).Add(new LoaderAnimator())));
        LoaderView.SetLoaderActive(false);
        SetChestState(ChestSlotState.Empty);
    }

    /// <summary>It looks like a button and belongs to the whole place.</summary>
    private Node Sign(string name, Ramp ramp, Node? on = null)
    {
        var sign = (on ?? Node).Child(name).Fasten(Anchors.Bottom, 0, 41, 172, 50);
        sign.Panel(Plates.Button(ramp, 7, 18));
        return sign;
    }
}
