using Components.Lobby;
using Protocol.Lobby;

namespace Components.RateUs;

/// <summary>Who was asked isn't asked again by the same news.</summary>
public sealed class RateUsInfo(RateUsModel rateUs) : IHearsPlayerInfo
{
    private bool _told;

    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        if (isAnotherPlayer || info.NeedsToRate != _told)
            rateUs.NeedToShow = _told = info.NeedsToRate;
    }
}
