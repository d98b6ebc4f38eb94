using Components.SocialManagement;
using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>How a tournament has ended for the player.</summary>
public sealed class TournamentRewardPopupModel
{
    public TournamentOver Result { get; set; } = new("", 0, 0, [], []);

    /// <summary>Only those who are logged in with a service have friends to tell.</summary>
    public bool CanShare { get; set; }
    public Live<bool> ShareWithFriends { get; } = new();
}

/// <summary>Shows the end of a tournament as soon as the lobby has time for it.</summary>
public sealed class ShowTournamentRewardCommand(
    TournamentRewardPopupModel model, IResponseCache responses, IPlayerGlobalData player, Prefs prefs,
    SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
    : LobbyPopupAction(SceneNames.Popup_TournamentReward, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.TournamentReward;

    public override bool IsReady() => News is { DidProcess: false } news && news.Read<TournamentOver>() != null;

    protected override void Consume()
    {
        News!.DidProcess = true;
        model.Result = News.Read<TournamentOver>()!;
        model.CanShare = (AuthType)player.AccType is AuthType.FB or AuthType.VK;
        model.ShareWithFriends.Value = model.CanShare && prefs.Int(PersistentStorageKeys.ShareWithFriends_TournamentReward, 1) == 1;
    }

    private ResponseWrapper? News => responses.GetEventResponse(MessageKey.Of<TournamentOver>());
}

/// <summary>The end of a tournament: who won it, how the player has done, and what it has brought him.</summary>
[Scene(SceneNames.Popup_TournamentReward)]
public sealed class TournamentRewardPopupScene() : PopupScene(View.PageWidth, View.PageHeight, hasSheet: false)
{
    private static readonly (float X, float Top, float Size, float Score)[] _places = [(540, 290, 240, 888), (242, 428, 200, 966), (838, 462, 180, 978)];

    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Rays").Centre(2400, 2400, 0, 480).Rays();
        var title = popup.Child("Title").Place(120, 70, 840, 124).Ribbon(Ramp.Purple, "", 68);
        popup.Child("Pedestal").Place(60, 650, 960, 360).Picture(Art.Tournaments.Pedestal);
        PedestalItemView[] places = [.. _places.Select((place, index) => popup.Child($"Place{index + 1}")
            .Place(place.X - 170, place.Top, 340, 700).Add(new PedestalItemView(place.Size, place.Score - place.Top)))];

        var sheet = popup.Child("Sheet").Place(66, 1070, 948, 700);
        sheet.Panel(Plates.Cream);
        sheet.Child("Ribbon").Fasten(Anchors.Top, 0, -2, 520, 92).Ribbon(Ramp.Coral, Captions.Tournaments.YourResult, 48);
        var place = Field(sheet, "Place", 40, Captions.Tournaments.Place);
        var score = Field(sheet, "Score", 484, Captions.Tournaments.Score);
        var caption = sheet.Child("Rewards").Place(40, 236, 868, 50).Term(Captions.Rewards, Letters.Caption.Sized(36));
        var tile = sheet.Child("Prize").Centre(620, 150, 0, -22);
        tile.Panel(Plates.Tile);
        var rewards = tile.Child("Prizes").Fill(20, 28, 20, 28).Add(new RewardsView(Letters.Number.Sized(58)) { Align = Align.Middle });
        var none = sheet.Child("NoReward").Place(60, 290, 828, 150).Term(Captions.Tournaments.NothingWon, Letters.Heading.Sized(44), Fit.Wrap);
        var claim = sheet.Child("Claim").Place(40, 500, 868, 150).PrimaryButton(Captions.Collect, 66).Sounding(Sounds.RewardCollect).ByEnter();
        var share = sheet.Child("Share").Place(724, 500, 184, 150).Add(new PushButton(Ramp.Blue)).With(Art.Tournaments.Share).Sounding();
        var tick = share.Node.Child("Tick").Fasten(Anchors.TopRight, -14, -8, 64, 64).Panel(Plates.Badge(Ramp.Green));
        tick.Node.Child("Check").Centre(40, 40).Picture(Art.Icons.Check);
        return new TournamentRewardPopupInstaller(new TournamentRewardPopupView
        {
            Title = title,
            Places = places,
            Rank = place,
            Score = score,
            RewardsCaption = caption,
            RewardTile = tile,
            Rewards = rewards,
            NoRewardText = none,
            ClaimButton = claim,
            ShareButton = share,
            ShareCheckBox = tick,
            CloseButton = popup.Child("Close").Place(960, 30, 96, 96).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding(),
        });
    }

    private static Label Field(Node sheet, string name, float x, string caption)
    {
        var field = sheet.Child(name).Place(x, 90, 424, 130);
        field.Panel(Plates.Window);
        field.Child("Caption").Place(30, 0, 170, 126).Term(caption, Letters.Caption.Sized(34)).Align = Align.Left;
        var number = field.Child("Number").Place(196, 0, 200, 124).Label("", Letters.Number.Sized(70));
        number.Align = Align.Right;
        return number;
    }
}

/// <summary>One of the three best above his step.</summary>
/// <param name="size">Of his picture.</param>
/// <param name="score">Where his score stands, below the top of the picture.</param>
public sealed class PedestalItemView(float size, float score) : Component
{
    private AvatarWithFrameView _avatar = null!;
    private Label _name = null!;
    private Label _score = null!;
    private Node _pill = null!;

