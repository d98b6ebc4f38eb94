using System.Runtime.CompilerServices;

namespace Components.Common;

/// <summary>Turns the address of a player's picture into the picture, with help for those who have none.</summary>
public sealed class AvatarLoader(ICachedImageLoader loader, BuiltInAvatars defaultAvatars)
{
    private readonly ConditionalWeakTable<Image, string> _wanted = [];

    public void Load(string? url, Image target, BuiltInAvatar fallbackAvatar)
    {
        var fallback = defaultAvatars.GetAvatar(fallbackAvatar);
        _wanted.AddOrUpdate(target, url ?? "");
        if (string.IsNullOrEmpty(url))
        {
            target.Sprite = fallback;
            return;
        }
        loader.Enqueue(url, picture =>
        {
            // By now the image may belong to somebody else.
            if (_wanted.TryGetValue(target, out var wanted) && wanted == url)
                target.Sprite = picture ?? fallback;
        }, url.GetMd5Hash());
    }

    public void Load(string? url, Action<Sprite?> callback, BuiltInAvatar fallbackAvatar)
    {
        if (string.IsNullOrEmpty(url))
            callback(defaultAvatars.GetAvatar(fallbackAvatar));
        else
            loader.Enqueue(url, callback, url.GetMd5Hash());
    }
}
