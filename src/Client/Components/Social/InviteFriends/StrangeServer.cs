namespace Components.InviteFriends;

/// <summary>
/// An invitation leads to a server of which nothing is known but the name in its link. The player is asked first, in a client
/// that does nothing else; until he agrees nobody there hears of him. When he comes back without a link he chooses again:
/// what he has won lies there.
/// </summary>
public sealed class StrangeServer(ClientOptions options, Signals signals, App app)
{
    private bool _isAsked;

    public void Ask()
    {
        if (_isAsked || options.Elsewhere is not { } server)
            return;
        _isAsked = true;
        var (title, text) = options.Link.Length > 0 ? (Captions.Invite.ElsewhereTitle, Captions.Invite.Elsewhere) : (Captions.Invite.BackTitle, Captions.Invite.Back);
        signals.Fire(SystemMessageConfigurationSignal.GetInvitation(title, text) with
        {
            MessageInsertion = server.Name,
            UseBlur = false,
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
