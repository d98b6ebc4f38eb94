using System.Globalization;
using Protocol.Lobby;

namespace Components.Events.HorseRace;

/// <summary>The horse that this device has given the player; each race brings another draw.</summary>
public sealed class OwnHorse(Prefs prefs, Chance chance)
{
    /// <summary>The first one where none is kept, or none that can be read.</summary>
    public int Id => Kept?.Horse ?? 0;

    private (int Race, int Horse)? Kept =>
        prefs.Text(PersistentStorageKeys.Event_HorseRace_HorseId_Cache).Split('/') is [var race, var horse]
        && int.TryParse(race, CultureInfo.InvariantCulture, out var raceId) && int.TryParse(horse, CultureInfo.InvariantCulture, out var horseId)
        && HorseRaceModel.HasHorse(horseId) ? (raceId, horseId) : null;

    /// <summary>Does nothing when he has one in this race.</summary>
    public void Draw(int race)
    {
        if (Kept?.Race == race)
            return;
        prefs.Set(PersistentStorageKeys.Event_HorseRace_HorseId_Cache, $"{race}/{chance.Between(0, HorseRaceModel.Racers)}");
        prefs.Save();
    }
}

/// <summary>Gives the player a horse for each race that is new to this device.</summary>
public sealed class HorseRacePostHandleCommand(ActiveEvents events, OwnHorse horse) : MessageCommand<EventsNews>
{
    public override void Hear(EventsNews news)
    {
        if (events.Find(EventTypeId.DiceDerby) is { } race)
            horse.Draw(race.UniqueId.Value);
    }
}
