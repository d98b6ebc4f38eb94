namespace Components.Common;

/// <summary>Shows an emoji of the server's. It moves for a few seconds and then stands still.</summary>
public sealed class EmojiLoader(Image target) : Component
{
    private const int Rounds = 4;

    private readonly Provider _provider = new();
    private Tween? _moves;
    private MovingPicture? _picture;

    public string? AssetName { set => _provider.AssetName = value; }

    protected override void Joined() => _provider.OnLoaded += Play;

    /// <summary>It may have come long before anybody looks.</summary>
    protected override void On()
    {
        if (_picture != null)
            Play(_picture);
    }

    protected override void Destroyed() => _provider.Release();

    private void Play(MovingPicture picture)
    {
        _picture = picture;
        var frames = picture.Sprites.Sprites;
        target.Sprite = frames[0];
        _moves?.Stop();
        _moves = Tweening.Of(Node, () => 0, frame => target.Sprite = frames[frame % frames.Count], frames.Count * Rounds, frames.Count * Rounds / picture.Speed).Ease(Ease.Linear);
    }

    private sealed class Provider : RemoteAssetProvider<MovingPicture>
    {
        public event Action<MovingPicture>? OnLoaded;

        protected override void OnLoadSuccessful(MovingPicture result) => OnLoaded?.Invoke(result);
    }
}
