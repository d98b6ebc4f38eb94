using Protocol.Lobby;

namespace Server.Lobby.Requests;

/// <summary>There are no banners beside the offers of the store, but the client waits for the event.</summary>
internal sealed class BannersSetup : LobbyRequest<AskForBanners>
{
    protected override void Hear(Session session, AskForBanners asked) => session.Tell(new BannerNews());
}
