namespace Components.Events;

/// <summary>Where an event's pictures and name are found, by its kind and the asset name of its run.</summary>
public static class EventsNamingProvider
{
    /// <summary>Kinds whose runs may look different: their asset name says no more than which look it is.</summary>
    private static readonly Dictionary<EventTypeId, string> _skinned = new()
    {
        [EventTypeId.ComboMania] = "combomania",
        [EventTypeId.EndlessRewards] = "endless_rewards",
    };

    /// <summary>The banner in the lobby.</summary>
    public static string GetLobbyAddress(EventTypeId type, string assetName) => $"event/lobby_{Prefix(type, "_")}{assetName}";

    /// <summary>The picture among the events.</summary>
    public static string GetHubAddress(EventTypeId type, string assetName) => $"event/{Prefix(type, "_")}{assetName}_hub";

    /// <summary>The key of its name; with "_sub" behind it that of a line which says what it is about.</summary>
    public static string GetName(EventTypeId type, string assetName) =>
        _skinned.ContainsKey(type) ? $"{Prefix(type, "/")}{assetName}_name" : $"events/{assetName}_name";

    private static string Prefix(EventTypeId type, string end) => _skinned.TryGetValue(type, out var name) ? name + end : "";
}
