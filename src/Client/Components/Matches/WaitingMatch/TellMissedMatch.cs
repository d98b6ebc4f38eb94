using Protocol.Lobby;
using Message = Core.SystemMessageConfigurationSignal;

namespace Components.WaitingMatch;

/// <summary>Whoever wasn't there when his match ended is told how it did.</summary>
public sealed class TellMissedMatch(IResponseCache responses, IClearResponseAction told, IContextManager contexts, ServerTalk server, Signals signals, Clock clock)
    : TellServerTrouble<MatchOver>(responses, contexts, signals, clock)
{
    public override LobbyTurn Turn => LobbyTurn.MissedMatch;

    public override async Task Execute(CancellationToken token)
    {
        await base.Execute(token);
        // After a lost connection the server has told it again.
        told.ClearResponse(MessageKey.Of<MatchOver>());
        server.Tell(new ClaimMail(MailType.Match));
    }

    protected override Message MessageOf(MatchOver match) => match.End switch
    {
        MatchEnd.Won => Message.GetWarning(Captions.Message.MatchWon, Message.Type.Congratulations) with { TitleText = Captions.Over.Winner, MessageInsertion = match.Chips },
        MatchEnd.Lost => Message.GetWarning(Captions.Message.MatchLost, Message.Type.Warning) with { TitleText = Captions.Over.Loser, MessageInsertion = match.Chips },
        _ => Message.GetWarning(Captions.Message.StakeBack, Message.Type.Warning),
    };
}

/// <summary>The match to which he could have returned has ended.</summary>
public sealed class ForgetWaitingMatchCommand(IClearResponseAction responses) : MessageCommand<MatchOver>
{
    public override void Hear(MatchOver message) => responses.ClearResponse(MessageKey.Of<MatchWaits>());
}

/// <summary>Tells a player who can't come back into his match, and is on his way to the lobby, that it is over, unless the server says more of it.</summary>
public sealed class TellMatchIsOver(WaitForInfoCommand info, IResponseCache responses, Signals signals) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        // In the lobby the server describes him behind all that it has kept for him.
        await info.Execute(token);
        if (responses.GetEventResponse(MessageKey.Of<MatchOver>()) is not { DidProcess: false })
            signals.Fire(Message.GameEnded);
    }
}
