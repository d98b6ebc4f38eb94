namespace Protocol.Realtime;

/// <summary>A worse connection than the real one, to try the game with. All times in milliseconds.</summary>
public sealed class NetworkSimulation(Random? chance = null)
{
    /// <summary>What is lost on the way comes all the same, after the time that it takes to miss it and send it again.</summary>
    private const int ResendTime = 400;

    private readonly Random _chance = chance ?? Random.Shared;

    public bool IsEnabled { get; set; }

    public int IncomingLag { get; set; }

    public int OutgoingLag { get; set; }

    /// <summary>At most this much is added to the lag, by chance.</summary>
    public int IncomingJitter { get; set; }

    public int OutgoingJitter { get; set; }

    public int IncomingLossPercentage { get; set; }

    public int OutgoingLossPercentage { get; set; }

    internal TimeSpan NextIncomingDelay() => Delay(IncomingLag, IncomingJitter, IncomingLossPercentage);

    internal TimeSpan NextOutgoingDelay() => Delay(OutgoingLag, OutgoingJitter, OutgoingLossPercentage);

    private TimeSpan Delay(int lag, int jitter, int lossPercentage)
    {
        if (!IsEnabled)
            return TimeSpan.Zero;

        var delay = lag + _chance.Next(jitter + 1);
        if (_chance.Next(100) < lossPercentage)
            delay += ResendTime;
        return TimeSpan.FromMilliseconds(delay);
    }
}
