using Protocol.Lobby;
using Protocol.Settings;

namespace Components.GameVsFriend;

/// <summary>For how much a friend is challenged. Tables that the player can't use are grey.</summary>
[Scene(SceneNames.Popup_SelectBet)]
public sealed class SelectBetPopupScene() : PopupScene(960, 1160)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -10, 756, 112).Ribbon(Ramp.Purple, Captions.Friends.ChooseBet, 46);
        var content = popup.Child("Bets").Fill(34, 126, 34, 40);
        content.Add(new Grid { Columns = 3, Gap = new Vector2(18, 22), Align = Align.Middle });
        return new SelectBetInstaller(new SelectBetView(content, popup.CloseButton().Sounding()));
    }
}

public sealed record SelectBetView(Node Content, PushButton CloseButton);

/// <summary>One table: its chips, and the bet on its button.</summary>
public sealed class SelectBetItemView : Component
{
    public const float Width = 284;
    public const float Height = 302;

    private SpriteLoader _chips = null!;
    private Node _lock = null!;
    private Label _level = null!;

    public PushButton Button { get; private set; } = null!;

    /// <param name="isReached">The player's level is high enough.</param>
    public void UpdateView(DuelTable table, bool isReached, bool canPay)
    {
        _chips.AssetName = table.Preview;
        if (table.Bet > 0)
            Button.Label.Plain = table.Bet.ToString();
        else
            Button.With(null).Label.Term(Captions.Friends.Practice);
        Button.Interactable = isReached && canPay;
        _lock.Active = !isReached;
        _level.Term(Captions.Locked, table.Level);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        _chips = Node.Child("Chips").Fasten(Anchors.Top, 0, -100, 250, 176).SmallLoadedPicture();
        Button = Node.Child("Choose").Fasten(Anchors.Bottom, 0, 62, Width - 32, 88).PushButton(Ramp.Green, "", 42).With(Art.Icons.Chips).Sounding().Costly();
        _lock = Node.Child("Lock").Fill(6, 6, 6, 116);
        _lock.Panel(Plates.Shade(26));
        _lock.Child("Padlock").Centre(96, 96, 0, 22).Picture(Art.Icons.Padlock);
        _level = _lock.Child("Level").Fasten(Anchors.Bottom, 0, 32, Width - 30, 46).Label("", Letters.CaptionOnDark.Sized(28));
    }
}

public sealed class SelectBetActionSource : ScopedCompletionSource<int?>;

/// <summary>The friend is invited from here; as long as nobody comes the player may choose another bet.</summary>
public sealed class SelectBetPopupSequence(IGameVsFriendCreation challenge, Signals signals) : PopupSequence<int?>
{
    protected override Task<bool> Handle(int? bet, CancellationToken token)
    {
        if (bet is not { } chosen)
            return Task.FromResult(false);
        challenge.Bet = chosen;
        signals.Fire<InviteFriendToPlaySignal>();
        return Task.FromResult(true);
    }
}

public sealed class SelectBetPresenter(SelectBetView view, IResponseCache responses, IReactivePlayerGlobalData player, SelectBetActionSource actionSource) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(null);
        foreach (var table in responses.Last<LobbySettings>()?.Duel.Tables ?? [])
        {
            var item = view.Content.Child($"Bet{table.Bet}").Centre(SelectBetItemView.Width, SelectBetItemView.Height).Add<SelectBetItemView>();
            item.Button.Clicked += () => actionSource.TrySetResult(table.Bet);
            disposables.Add(player.ChipsBalance.Subscribe(chips => item.UpdateView(table, table.Level <= player.Level.Value, table.Bet <= chips)));
        }
    }
}

public sealed class SelectBetInstaller(SelectBetView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SelectBetPresenter>().AsInterfaces();
        bind.Popup<SelectBetPopupSequence, SelectBetActionSource, int?>(closed: null);
    }
}
