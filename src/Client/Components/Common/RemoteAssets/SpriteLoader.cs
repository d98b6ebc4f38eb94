namespace Components.Common;

/// <summary>Shows a picture by its address; one that takes longer than a moment is awaited with a turning sign in its place.</summary>
public sealed class SpriteLoader(Image target, Sprite? loaderSprite = null) : Component
{
    private const int FramesWithoutSign = 5;

    private readonly RemoteSpriteProvider _assetProvider = new();
    private CancellationTokenSource? _waiting;
    private Tween? _loading;
    private bool _didLoad;
    private LatePicture _late;

    /// <summary>Takes the place of what can't be loaded. Set it before <see cref="AssetName"/>.</summary>
    public string? DefaultAssetName { get; set; }

    public string? AssetName
    {
        get => _assetProvider.AssetName;
        set
        {
            if (value != _assetProvider.AssetName)
            {
                _didLoad = false;
                Await();
            }
            _assetProvider.AssetName = value;
        }
    }

    /// <summary>Shows this one instead of a loaded one; without one, the default.</summary>
    public void SetCustomSprite(Sprite? sprite)
    {
        if (sprite == null)
        {
            AssetName = DefaultAssetName;
            return;
        }
        _didLoad = true;
        Rest();
        _late.Show(target, sprite);
    }

    public void HidePreview() => target.Shown = false;

    protected override void Joined()
    {
        _assetProvider.OnLoaded += SetCustomSprite;
        _assetProvider.OnFailed += () => AssetName = DefaultAssetName;
    }

    protected override void Start()
    {
        if (!_didLoad)
            Await();
    }

    protected override void Destroyed()
    {
        Rest();
        _assetProvider.Release();
    }

    private void Await()
    {
        Rest();
        _late.Await();
        target.Shown = false;
        Wait(Token.Renew(ref _waiting)).Detach();
    }

    private async Task Wait(CancellationToken token)
    {
        await GameLoop.Current.Clock.Frames(FramesWithoutSign, token);
        target.Sprite = loaderSprite ?? Plates.Beads;
        target.Shown = true;
        _loading = target.Node.TurnTo(-360, 1, Turn.Full).Ease(Ease.Linear).Loop(Tween.Endless);
    }

    private void Rest()
    {
        Token.End(ref _waiting);
        _loading?.Stop();
        _loading = null;
        target.Node.Angle = 0;
    }
}
