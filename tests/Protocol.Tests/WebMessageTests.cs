using Protocol.Lobby;
using Protocol.Web;

namespace Protocol.Tests;

/// <summary>Programs of all versions talk to each other, and some of what they say is kept on the disk: the names must stay.</summary>
public class WebMessageTests
{
    [Fact]
    public void Everything_travels_under_its_old_names()
    {
        Travels(new AccountDeletion("d", "dobrix", 2), """{"uid":"d","game":"dobrix","acc_type":2}""");
        Travels(new TestAccountRequest("d", 2), """{"uid":"d","acc_type":2}""");
        Travels(new TestAccount("a.b"), """{"acc_id":"a.b"}""");
        Travels(new TestOrder("d", "gold_1", "t", 7), """{"uid":"d","productId":"gold_1","transactionId":"t","buyer":7}""");
        Travels(new TestReceipt("r"), """{"receipt":"r"}""");
        Travels(new ShownReceipt("d", "dobrix", "t", "gp", "r"), """{"uid":"d","game":"dobrix","transactionId":"t","store":"gp","receipt":"r"}""");
        Travels(new FollowedLink("d", "process_dynamic_link", "dobrix://invite?invitedBy=1&x=2"), """{"uid":"d","cmd":"process_dynamic_link","dynamic_link":"dobrix://invite?invitedBy=1&x=2"}""");
        Travels(new LinkAnswer("OK", LinkOutcome.Friends, "Žofie"), """{"status":"OK","outcome":1,"name":"Žofie"}""");
        Travels(new BegunAdvert("d_free"), """{"user":"d_free"}""");
        Travels(new AdvertTicket("t"), """{"ticket":"t"}""");
        Travels(new WatchedAdvert("d_free", "t", 7), """{"user":"d_free","ticket":"t","player":7}""");
        Assert.Equal("""{"friends":["a","b"]}""", WebMessage.Write(new TestAccountFriends(["a", "b"])));
        Assert.Equal("""{"cmd":"receipt","status":"OK","transactionId":"t","msg":"","productIds":["gold_1"]}""", WebMessage.Write(new ReceiptAnswer("receipt", "OK", "t", "", ["gold_1"])));

        static void Travels<T>(T message, string text) where T : class
        {
            Assert.Equal(text, WebMessage.Write(message));
            Assert.Equal(message, WebMessage.Read<T>(text));
        }
    }

    [Fact]
    public void What_earlier_versions_leave_out_has_its_default_and_anything_else_is_no_message()
    {
        Assert.Equal(new WatchedAdvert("d_free", "t"), WebMessage.Read<WatchedAdvert>("""{"user":"d_free","ticket":"t"}"""));
        Assert.Equal(new TestOrder("d", "gold_1", "t"), WebMessage.Read<TestOrder>("""{"uid":"d","productId":"gold_1","transactionId":"t"}"""));
        foreach (var text in new[] { "", "null", "{}", "<html>", """{"user":null,"ticket":"t"}""", """{"user":"d_free","ticket":1}""" })
            Assert.Null(WebMessage.Read<WatchedAdvert>(text));
    }

    [Fact]
    public void An_advert_is_watched_by_a_device_of_any_system()
    {
        foreach (var viewer in new[] { new AdvertViewer("0a", "_bp_reward_x2_5"), new AdvertViewer("system-1:0a", "_free") })
            Assert.Equal(viewer, AdvertViewer.Read($"{viewer}"));
        Assert.Equal("system-1%3A0a_free", $"{new AdvertViewer("system-1:0a", "_free")}");
        Assert.Null(AdvertViewer.Read("0a"));
    }

    [Fact]
    public void An_invitation_may_have_come_through_a_service_that_knows_only_texts()
    {
        var push = new Table { { "md", "invite" }, { "r", "room" }, { "a", "Ada" }, { "ava", "" }, { "bet", "500" }, { "pl", 7L } };
        Assert.Equal(new InvitationToPlay("invite", "room", "Ada", "", 500, 7), TableRecord.Read<InvitationToPlay>(push));
        push["bet"] = "much";
        Assert.Throws<ProtocolException>(() => TableRecord.Read<InvitationToPlay>(push));
    }
}
