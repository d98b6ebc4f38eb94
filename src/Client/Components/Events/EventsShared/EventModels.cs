using Protocol.Lobby;

namespace Components.Events;

/// <summary>What the table and the result share of Combomania.</summary>
public sealed class CombomaniaSharedModel
{
    /// <summary>Points that the player has earned in the match.</summary>
    public Live<int> EarnedPoints { get; } = new();

    /// <summary>The asset name of the run that the match counts for; empty for none.</summary>
    public Live<string> SkinAsset { get; } = new("");
}

/// <summary>How the player's horse stands after the last match that counted.</summary>
public sealed class HorseRaceSharedModel
{
    public Progress Progress { get; set; }

    /// <summary>The result screen hasn't shown it yet.</summary>
    public bool NeedToShowWidget { get; set; }
}

/// <summary>Comes right before the result of a match.</summary>
public sealed class HandleHorseRaceSharedDataCommand(HorseRaceSharedModel race) : MessageCommand<HorseRaceStep>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    public override void Hear(HorseRaceStep step) => (race.Progress, race.NeedToShowWidget) = (new Progress(step.Done, step.Required), true);
}

/// <summary>Gives the player a horse for each race that is new to this device.</summary>
public sealed class HorseRacePostHandleCommand(ActiveEvents events, Prefs prefs, Chance chance) : MessageCommand<EventsNews>
{
    public const string HorseKey = "Event_HorseRaceId_Cache";
    public const int Horses = 5;

    public override void Hear(EventsNews news)
    {
        if (events.Find(EventTypeId.DiceDerby) is not { } race)
            return;
        // A text that can't be read counts as none.
        if (prefs.Text(HorseKey).Split('/') is [var id, _, ..] && int.TryParse(id, out var known) && known == race.UniqueId.Value)
            return;
        prefs.Set(HorseKey, $"{race.UniqueId.Value}/{chance.Between(0, Horses)}");
        prefs.Save();
    }
}
