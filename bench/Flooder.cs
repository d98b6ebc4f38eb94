using Protocol;
using Protocol.Messages;
using Protocol.Wire;

namespace Bench;

/// <summary>A peer that asks for the longest answer as fast as it can, reads none, and comes back each time it is thrown out.</summary>
internal sealed class Flooder(BuiltServer server)
{
    private readonly byte[] _question = new CustomRequest(NetworkCodes.Master.RiskAndDuelSetup, Table.Empty).ToBytes();
    private ILink? _link;

    public void Step()
    {
        if (_link is null or { State: LinkState.Closed })
        {
            _link = server.Road.Dial("localhost", server.Port);
            _link.Send(new Login("", BuiltServer.Guest(new string('f', 32))).ToBytes());
            return;
        }

        for (var i = 0; i < 20; i++)
            _link.Send(_question);
    }
}
