using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>The screen of the tournaments.</summary>
public sealed class TournamentLobbyView
{
    public required BetSwitcherView Bets { get; init; }
    public required PlayerPositionView PlayerPosition { get; init; }
    public required RewardGroupsView Rewards { get; init; }

    /// <summary>What is seen once there are tournaments.</summary>
    public required Group Content { get; init; }
    public required RulesSheet Rules { get; init; }
    public required PushButton RulesButton { get; init; }

    /// <summary>The rules button while they are shown.</summary>
    public required PushButton CloseRulesButton { get; init; }
}

/// <summary>How the player himself stands, and what he would win now.</summary>
public sealed class PlayerPositionView : Component
{
    private AvatarWithFrameView _avatar = null!;
    private Label _place = null!;
    private Label _score = null!;
    private RewardsView _rewards = null!;
    private Label _prizeCaption = null!;

    /// <summary>Stands where the prize would be.</summary>
    private Label _word = null!;
    private Label _time = null!;
    private bool _hasPlayed;

    public void Show(OwnStanding own)
    {
        _hasPlayed = own.Place != 0;
        _place.Text = _hasPlayed ? $"{own.Place}" : "-";
        _score.Text = _hasPlayed ? $"{own.Score}" : "-";
        _rewards.Show(_hasPlayed ? own.Prizes : []);
        _word.Node.Active = !_hasPlayed || own.Prizes.Count == 0;
        _prizeCaption.Term(Captions.Tournaments.YourPrize);
        _time.Node.Active = false;
        _word.Term(_hasPlayed ? Captions.Tournaments.NoReward : Captions.Tournaments.NotPlayed);
    }

    /// <summary>In place of the invitation to play, to somebody who waits for his place in the last tournament of this kind.</summary>
    public void ShowTimeToResult(int seconds)
    {
        if (_hasPlayed)
            return;
        _word.Node.Active = false;
        _prizeCaption.Term(Captions.Tournaments.LastResultIn);
        _time.Node.Active = true;
        _time.Plain = TimeSpan.FromSeconds(seconds).TimerTextFormatter();
    }

    public void SetPlayer(string? avatar, int league, int rank)
    {
        _avatar.SetAvatar(avatar);
        _avatar.SetLeague(league);
        _avatar.SetLeagueRank(rank);
    }

    protected override void Joined()
    {
        Node.Panel(TournamentPlates.Own);
        _avatar = Node.Child("Avatar").Fasten(Anchors.Left, 92, 0, 136, 136).Add<AvatarWithFrameView>();
        _place = Field("Place", 178, 150, Captions.Tournaments.Place);
        _score = Field("Score", 338, 190, Captions.Tournaments.Score);
        Node.Child("Line").Place(542, 26, 3, 112).Panel(TournamentPlates.Line);
        _prizeCaption = Caption("PrizeCaption", 566, 420, Captions.Tournaments.YourPrize);
        _rewards = Node.Child("Prize").Place(566, 74, 420, 72).Add(new RewardsView(Ramp.Gold.Text(50)));
        _word = Node.Child("Word").Place(566, 66, 420, 84).Label("", Letters.Body.Sized(32), Fit.Wrap);
        _time = Node.Child("Time").Place(566, 66, 420, 84).Label("", Letters.Number.Sized(64));
        _word.Align = _time.Align = Align.Left;
    }

    private Label Field(string name, float x, float width, string caption)
    {
        Caption($"{name}Caption", x, width, caption);
        var number = Node.Child(name).Place(x, 66, width, 84).Label("", Letters.Number.Sized(64));
        number.Align = Align.Left;
        return number;
    }

    private Label Caption(string name, float x, float width, string caption)
    {
        var label = Node.Child(name).Place(x, 22, width, 42).Term(caption, Letters.Caption.Sized(30).In(Ink.Cocoa));
        label.Align = Align.Left;
        return label;
    }
}

/// <summary>What the places win, the best above.</summary>
public sealed class RewardGroupsView : Component
{
    private const float RowWidth = 944;
    private const float RowHeight = 146;

    private readonly List<Node> _rows = [];

    public void Show(IReadOnlyList<PrizeGroup> groups)
    {
        foreach (var old in _rows)
            old.Destroy();
        _rows.Clear();
        foreach (var (index, group) in groups.Index())
            _rows.Add(Row(index + 1, group));
    }

    protected override void Joined() =>
        Node.Add(new Line { IsColumn = true, FitsContent = true, Gap = 16, Align = Align.Top, Padding = new Sides(0, 0, 10, 20) });

    private Node Row(int place, PrizeGroup group)
    {
        var row = Node.Child($"Top{group.Name}").Centre(RowWidth, RowHeight);
        row.Panel(TournamentPlates.RowOf(place));
        var medal = row.Child("Medal").Fasten(Anchors.Left, 66, 0, 104, 104);
        medal.Picture(Art.Places.Medals.ElementAtOrDefault(place - 1) ?? Art.Places.Other);
        if (place > Art.Places.Medals.Count)
            medal.Child("Place").Fill(12, 22, 12, 0).Label(group.Name, Letters.Number.Sized(40));
        var name = row.Child("Name").Place(130, 20, 216, 58).Label("", TournamentPlates.LettersOf(place, 44));
        name.Term(Captions.Tournaments.Top, group.Name);
        var score = row.Child("Score").Place(130, 80, 216, 44).Label("", Letters.Caption.Sized(30).In(place <= 3 ? Ink.Night800 : Ink.CocoaSoft));
        score.Term(Captions.Tournaments.FromScore, group.LowestScore);
        name.Align = score.Align = Align.Left;
        row.Child("Prizes").Fill(360, 32, 20, 32).Add(new RewardsView(TournamentPlates.LettersOf(place, 46))).Show(group.Prizes);
        return row;
    }
}
