namespace Core;

public sealed class InAppProducts
{
    /// <summary>The store's product ids.</summary>
    public List<string> Products { get; } = [];
}
