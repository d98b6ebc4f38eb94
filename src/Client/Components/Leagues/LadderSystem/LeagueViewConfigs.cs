namespace Components.Common;

/// <summary>How a league looks wherever it is drawn.</summary>
/// <param name="Name">After "league/" it is the key of the league's name.</param>
/// <param name="Ramp">For what the kit draws in the league's colours.</param>
/// <param name="Frame">Around the avatars of its players.</param>
public sealed record LeagueViewConfig(string Name, Ramp Ramp, Sprite Frame, Sprite LeagueIcon)
{
    public string Term => "league/" + Name;
}

public interface ILeagueViewConfigsProvider
{
    /// <returns>Null for an id that is no league's.</returns>
    LeagueViewConfig? GetConfig(int leagueId);
}

public sealed class LeagueViewConfigsProvider(Pictures pictures) : ILeagueViewConfigsProvider
{
    private static readonly Ramp[] _ramps = [Ramp.Pebble, Ramp.Copper, Ramp.Steel, Ramp.Gold, Ramp.Coral, Ramp.Blue, Ramp.Purple, Ramp.Legend];

    private readonly LeagueViewConfig[] _configs =
        [.. Art.Leagues.All.Select((name, league) => new LeagueViewConfig(name, _ramps[league], pictures[Art.Leagues.Frame(league)], pictures[Art.Leagues.Badge(league)]))];

    public LeagueViewConfig? GetConfig(int leagueId) => _configs.ElementAtOrDefault(leagueId);
}

public sealed class LeagueConfigsInstaller : Installer
{
    public override void Install(Bindings bind) => bind.Single<ILeagueViewConfigsProvider, LeagueViewConfigsProvider>();
}