    public void Show(PodiumPlace? place, LadderSystem ladder)
    {
        _avatar.Node.Active = _pill.Active = place != null;
        _name.Plain = place?.Name ?? "";
        if (place == null)
            return;
        var (league, _, rank) = ladder.GetStanding(place.Stars);
        _avatar.SetAvatar(place.Avatar);
        _avatar.SetLeague(league.Id);
        _avatar.SetLeagueRank(rank);
        _score.Number(place.Score);
    }

    protected override void Joined()
    {
        _avatar = Node.Child("Avatar").Fasten(Anchors.Top, 0, -size / 2, size, size).Add<AvatarWithFrameView>();
        _name = Node.Child("Name").Fasten(Anchors.Top, 0, -size - 34, 330, 56).Label("", Letters.HeadingOnDark.Sized(40));
        _pill = Node.Child("Score").Fasten(Anchors.Top, 0, -score, 190, 56);
        _pill.Panel(Plates.Pill);
        _score = _pill.Child("Number").Fill(16, 0, 16, 4).Label("", Letters.NumberOnDark.Sized(38));
    }
}

public sealed class TournamentRewardPopupView
{
    public required Label Title { get; init; }

    /// <summary>The first, the second, the third.</summary>
    public required IReadOnlyList<PedestalItemView> Places { get; init; }
    public required Label Rank { get; init; }
    public required Label Score { get; init; }
    public required Label RewardsCaption { get; init; }
    public required Node RewardTile { get; init; }
    public required RewardsView Rewards { get; init; }
    public required Label NoRewardText { get; init; }
    public required PushButton ClaimButton { get; init; }

    /// <summary>Whether friends are told with the claim.</summary>
    public required PushButton ShareButton { get; init; }
    public required Image ShareCheckBox { get; init; }
    public required PushButton CloseButton { get; init; }
}

public enum TournamentRewardAction { Close, Claim }

public sealed class TournamentRewardActionSource : ScopedCompletionSource<TournamentRewardAction>;

/// <summary>What isn't claimed waits, and is told of when the player next enters the lobby. Where nothing was won, once is enough.</summary>
public sealed class TournamentRewardPopupSequence(TournamentRewardPopupModel model, ServerTalk server, ISocialManager social) : PopupSequence<TournamentRewardAction>
{
    protected override Task<bool> Handle(TournamentRewardAction answer, CancellationToken token)
    {
        var hasWon = model.Result.Prizes.Count > 0;
        if (answer == TournamentRewardAction.Claim || !hasWon)
        {
            server.Tell(new ClaimMail(MailType.Tournament));
            if (hasWon && model is { CanShare: true, ShareWithFriends.Value: true })
                social.ShareWithFriends(ScriptLocalization.share_tournament_reward_fb, ScriptLocalization.share_content_message);
        }
        return Task.FromResult(false);
    }
}

public sealed class TournamentRewardPopupPresenter(
    TournamentRewardPopupView view, TournamentRewardPopupModel model, LadderSystem ladder, Prefs prefs, TournamentRewardActionSource actionSource, ISoundPlayer sounds, Clock clock)
    : DisposablePresenter, IInitialize
{
    /// <summary>It comes by itself: a click that was meant for the lobby must not take the prize unseen.</summary>
    private const double LookFirst = 0.8;

    public void Initialize()
    {
        var result = model.Result;
        view.Title.Term(result.Title);
        foreach (var (index, place) in view.Places.Index())
            place.Show(result.Podium.ElementAtOrDefault(index), ladder);
        view.Rank.Number(result.Place);
        view.Score.Number(result.Score);
        var hasWon = result.Prizes.Count > 0;
        view.Rewards.Show(result.Prizes);
        (view.RewardTile.Active, view.RewardsCaption.Node.Active, view.NoRewardText.Node.Active) = (hasWon, hasWon, !hasWon);

        if (!hasWon)
            view.ClaimButton.Label.Term(Captions.Message.Understood);
        var canShare = view.ShareButton.Node.Active = hasWon && model.CanShare;
        if (canShare)
            view.ClaimButton.Node.Place(40, 500, 660, 150);
        disposables.Add(model.ShareWithFriends.Subscribe(share => view.ShareCheckBox.Node.Active = share));
        view.ShareButton.Clicked += () =>
        {
            model.ShareWithFriends.Value = !model.ShareWithFriends.Value;
            prefs.Set(PersistentStorageKeys.ShareWithFriends_TournamentReward, model.ShareWithFriends.Value ? 1 : 0);
            prefs.Save();
        };
        view.ClaimButton.Interactable = false;
        disposables.Add(clock.After(LookFirst, () => view.ClaimButton.Interactable = true));
        view.ClaimButton.Clicked += () => actionSource.TrySetResult(TournamentRewardAction.Claim);
        view.CloseButton.Clicked += () => actionSource.TrySetResult(TournamentRewardAction.Close);
        sounds.Play(Sounds.RewardShowed);
    }
}

public sealed class TournamentRewardPopupInstaller(TournamentRewardPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<TournamentRewardPopupPresenter>().AsInterfaces();
        bind.Popup<TournamentRewardPopupSequence, TournamentRewardActionSource, TournamentRewardAction>(closed: TournamentRewardAction.Close);
    }
}
