namespace Components.Lobby;

/// <summary>A gift beside the host: ready, or grey until its time comes.</summary>
public sealed class LobbyFreeItemView(LobbySideButton item, string? inactiveTimerTextKey = null) : Component
{
    private LobbyItemAnimation _animation = null!;

    public Button Button => item.Button.Button;

    public void Deactivate() => Show(isReady: false, isUsable: false);

    public void ActivateReady()
    {
        Show(isReady: true, isUsable: true);
        item.Time = "";
    }

    public void ActivateWithTimer(int seconds)
    {
        Show(isReady: false, isUsable: true);
        SetTimer(seconds);
    }

    public void SetTimer(int seconds) => item.Time = seconds > 0 ? TimeSpan.FromSeconds(seconds).TimerTextFormatter()
        : inactiveTimerTextKey == null ? "" : GameLoop.Current.Terms.Text(inactiveTimerTextKey);

    protected override void Joined() => _animation = item.Button.Node.Add(new LobbyItemAnimation(pause: 3));

    private void Show(bool isReady, bool isUsable)
    {
        item.Badge.Text = isReady ? "!" : "";
        _animation.AnimationActive = isReady;
        item.Button.IsGrey = !isReady;
        item.Button.Interactable = isUsable;
    }
}
