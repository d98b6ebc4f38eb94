using Components.Friends;

namespace GameUI.PlayerInfo;

/// <summary>Hangs below the opponent's panel and tells of him. A press on the panel opens and closes it.</summary>
public sealed class PlayerInfoContainerView
{
    public enum FriendButtonStatus { Disabled = 0, Default = 1, Pending = 2, Friend = 3 }

    private const double DurationShow = 0.25;
    private const double DurationHide = 0.15;
    private const float Width = 470;
    private const float WholeHeight = 412;
    private const float HeightAlone = 280;

    private readonly Node _popupRect;
    private readonly Node _catcher;
    private readonly Label _playerName;
    private readonly Node _mark;
    private readonly Label _markText;
    private readonly PlayerInfoContentView[] _infos;
    private Tween? _transition;
    private int _emptyInfoIndex;

    public PlayerInfoContainerView(Node page)
    {
        _catcher = page.Child("BesideOpponent").Fill(-400);
        CloseButton = _catcher.Add<Button>();
        OpenButton = page.Child("OpponentPanel").Place(598, 66, 424, 188).Add<Button>();
        _popupRect = page.Child("OpponentInfo").Place(1040 - Width, 262, Width, WholeHeight);
        _popupRect.Pivot = new Vector2(0.78f, 1);
        _popupRect.Anchored += new Vector2(0.28f * Width, WholeHeight / 2);
        _popupRect.Panel(Plates.CreamCard);
        _popupRect.Hit = true;
        _playerName = _popupRect.Child("Name").Fasten(Anchors.Top, 0, -56, Width - 60, 60).Label("", Letters.Heading.Sized(42));
        _infos = [Row("Since", 116), Row("Won", 190)];
        AddFriendButton = _popupRect.Child("AddFriend").Fasten(Anchors.Top, 0, -316, Width - 70, 92).PushButton(Ramp.Green, Captions.Friends.Add, 40).With(Art.Friends.Add).Sounding();
        _mark = _popupRect.Child("Mark").Fasten(Anchors.Top, 0, -314, Width - 70, 76);
        _mark.Panel(Plates.Sunken);
        _markText = _mark.Child("Text").Fill(20, 0, 20, 4).Label("", Letters.Word.In(Ink.WonOnCream));
        OpenButton.Node.Active = false;
        ResetView();
    }

    public PushButton AddFriendButton { get; }
    public Button OpenButton { get; }
    public Button CloseButton { get; }
    public bool IsShown { get; private set; }

    public void SetPlayerName(string name) => _playerName.Plain = name;

    public void SetFriendButtonStatus(FriendButtonStatus status)
    {
        AddFriendButton.Node.Active = status == FriendButtonStatus.Default;
        _mark.Active = status is FriendButtonStatus.Pending or FriendButtonStatus.Friend;
        _markText.Term(status == FriendButtonStatus.Friend ? Captions.Chat.IsFriend : Captions.Chat.IsAsked);
        _popupRect.SizeDelta = new Vector2(Width, status == FriendButtonStatus.Disabled ? HeightAlone : WholeHeight);
    }

    public void ResetStatistics()
    {
        foreach (var info in _infos)
            info.Node.Active = false;
        _emptyInfoIndex = 0;
    }

    public void AddNewStatistic(Stat stat)
    {
        if (_emptyInfoIndex == _infos.Length)
            return;
        _infos[_emptyInfoIndex].SetData(stat.Key, stat.Value);
        _infos[_emptyInfoIndex++].Node.Active = true;
    }

    public void ResetView()
    {
        _transition?.Stop();
        _popupRect.Scale = new Vector2(0);
        IsShown = _catcher.Active = _popupRect.Active = false;
    }

    public void Toggle()
    {
        IsShown = _catcher.Active = !IsShown;
        _transition?.Stop();
        _popupRect.Active = true;
        _transition = IsShown
            ? _popupRect.ScaleTo(1, DurationShow).Ease(Ease.Overshoot(1.4f))
            : _popupRect.ScaleTo(0, DurationHide).Ease(Ease.InQuad).Ended(() => _popupRect.Active = false);
    }

    private PlayerInfoContentView Row(string name, float y) => _popupRect.Child(name).Fasten(Anchors.Top, 0, -y - 22, Width - 70, 60).Add<PlayerInfoContentView>();
}

/// <summary>One fact.</summary>
public sealed class PlayerInfoContentView : Component
{
    private Label _headerLabel = null!;
    private Label _descriptionLabel = null!;

    /// <param name="value">A date is given to its text as day, month and year.</param>
    public void SetData(string key, string value)
    {
        _headerLabel.Term($"stats/{key}");
        var isDate = DateOnly.TryParseExact(value, "yyyy-MM-dd", out var date);
        _descriptionLabel.Term($"stats/{key}_format", isDate ? [$"{date:dd}", $"{date:MM}", $"{date:yyyy}"] : [value, "", ""]);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Sunken);
        _headerLabel = Node.Child("Fact").Fill(22, 0, 190, 4).Label("", Letters.Caption);
        _descriptionLabel = Node.Child("Value").Fill(230, 0, 22, 4).Label("", Letters.Number.Sized(32));
        (_headerLabel.Align, _descriptionLabel.Align) = (Align.Left, Align.Right);
    }
}
