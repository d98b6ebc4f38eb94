namespace Components.Common;

/// <summary>The badge of a lobby button: how much waits there, or that something does.</summary>
public sealed class LobbyLittleNotificationView(Badge badge) : Component
{
    public bool Active
    {
        get => badge.Node.Active;
        set => badge.Node.Active = value;
    }

    public void ShowNotification(bool exclamation, int count) => badge.Text = exclamation ? "!" : count.ToString();

    public void Hide() => Active = false;
}
