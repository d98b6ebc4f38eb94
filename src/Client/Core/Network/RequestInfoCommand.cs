namespace Core;

/// <summary>Asks the server to describe the player once more. Begin <see cref="WaitForInfoCommand"/> first.</summary>
public sealed class RequestInfoCommand(ISender sender) : IActionCommand
{
    public void Execute() => sender.OpCustomCommand(NetworkCodes.Master.Info, NetworkRequestFactory.Empty);
}
