using GameLogic;

namespace GameUI;

public sealed record DuelChestSettings
{
    /// <summary>Pause after a chest is reached, before the way to the next one fills.</summary>
    public float DelayBetweenChests { get; init; } = 0.6f;
    public float MinProgressDuration { get; init; } = 0.2f;

    /// <summary>Of the whole ring.</summary>
    public float FullProgressDuration { get; init; } = 0.6f;
    public Ease ProgressCurve { get; init; } = Ease.OutCubic;
    public AnimationSettingsWithValueFromTo<float> ChestScaleOnCompleteSettings { get; init; } = new(0, 0.35f, 1, 1.2f, new Curve((0, 0), (0.45f, 1), (1, 0)));

    /// <summary>How long before its ring begins to fill the next chest takes its place.</summary>
    public float ChangeChestDelaySub { get; init; }
}

/// <summary>The chest that the player is heading for in a duel, the way to it as a ring, and the points still missing.</summary>
public sealed class DuelChestProgressView : Component, IDuelChestProgressView
{
    private const int NoChest = int.MaxValue;

    private static readonly SparkStyle _reached = new(Plates.Spark)
    {
        Burst = 16, Seconds = 0.1f, Life = (0.5f, 0.9f), Speed = (120, 320), Size = (22, 46), Shrinks = 0.3f, Weight = 300,
        Colours = [Ramp.Gold.Edge, Ramp.Gold.Top, Colour.White],
    };

    private static readonly SparkStyle _won = new(Plates.Spark)
    {
        Rate = 3, Loops = true, Life = (0.8f, 1.3f), Speed = (6, 20), Size = (16, 34), Shrinks = 0.2f, Spread = 0.95f, Colours = [Ramp.Gold.Edge, Colour.White],
    };

    private readonly DuelChestSettings _settings = new();
    private readonly List<string> _chestKeys = [];
    private readonly RemoteAssetsLoaderAsync<Sprite> _spritesPackLoader = new();
    private Node _chestsInfoObject = null!;
    private Node _points = null!;
    private Node _noRoom = null!;
    private Image _chestImage = null!;
    private Image _radialProgressBar = null!;
    private Label _pointsLeftText = null!;
    private Sparks _chestComplete = null!;
    private Sparks _finalChest = null!;
    private ChestsMiniPopupView _popupView = null!;
    private ISoundPlayer? _soundPlayer;
    private Timeline? _internalSequence;
    private DuelChestUpdateData _latest = null!;
    private bool _resourcesReady;
    private int _currentChestIndex = NoChest;
    private float _currentProgress;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    /// <summary>A table with less than two chests has nothing to head for, and leaves the place empty.</summary>
    public void SetupChests(IReadOnlyList<DuelChestReward> chests, DuelChestUpdateData info)
    {
        ResetView();
        _chestsInfoObject.Active = chests.Count > 1;
        (_points.Active, _noRoom.Active) = (true, false);
        _chestKeys.AddRange(chests.Select(chest => chest.Chest));
        _popupView.SetupChests(chests);
        SetPointsLeftForNextChest(info.PointsUntilNextChest);
        _latest = info;
        PrepareAssetsAsync().Detach();
    }

    /// <summary>A locked chest, and the list says why.</summary>
    public void ShowNoRoom()
    {
        if (_noRoom.Active && _chestsInfoObject.Active)
            return;
        ResetView();
        _popupView.SetupChests([]);
        (_points.Active, _noRoom.Active) = (false, true);
        _chestsInfoObject.Active = true;
    }

    public void UpdateProgress(DuelChestUpdateData info)
    {
        _latest = info;
        SetPointsLeftForNextChest(info.PointsUntilNextChest);
        if (info.CurrentChestIndex < _currentChestIndex)
            ShowAtOnce(info);
        else if (info.CurrentChestIndex > _currentChestIndex)
            RunToLaterChest(info);
        else if (Approximately(info.ProgressNormalized, _currentProgress))
            return;
        else
            RunOn(info);
        (_currentProgress, _currentChestIndex) = (info.ProgressNormalized, info.CurrentChestIndex);
    }

    /// <summary>The list of all chests is open.</summary>
    public bool IsListShown => _popupView.IsShown;

    public void HideList() => _popupView.Hide();

    public void ResetView()
    {
        _popupView.ResetView();
        _internalSequence?.Stop();
        (_currentProgress, _currentChestIndex) = (0, NoChest);
        _spritesPackLoader.Release();
        _resourcesReady = false;
        _chestKeys.Clear();
        _chestsInfoObject.Active = false;
        _chestImage.Sprite = null;
        _radialProgressBar.FillAmount = 0;
        _chestComplete.Stop();
        _finalChest.Stop();
    }

