namespace Components.InviteFriends;

/// <summary>
/// An invitation leads to a server of which nothing is known but the name in its link. The player is asked first, in a client
/// that does nothing else; until he agrees nobody there hears of him.
/// </summary>
public sealed class StrangeServer(ClientOptions options, Signals signals, App app)
{
    private bool _isAsked;

    public void Ask()
    {
        if (_isAsked || options.Elsewhere is not { } server)
            return;
        _isAsked = true;
        signals.Fire(SystemMessageConfigurationSignal.GetInvitation(Captions.Invite.ElsewhereTitle, Captions.Invite.Elsewhere) with
        {
            MessageInsertion = server.Name,
            GreenButtonText = Captions.Invite.GoThere,
            GreenButtonCallback = () => Answer(true),
            IsOrangeButtonActive = true,
            OrangeButtonText = Captions.Invite.StayHere,
            OrangeButtonCallback = () => Answer(false),
            BackButtonCallback = () => Answer(false),
        });
    }

    private void Answer(bool goes)
    {
        options.GoesElsewhere(goes);
        app.Quit();
    }
}
