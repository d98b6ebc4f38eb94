using System.Diagnostics.CodeAnalysis;
using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>The steps that a player sends in one message; all of them count, or none.</summary>
internal sealed record ComposedRequest(int Id, IReadOnlyList<IGameRequest> Steps)
{
    private const int MostSteps = 8;

    public static bool TryRead(Table content, [NotNullWhen(true)] out ComposedRequest? request)
    {
        try
        {
            request = Read(content);
            return true;
        }
        catch (ProtocolException)
        {
            request = null;
            return false;
        }
    }

    private static ComposedRequest Read(Table content)
    {
        if (content.Get<short>(0) != NetworkCodes.Game.ComposedRequest)
            throw new ProtocolException("A game request has to be composed.");
        var composition = content.Get<Table>(1);
        var codes = composition.Get<short[]>(1);
        var payloads = composition.Get<Table[]>(2);
        if (codes.Length is 0 or > MostSteps || codes.Length != payloads.Length)
            throw new ProtocolException($"A request of {codes.Length} steps has {payloads.Length} contents.");
        return new ComposedRequest(composition.Get<int>(0), [.. codes.Zip(payloads, Step)]);
    }

    /// <summary>Tries all steps.</summary>
    /// <param name="failed">The code of the step that was refused.</param>
    public RequestError Apply(Attempt attempt, out short failed)
    {
        foreach (var step in Steps)
        {
            failed = step.Code;
            if (attempt.IsComplete)
                return RequestError.WrongState;
            if (step.Apply(attempt) is var error and not RequestError.None)
                return error;
        }

        failed = Steps[^1].Code;
        return attempt.Turn.State is TurnState.Booked or TurnState.Doubled ? RequestError.WrongState : RequestError.None;
    }

    private static IGameRequest Step(short code, Table payload) => code switch
    {
        NetworkCodes.Game.RollRequest => new RollRequest(),
        NetworkCodes.Game.ValidateTurnRequest => new ValidateTurnRequest(payload.Get<string>(0)),
        NetworkCodes.Game.ValidatePickRequest =>
            new ValidatePickRequest(payload.Get<byte>(0), payload.Get<byte>(1), payload.Get<byte>(2) == 1),
        NetworkCodes.Game.UsePowerDiceRequest => new UsePowerDiceRequest(payload.Get<string>(0)),
        NetworkCodes.Game.EndRoundRequest => new EndRoundRequest(payload.Get<string>(0)),
        _ => throw new ProtocolException($"There is no game request {code}."),
    };
}
