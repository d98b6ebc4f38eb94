using System.Reflection;
using Protocol;
using Protocol.Messages;
using Server.Lobby.Requests;

namespace Server.Lobby;

/// <summary>Brings each request to its class, and refuses what none is there for in a way that its client can read.</summary>
internal sealed class RequestDesk(IEnumerable<ILobbyRequest> requests, ServerLog log)
{
    /// <summary>What only the login screen asks for, on its way to the lobby.</summary>
    private static readonly HashSet<short> _setUp =
    [
        NetworkCodes.Master.BattlePassRewardsSetup,
        NetworkCodes.Master.RiskAndDuelSetup,
        NetworkCodes.Master.BannersSetup,
        NetworkCodes.Master.ChatSetup,
        NetworkCodes.Master.LockersSettings,
    ];

    /// <summary>What is asked by itself on the way. Whoever asks anything else is in the lobby, and hears at once what comes of it.</summary>
    private static readonly HashSet<short> _entering =
        [NetworkCodes.Master.Info, NetworkCodes.Master.EventWelcomeChallenge, NetworkCodes.Master.GetActiveEvents, NetworkCodes.Master.TutorialCompletion];

    /// <summary>Requests whose answer begins with a yes or no.</summary>
    private static readonly HashSet<short> _yesOrNo =
    [
        NetworkCodes.Master.EnableCollectionItem,
        NetworkCodes.Master.ClaimBattlePassReward,
        NetworkCodes.Master.ClaimWelcomeChallengeReward,
        NetworkCodes.Master.ActivateChest,
        NetworkCodes.Master.EventRollingOfferClaimFreeReward,
        NetworkCodes.Master.ClaimDiceDerbyReward,
        NetworkCodes.Master.UpdateLots,
        NetworkCodes.Master.ClaimCombomaniaReward,
        NetworkCodes.Master.ClaimSecondStageReward,
        NetworkCodes.Master.ClaimLevelUpRewards,
    ];

    private static readonly ILookup<short, string> _names = typeof(NetworkCodes.Master)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToLookup(field => Convert.ToInt16(field.GetRawConstantValue()), field => field.Name);

    private readonly Dictionary<short, ILobbyRequest> _requests = ByNumber(requests);

    public void Answer(Session session, CustomRequest asked)
    {
        if (_setUp.Contains(asked.Code))
            session.News.SettingUp();
        else if (!_entering.Contains(asked.Code))
            session.News.SeesLobby();
        if (!_requests.TryGetValue(asked.Code, out var request))
        {
            log.NotOffered(session.PlayerId, asked.Code, _names[asked.Code].FirstOrDefault("it"));
            SayNo(session, asked);
            return;
        }

        Table? answer = null;
        try
        {
            answer = request.Answer(session, asked.Content);
        }
        catch (ProtocolException error)
        {
            log.Misused(session.PlayerId, $"Request {asked.Code} ({request.GetType().Name})", error.Message);
        }
        catch
        {
            // For example since nothing can be written down. Nobody waits for an answer that never comes.
            SayNo(session, asked);
            throw;
        }

        session.Send(OperationResponse.To(asked.Code, answer));
    }

    private static Dictionary<short, ILobbyRequest> ByNumber(IEnumerable<ILobbyRequest> requests)
    {
        var known = new Dictionary<short, ILobbyRequest>();
        foreach (var request in requests)
            if (!known.TryAdd(request.Code, request))
                throw new InvalidOperationException($"{known[request.Code].GetType().Name} and {request.GetType().Name} both answer request {request.Code}. Each takes a number of its own in NetworkCodes.Master.");
        return known;
    }

    private static void SayNo(Session session, CustomRequest asked) => session.Send(OperationResponse.To(asked.Code, Refusal(asked)));

    /// <summary>A content that says no; null for none, after which a client does nothing.</summary>
    private static Table? Refusal(CustomRequest asked) => asked.Code switch
    {
        // An item of the shop waits for an answer with its own id.
        NetworkCodes.Master.PurchaseFromShop => NetworkRequestBuilder.ByteKeyed(false, asked.Content[0] as string ?? "", -1, -1, 0),
        _ when _yesOrNo.Contains(asked.Code) => new Table { { 0, false } },
        _ => null,
    };
}
