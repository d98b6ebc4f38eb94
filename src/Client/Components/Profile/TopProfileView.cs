namespace Components.Profile;

/// <summary>Who the player is and how far he has come.</summary>
public sealed class TopProfileView
{
    private const int ShortFrom = 10_000;

    public required AvatarFrame Avatar { get; init; }
    public required Label PlayerName { get; init; }
    public required Label LevelText { get; init; }
    public required Bar Progress { get; init; }

    public void SetLevel(int level) => LevelText.Term(Captions.Profile.Level, level);

    public void SetXPProgress(int expOnLevel, int expToNextLevel)
    {
        Progress.Progress = new Progress(expOnLevel, expOnLevel + expToNextLevel).Normalized;
        Progress.Label.Term(Captions.Profile.ToNextLevel, Shorten(expToNextLevel));
    }

    public static string Shorten(int missing) => missing < ShortFrom ? $"{missing}" : missing.KMBMaker();
}
