using Components.Events;
using Components.Events.PiggyBank;

namespace Components.Lobby;

public sealed partial class LobbyBarsScene
{
    partial void SettlePiggyBank(Node place) =>
        Settle(new PiggyBankSignInstaller(place.Add(new PushButton(Ramp.Purple, radius: 32)).With(Art.PiggyBank.Pig).Sounding()));
}
