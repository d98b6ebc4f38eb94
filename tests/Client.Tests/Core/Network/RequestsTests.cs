using Protocol;
using Protocol.Messages;
using static Protocol.NetworkRequestBuilder;

namespace Client.Tests.Core.Network;

public class RequestsTests
{
    [Fact]
    public void Each_request_carries_its_own_code_and_content()
    {
        using var line = new Line();
        var sender = new Sender(line.Client);

        sender.OpCustomCommand(NetworkCodes.Master.Info, NetworkRequestFactory.Empty);
        sender.OpCustomCommand(NetworkCodes.Master.PurchaseFromShop, NetworkRequestFactory.PurchaseLot("chips_1"));
        line.Client.OpCustomCommand(NetworkRequestFactory.GetInviteFriendCommandContent(42));
        line.Frame();

        Assert.Equal(["130 {}", "190 {0: \"chips_1\"}", "137 {0: [42], 1: [1]}"], line.Asked.Cast<CustomRequest>().Select(asked => $"{asked.Code} {asked.Content}"));
    }

    [Theory]
    [MemberData(nameof(Compositions))]
    public void A_game_request_lists_its_steps_in_their_order(Table request, string steps) =>
        Assert.Equal($"{{0: 16, 1: {{0: 7, {steps}}}}}", $"{request}");

    public static TheoryData<Table, string> Compositions => new()
    {
        { NetworkRequestFactory.GetRollCompositionRequest(7, "155"), "1: [12, 11], 2: [{0: \"155\"}, {}]" },
        { NetworkRequestFactory.GetRollCompositionRequest(7, null), "1: [12, 11], 2: [{}, {}]" },
        { NetworkRequestFactory.GetRollWithoutValidationRequest(7), "1: [11], 2: [{}]" },
        { NetworkRequestFactory.GetCollectCompositionRequest(7, "1"), "1: [12, 15], 2: [{0: \"1\"}, {0: \"collect\"}]" },
        { NetworkRequestFactory.GetCollectAfterUnDobrixCompositionRequest(7), "1: [15], 2: [{0: \"collect\"}]" },
        { NetworkRequestFactory.GetDobrixCompositionRequest(7), "1: [15], 2: [{0: \"dobrix\"}]" },
        { NetworkRequestFactory.GetUnDobrixCompositionRequest(7), "1: [14], 2: [{0: \"-F\"}]" },
        { NetworkRequestFactory.GetAdditionalRollCompositionRequest(7, "1"), "1: [12, 14, 11], 2: [{0: \"1\"}, {0: \"AR\"}, {}]" },
        { NetworkRequestFactory.GetAdditionalRollWithoutValidationRequest(7), "1: [14, 11], 2: [{0: \"AR\"}, {}]" },
        { NetworkRequestFactory.GetX2CompositionRequest(7, "1"), "1: [12, 14, 15], 2: [{0: \"1\"}, {0: \"X2\"}, {0: \"X2\"}]" },
        { NetworkRequestFactory.GetX2WithoutValidationRequest(7), "1: [14, 15], 2: [{0: \"X2\"}, {0: \"X2\"}]" },
        { NetworkRequestFactory.GetValidatePickComposition(7, 2, 5, false), "1: [13], 2: [{0: 2, 1: 5, 2: 0}]" },
    };

    [Fact]
    public void Numbers_of_requests_only_grow_until_all_begin_anew()
    {
        using var line = new Line();
        line.Game.Run(() =>
        {
            var queue = new RequestQueue(line.Client, line.Ids);
            Assert.Equal([1u, 2u], [NetworkRequestFactory.GetNextId(), NetworkRequestFactory.GetNextId()]);
            queue.RaiseEvent(2, NetworkCodes.Game.EventCode, ByteKeyed((short)16));
            line.Ids.LastIdAcknowledged = 5;
            line.Ids.LastIdAcknowledged = 3;
            Assert.Equal((2, 5), (line.Ids.LastIdSent, line.Ids.LastIdAcknowledged));

            line.Ids.Reset();
            Assert.Equal((0, 0, 1u), (line.Ids.LastIdSent, line.Ids.LastIdAcknowledged, NetworkRequestFactory.GetNextId()));
        });
    }
}
