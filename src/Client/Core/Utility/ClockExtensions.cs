namespace Core;

public static class ClockExtensions
{
    /// <summary>Waits for a condition, but not for ever.</summary>
    /// <param name="within">Seconds.</param>
    /// <returns>Whether it holds.</returns>
    public static async Task<bool> Comes(this Clock clock, Func<bool> condition, double within, CancellationToken token = default)
    {
        var end = clock.Now + within;
        await clock.Until(() => condition() || clock.Now >= end, token);
        return condition();
    }
}
