using Protocol.Lobby;

namespace Components.Events.HorseRace;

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
