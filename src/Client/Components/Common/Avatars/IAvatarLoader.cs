namespace Components.Common;

/// <summary>Players' pictures from the web.</summary>
public interface IAvatarLoader
{
    /// <summary>Gives the image the picture; at once if it is known. A player without one, or whose picture can't be loaded, wears the built-in one.</summary>
    void Load(string? url, Image target, bool savePersistently, BuiltInAvatar fallbackAvatar);

    /// <param name="callback">Called once. It gets none where the address leads to no picture; without an address, the built-in one.</param>
    void Load(string? url, Action<Sprite?> callback, bool savePersistently, BuiltInAvatar fallbackAvatar);
}

/// <summary>Every picture is loaded once in a run. Nothing is written to the disk, whatever the caller says.</summary>
public sealed class AvatarLoaderDispatcher(AvatarLoader avatarLoader) : IAvatarLoader
{
    public void Load(string? url, Image target, bool savePersistently, BuiltInAvatar fallbackAvatar) => avatarLoader.Load(url, target, fallbackAvatar);

    public void Load(string? url, Action<Sprite?> callback, bool savePersistently, BuiltInAvatar fallbackAvatar) => avatarLoader.Load(url, callback, fallbackAvatar);
}
