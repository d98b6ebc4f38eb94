namespace Components.Tutorials;

/// <summary>What code may start.</summary>
public static class TutorialKeys
{
    public const string PlayGame = "Play Game Tutorial";
    public const string SelectGame = "Select Game Tutorial";
    public const string ChestLobbyOpen = "Open Lobby Chest Tutorial";
    public const string ChestLobbyOpenFinal = "Open Lobby Chest Final Tutorial";
    public const string ChestOpen = "Open Chest Tutorial";
}

/// <summary>What the host shows and says, step by step.</summary>
public sealed record TutorialConfiguration(string TutorialName, params IReadOnlyList<TutorialStage> Stages)
{
    public bool Disabled { get; init; }
}

public sealed class TutorialsConfigProvider(params IReadOnlyList<TutorialConfiguration> tutorials)
{
    public IReadOnlyList<TutorialConfiguration> Tutorials => tutorials;

    /// <summary>Null for an unknown name; a disabled one is found.</summary>
    public TutorialConfiguration? GetTutorialByName(string name) => tutorials.FirstOrDefault(tutorial => tutorial.TutorialName == name);
}

/// <summary>One step: the host speaks, something is framed, and the player answers.</summary>
public sealed record TutorialStage
{
    public TutorialStageInitializationData InitializationData { get; init; } = new();

    /// <summary>How dark the rest of the screen is; the overlay's own where it isn't above 0.</summary>
    public float TintAlpha { get; init; }
    public TutorialStageInteraction StageInteractionType { get; init; }
    public HighlightSettings HighlightSettings { get; init; } = new();
    public HighlightObjectSettings HighlightObjectSettings { get; init; } = new();
    public ArrowPointerSettings ArrowPointerSettings { get; init; } = new();
    public HighlightType HighlightType { get; init; }

    /// <summary>Where the host's feet are, measured from that side or corner of the page.</summary>
    public Vector2 PopupPosition { get; init; }

    /// <summary>Where there is little room beside what he speaks of, the host is smaller.</summary>
    public float HostScale { get; init; } = 1;
    public Anchors PopupAnchors { get; init; } = Anchors.Middle;
    public PointerSettings PointerSettings { get; init; } = new();
    public Sounds SoundOnStart { get; init; } = Sounds.Empty;
    public Sounds SoundOnInteract { get; init; } = Sounds.Empty;

    /// <summary>Seconds.</summary>
    public double DelayBefore { get; init; }
    public double DelayAfterCompletion { get; init; }

    /// <summary>What no flag takes away stays until the next step.</summary>
    public AftermathStageBehaviour AftermathStageBehaviour { get; init; }

    /// <summary>What the host says once the player has answered, where he stays; empty for the same words as before.</summary>
    public string AftermathMessage { get; init; } = "";
}

/// <param name="MascotAnimationName">Plays over and over.</param>
/// <param name="ButtonMessage">On the bubble's button, for steps that are answered there.</param>
public sealed record TutorialStageInitializationData(
    TutorialMascotBehaviour MascotBehaviour = TutorialMascotBehaviour.ResetAndShowDialog,
    string MascotAnimationName = Figures.Mascot.Idle,
    string BubbleMessage = "",
    string ButtonMessage = "");

/// <param name="UseObjectsForm">The thing's own picture lights up; where it has none, the frame does.</param>
public sealed record HighlightSettings(bool Enabled = false, MotionType MotionType = MotionType.SmoothMovement, bool UseObjectsForm = false)
{
    public double Duration { get; init; } = 0.35;
    public Ease Curve { get; init; } = Ease.OutCubic;

    /// <summary>Added to the frame's size.</summary>
    public Vector2 CircleDeltaSizeOffset { get; init; }
    public Vector2 CircleRectPositionOffset { get; init; }
}

/// <summary>Where the thing is found that the step is about.</summary>
/// <param name="RootObjectName">As its scene's <see cref="TutorialObjectsLinker"/> lists it; empty for none.</param>
/// <param name="GraphicObjectPath">From there to what is framed.</param>
/// <param name="InteractionObjectPath">From there to what hears the press.</param>
/// <param name="InteractionBroadcastMessage">What it hears.</param>
public sealed record HighlightObjectSettings(
    string SceneName = "",
    string RootObjectName = "",
    string LinkerName = TutorialObjectsLinker.Name,
    string GraphicObjectPath = "",
    string InteractionObjectPath = "",
    string InteractionBroadcastMessage = Button.PressMessage);

/// <param name="Once">It comes once and stays, instead of again and again.</param>
public sealed record ArrowPointerSettings(bool UseArrowPointer = false, ArrowDirection ArrowDirection = ArrowDirection.Up, Vector2 Offset = default, bool Once = false);

/// <param name="UseInteractiveObjectReference">The hand presses what hears the press, not the middle of the frame.</param>
public sealed record PointerSettings(bool UseInteractiveObjectReference = false, Vector2 PointerPositionOffset = default);

public enum TutorialMascotBehaviour
{
    ResetAndShowDialog = 0,

    /// <summary>He goes, and comes back with new words.</summary>
    HideAndShowDialog = 1,

    /// <summary>He stays and says something else.</summary>
    SwitchDialog = 2,

    /// <summary>He stays and is silent.</summary>
    HideDialog = 3,

    /// <summary>He isn't there.</summary>
    Disabled = 4,
}

[Flags]
public enum TutorialStageInteraction { None = 0, ClickOnObject = 1, ClickOnConfirm = 2 }

public enum HighlightType { Circle = 0, Square = 1 }

public enum MotionType
{
    /// <summary>From the last thing to this one.</summary>
    SmoothMovement = 0,
    ZoomOnObject = 1,
    InstantPosition = 2,
}

[Flags]
public enum AftermathStageBehaviour
{
    None = 0,
    HideHighlight = 1,
    HideBackground = 2,
    HideMascot = 4,

    /// <summary>He falls silent.</summary>
    ResetMascot = 8,
}

public enum ArrowDirection { Up = 0, Down = 1 }
