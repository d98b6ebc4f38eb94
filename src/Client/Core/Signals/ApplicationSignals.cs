namespace Core;

/// <summary>Fired once, when everything shared is there.</summary>
public sealed class AppStartSignal;

public sealed class AppQuitSignal;

public sealed class AppPauseSignal
{
    /// <summary>True on pause, false on resume.</summary>
    public bool pause;
}

/// <summary>The back key. A press is marked by the one who acts on it, so that one press closes one layer.</summary>
public sealed class HardwareBackPressSignal
{
    public static HardwareBackPressSignal Instance => new();

    public bool DidHandle { get; set; }

    /// <summary>No key, but a tap beside this popup, which no other scene hears. While the popup appears, it was meant for what was there before.</summary>
    public string? Beside { get; init; }
}

public sealed class SetNewLanguageSignal;
