namespace Components.Common;

/// <summary>
/// Shows a picture by its address. A spinner turns in its place while it is awaited, but not for one that comes at
/// once; what can't be loaded gives way to the default.
/// </summary>
public sealed class AdvancedSpriteLoader(Image target, LoaderAnimator? loaderAnimator = null) : Component
{
    /// <summary>How long a picture may take before the player sees that it is awaited.</summary>
    private const double Grace = 0.083;

    private readonly RemoteSpriteProvider _assetProvider = new();
    private CancellationTokenSource? _sequence;
    private SpriteLoadingStatus _status;
    private bool _loaderAnimationActive;
    private LatePicture _late;

    public event Action<SpriteLoadingStatus>? OnStatusChanged;

    /// <summary>Whether the spinner is shown and hidden here, or by somebody else.</summary>
    public bool LoaderPersists { get; set; } = true;

    /// <summary>The picture counts as awaited before it has an address.</summary>
    public bool ShowLoadingOnStart { get; init; } = true;
    public double AdditionalLoaderAppearDelay { get; init; } = 0.2;

    public Image TargetImage => target;
    public bool DidLoad => _assetProvider.DidLoad;

    /// <summary>Set it before <see cref="AssetName"/>.</summary>
    public string? DefaultAssetName { get; set; }

    public string? AssetName
    {
        get => _assetProvider.AssetName;
        set
        {
            Await(value);
            _assetProvider.AssetName = value;
        }
    }

    public SpriteLoadingStatus Status
    {
        get => _status;
        private set
        {
            _status = value;
            OnStatusChanged?.Invoke(value);
        }
    }

    /// <summary>Frees the picture and shows nothing.</summary>
    public void Release()
    {
        _assetProvider.Release();
        HidePreview();
        SetLoadingAnimationActive(false);
        Status = SpriteLoadingStatus.Inactive;
    }

    public void HidePreview() => target.Shown = false;

    protected override void Joined()
    {
        _loaderAnimationActive = ShowLoadingOnStart;
        _assetProvider.OnLoaded += Show;
        _assetProvider.OnFailed += ShowDefault;
        ShowLoader(false);
    }

    protected override void On()
    {
        ShowLoader(false);
        if (_loaderAnimationActive)
            StartSequence();
    }

    protected override void Off() => StopSequence();

    protected override void Destroyed()
    {
        LoaderPersists = false;
        Release();
    }

    private void Show(Sprite sprite)
    {
        Status = SpriteLoadingStatus.FinishedSuccess;
        SetLoadingAnimationActive(false);
        _late.Show(target, sprite);
    }

    private void Await(string? assetName)
    {
        if (assetName == _assetProvider.AssetName)
            return;
        Status = SpriteLoadingStatus.Loading;
        SetLoadingAnimationActive(true);
    }

    private void ShowDefault()
    {
        Await(DefaultAssetName);
        Status = SpriteLoadingStatus.FinishedFailure;
        _assetProvider.AssetName = DefaultAssetName;
    }

    private void SetLoadingAnimationActive(bool active)
    {
        if (_loaderAnimationActive == active)
            return;
        _loaderAnimationActive = active;
        if (active)
        {
            StartSequence();
            return;
        }
        StopSequence();
        ShowLoader(false);
    }

    private void StartSequence()
    {
        StopSequence();
        if (IsOn)
            Indicate(Token.Renew(ref _sequence)).Detach();
    }

    private void StopSequence() => Token.End(ref _sequence);

    private async Task Indicate(CancellationToken token)
    {
        _late.Await();
        target.Shown = false;
        ShowLoader(false);
        await GameLoop.Current.Clock.Seconds(Grace + AdditionalLoaderAppearDelay, token);
        ShowLoader(true);
    }

    private void ShowLoader(bool shown)
    {
        if (!LoaderPersists || loaderAnimator == null)
            return;
        loaderAnimator.Node.Active = shown;
        if (shown)
            loaderAnimator.StartAnimation();
        else
            loaderAnimator.StopAnimation();
    }
}
