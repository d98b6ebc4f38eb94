namespace Components.VIP;

/// <summary>A place on the way through the club's levels.</summary>
/// <param name="Points">Gathered on the level.</param>
public readonly record struct VipStanding(int Level, int Points)
{
    public bool IsBehind(VipStanding other) => Level < other.Level || Level == other.Level && Points < other.Points;
}

/// <summary>What each player of this device has last seen of his way, so that he sees how he has come further since.</summary>
public sealed class VipProgressCache(IPlayerGlobalData player, Prefs prefs)
{
    private const string LevelKey = "{0}_VipLevelProgress";
    private const string PointsKey = "{0}_VipPointsProgress";

    public VipStanding Shown
    {
        get => new(prefs.Int(Key(LevelKey), 1), prefs.Int(Key(PointsKey)));
        set
        {
            prefs.Set(Key(LevelKey), value.Level);
            prefs.Set(Key(PointsKey), value.Points);
            prefs.Save();
        }
    }

    private string Key(string format) => string.Format(format, player.PlayerId);
}
