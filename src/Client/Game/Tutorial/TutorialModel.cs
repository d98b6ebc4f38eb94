namespace Game.Tutorial;

public enum TutorialMessagePosition { None = 0, Center = 1, Bottom = 2, Top = 3 }

/// <summary>At what the hand points.</summary>
public enum HandPosition { None = 0, Collect = 1, Cup = 2, ButtonConfirm = 3 }

public enum FramedObject { None = 0, Collect = 1, Scoreboard = 2, Combinations = 3, Cup = 4 }

/// <summary>What the host says at one moment of the lesson, and to what he draws the eye.</summary>
/// <param name="Message">Its number; 0 for none.</param>
/// <param name="WaitsForTap">The table is dark and rests until a click anywhere.</param>
public sealed record Help(
    int Message = 0,
    TutorialMessagePosition Position = TutorialMessagePosition.None,
    FramedObject Framed = FramedObject.None,
    HandPosition Hand = HandPosition.None,
    bool WaitsForTap = false,
    bool IsWon = false);

public sealed class TutorialModel
{
    public Live<Help> Help { get; } = new(new Help());

    /// <summary>The next step is a press on the cup, or on what stands for it.</summary>
    public bool LetsRoll => Help.Value.Framed == FramedObject.Cup;
    public bool LetsBank => Help.Value.Framed == FramedObject.Collect;
}
