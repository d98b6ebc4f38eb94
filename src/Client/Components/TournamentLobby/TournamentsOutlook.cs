using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>What the player knows of the tournaments without looking at them.</summary>
public sealed class TournamentsOutlook : ICountdownClient
{
    /// <summary>How many can be entered; 0 while that isn't known.</summary>
    public Live<int> Open { get; } = new();

    /// <summary>One that is over and in which he waits for his place, as a text's key; empty for none.</summary>
    public string Awaited { get; private set; } = "";

    /// <summary>Seconds until his place is final.</summary>
    public Live<int> TimeToResult { get; } = new();
    public Live<bool> IsRunning { get; } = new();
    public int TimeLeft { get => TimeToResult.Value; set => TimeToResult.Value = value; }

    public void Take(TournamentOutlook news)
    {
        (Awaited, Open.Value) = (news.Awaited, news.Open);
        TimeToResult.Value = news.SecondsToResult;
        IsRunning.Value = news.SecondsToResult > 0;
    }
}

public sealed class HandleTournamentsOutlookCommand(TournamentsOutlook outlook) : MessageCommand<TournamentOutlook>
{
    public override void Hear(TournamentOutlook message) => outlook.Take(message);
}
