namespace Components.Common;

public enum BuiltInAvatar { Round = 0, Square = 1 }

/// <summary>For players without a picture.</summary>
public sealed class BuiltInAvatars(Pictures pictures)
{
    /// <summary>Views clip avatars to their own form, so both are one picture.</summary>
    public Sprite GetAvatar(BuiltInAvatar avatar) => avatar is BuiltInAvatar.Round or BuiltInAvatar.Square
        ? pictures[Art.Avatars.Nobody]
        : throw new ArgumentOutOfRangeException(nameof(avatar), avatar, "There is no such avatar.");
}
