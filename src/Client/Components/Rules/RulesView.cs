namespace Components.Rules;

public sealed class RulesView
{
    public required PushButton BackButton { get; init; }

    /// <summary>Scrolls through the rules.</summary>
    public required ScrollView Pages { get; init; }
}
