namespace Server.Settings;

/// <summary>The pictures that every player can choose from, in the order of the list.</summary>
public sealed record AvatarSettings(IReadOnlyList<AvatarSettings.Avatar> Avatars)
{
    /// <param name="Picture">Its address below that of the assets.</param>
    public sealed record Avatar(int Id, string Picture);

    internal void Check(SettingsCheck check)
    {
        check.That(Avatars.Count > 0, "avatars", "must not be empty");
        check.Unique("avatars", Avatars, avatar => avatar.Id);
        check.Each("avatars", Avatars, avatar => avatar.Id > 0, "id must be above 0");
    }
}
