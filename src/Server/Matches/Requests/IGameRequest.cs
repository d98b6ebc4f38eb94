namespace Server.Matches.Requests;

/// <summary>One step that a player asks for in his turn.</summary>
internal interface IGameRequest
{
    short Code { get; }

    /// <summary>Carries the step out on the attempt, or says why not.</summary>
    RequestError Apply(Attempt attempt);
}
