namespace Components.Common;

/// <summary>One chest with the score that brings it.</summary>
public sealed class ChestPopupPreviewView : Component
{
    private Label _scoreLabel = null!;
    private AdvancedSpriteLoader _spriteLoader = null!;

    public void UpdateView(int score, string chestName)
    {
        _scoreLabel.Term(Captions.Points, score);
        if (chestName.Length == 0)
            return;
        _spriteLoader.DefaultAssetName = ChestPictures.Any;
        _spriteLoader.AssetName = ChestPictures.Of(chestName);
    }

    protected override void Joined()
    {
        Node.Size = new Vector2(280, 96);
        _spriteLoader = Node.Child("Chest").Fasten(Anchors.Left, 52, 0, 96, 96).LoadedPicture();
        _scoreLabel = Node.Child("Score").Fill(left: 112).Label("", Letters.Number.Sized(34));
        _scoreLabel.Align = Align.Left;
    }
}

/// <summary>The chests that a duel may bring, the best above, in a bubble whose beak points at what they belong to.</summary>
public sealed class ChestsMiniPopupView : Component
{
    private const int MostChests = 3;
    private const double Duration = 0.4;

    private readonly List<ChestPopupPreviewView> _chestsList = [];
    private Label _noRoom = null!;
    private Tween? _transition;

    public Ease ShowCurve { get; init; } = Ease.OutBack;
    public Ease HideCurve { get; init; } = Ease.InCubic;

    /// <summary>Where the beak stands, as a share of the bubble's width.</summary>
    public float Beak { get; init; } = 0.5f;

    public bool IsShown { get; private set; }

    /// <summary>Where the beak's point is, in the window.</summary>
    public void SetPosition(Vector2 world) => Node.World = world;

    /// <param name="rewards">By rising points. Without any the player is told that he has no room for one.</param>
    public void SetupChests(IReadOnlyList<DuelChestReward> rewards)
    {
        _noRoom.Node.Active = rewards.Count == 0;
        foreach (var (index, view) in _chestsList.Index())
        {
            var reward = rewards.ElementAtOrDefault(MostChests - 1 - index);
            view.Node.Active = reward != null;
            if (reward != null)
                view.UpdateView(reward.Points, reward.Chest);
        }
    }

    public void Show()
    {
        if (!IsShown)
            ScaleTo(true);
    }

    public void Hide()
    {
        if (IsShown)
            ScaleTo(false);
    }

    /// <summary>Goes and comes again there, also if it was shown elsewhere.</summary>
    public void HideAndShowAtPosition(Vector2 world)
    {
        ResetView();
        SetPosition(world);
        Show();
    }

    public void ResetView()
    {
        _transition?.Stop();
        IsShown = false;
        Node.Scale = Vector2.Zero;
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Bubble(Beak));
        Node.Add(new Line { IsColumn = true, FitsContent = true, Gap = 6, Padding = new Sides(24, 24, 20, 20) });
        Node.Pivot = new Vector2(Beak, -0.1f);
        for (var i = 0; i < MostChests; i++)
            _chestsList.Add(Node.Child("Chest").Add<ChestPopupPreviewView>());
        _noRoom = Node.Child("NoRoom").Centre(470, 0).Term(Captions.NoRoomForChest, Letters.Body.Sized(34), Fit.Wrap);
        _noRoom.FitsContent = true;
        ResetView();
    }

    private void ScaleTo(bool shown)
    {
        IsShown = shown;
        _transition?.Stop();
        _transition = Node.ScaleTo(shown ? 1 : 0, Duration).Ease(shown ? ShowCurve : HideCurve);
    }
}
