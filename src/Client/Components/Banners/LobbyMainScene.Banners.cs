using Components.Banners;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    /// <summary>Where there are no banners, the game's name hangs there.</summary>
    partial void SettleBanners(Node place)
    {
        var name = place.Child("Name").Centre(780, 240);
        name.Picture(Art.Logo);
        Settle(new LobbyBannersInstaller(place.Add(new LobbyBannersView(name))));
    }
}
