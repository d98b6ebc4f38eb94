namespace Components.Chest;

public static class ChestMessages
{
    /// <summary>The player has opened it in another window a moment before.</summary>
    public static readonly SystemMessageConfigurationSignal OpenedElsewhere =
        SystemMessageConfigurationSignal.GetWarning(Captions.Chest.Opened, SystemMessageConfigurationSignal.Type.Warning);
}