    /// <summary>168 x 186.</summary>
    protected override void Joined()
    {
        _chestsInfoObject = Node.Child("Chests").Fill();
        var window = _chestsInfoObject.Child("Window").Place(6, 0, 156, 156);
        window.Panel(MatchPlates.ChestWindow);
        _radialProgressBar = window.Child("Ring").Fill().Panel(MatchPlates.ChestRing);
        _radialProgressBar.Fill = Fill.Clockwise();
        var chest = window.Child("Chest").Centre(102, 102, 0, 2);
        _chestImage = chest.Picture((Sprite?)null);
        _finalChest = window.Child("Glitter").Fill().Add(new Sparks(_won));
        _chestComplete = window.Child("Burst").Fill().Add(new Sparks(_reached));
        window.Add(new Button { Repeats = true }).Clicked += OnClickSelfInternal;

        _noRoom = window.Child("NoRoom").Fill();
        _noRoom.Child("Shape").Centre(102, 102, 0, 2).Picture(Art.Chests.Shape).Alpha = 0.3f;
        _noRoom.Child("Lock").Centre(60, 60, 0, 0).Picture(Art.Icons.Padlock);

        _points = _chestsInfoObject.Child("Points").Place(0, 140, 168, 46);
        _points.Panel(MatchPlates.ChestPill);
        _pointsLeftText = _points.Child("Text").Fill(14, 0, 14, 3).Label("", MatchPlates.ChestPillText);
        _popupView = _chestsInfoObject.Child("List").Fasten(Anchors.Top, 0, 8, 0, 0).Add(new ChestsMiniPopupView { Beak = 0.22f });
        ResetView();
    }

    protected override void Off() => ResetView();
    protected override void Destroyed() => _spritesPackLoader.Release();

    private void OnClickSelfInternal()
    {
        _soundPlayer?.Play(Sounds.ButtonClick);
        if (_popupView.IsShown)
            _popupView.Hide();
        else
            _popupView.Show();
    }

    private async Task PrepareAssetsAsync()
    {
        _resourcesReady = await _spritesPackLoader.LoadAsync([.. _chestKeys.Select(ChestPictures.Straight)], Life);
        // Rounds may have been played meanwhile.
        _currentChestIndex = NoChest;
        UpdateProgress(_latest);
    }

    private void SetPointsLeftForNextChest(int pointsLeft)
    {
        if (pointsLeft <= 0)
            _pointsLeftText.Term(Captions.Table.ChestComplete);
        else
            _pointsLeftText.Term(Captions.Table.ChestPointsLeft, pointsLeft);
    }

    private void ShowAtOnce(DuelChestUpdateData info)
    {
        if (PictureOf(info.CurrentChest.Chest) is not { } picture)
            return;
        _internalSequence?.Stop();
        _chestImage.Sprite = picture;
        _radialProgressBar.FillAmount = info.ProgressNormalized;
        _finalChest.Stop();
    }

    private void RunOn(DuelChestUpdateData info)
    {
        var sequence = Begin();
        var duration = FillRing(sequence, 0, _currentProgress, info.ProgressNormalized);
        if (!Approximately(info.ProgressNormalized, 1))
        {
            _finalChest.Stop();
        }
        else if (!_finalChest.Emitting)
        {
            Complete(sequence, duration);
            sequence.Ended(_finalChest.Play);
        }
    }

    private void RunToLaterChest(DuelChestUpdateData info)
    {
        var sequence = Begin();
        var at = _currentProgress < 0.9999f ? FillRing(sequence, 0, _currentProgress, 1) : 0;
        at += Complete(sequence, at) + _settings.DelayBetweenChests;
        for (var passed = _currentChestIndex + 1; passed < info.CurrentChestIndex; passed++)
        {
            Change(passed);
            at += FillRing(sequence, at, 0, 1);
            at += Complete(sequence, at) + _settings.DelayBetweenChests;
        }
        Change(info.CurrentChestIndex);
        at += FillRing(sequence, at, 0, info.ProgressNormalized);
        if (Approximately(info.ProgressNormalized, 1))
            Complete(sequence, at);
        if (info.FinalChestReached)
            sequence.Ended(_finalChest.Play);
        else
            _finalChest.Stop();

        void Change(int index) => sequence.Call(at - _settings.ChangeChestDelaySub, () => SetChestIndexAndResetProgress(index));
    }

    private Timeline Begin()
    {
        _internalSequence?.Stop();
        _chestImage.Node.Scale = Vector2.One;
        _internalSequence = new Timeline();
        _internalSequence.On(Node);
        return _internalSequence;
    }

    /// <returns>How long it takes.</returns>
    private float FillRing(Timeline sequence, float at, float from, float to)
    {
        var duration = Math.Max(_settings.MinProgressDuration, (to - from) * _settings.FullProgressDuration);
        sequence.At(at, _radialProgressBar.FillTo(to, duration).FromLater(from).Ease(_settings.ProgressCurve));
        return duration;
    }

    /// <inheritdoc cref="FillRing"/>
    private float Complete(Timeline sequence, float at)
    {
        var scale = _settings.ChestScaleOnCompleteSettings;
        sequence.At(at, _chestImage.Node.ScaleTo(scale.ValueTo, scale.Duration).FromLater(new Vector2(scale.ValueFrom)).Ease(scale.Curve).Started(_chestComplete.Play));
        return scale.Duration;
    }

    private void SetChestIndexAndResetProgress(int index)
    {
        if (PictureOf(_chestKeys[index]) is not { } picture)
            return;
        _chestImage.Sprite = picture;
        _radialProgressBar.FillAmount = 0;
    }

    private Sprite? PictureOf(string chest) => _resourcesReady && _spritesPackLoader.TryGetResult(ChestPictures.Straight(chest), out var picture) ? picture : null;

    private static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < Math.Max(0.000001f * Math.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
