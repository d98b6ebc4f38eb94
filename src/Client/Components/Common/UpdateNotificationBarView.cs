/*
 * Writes the seconds it is given as timer text; it doesn't count down, so callers repeat SetTimer.
 */
namespace Components.Common;

/// <summary>Says when something will be renewed.</summary>
public sealed class UpdateNotificationBarView(Button updateButton, Label updateText)
{
    public Button UpdateButton => updateButton;
    public string Time { set => updateText.Text = value; }

    public void SetTimer(int secondsRemaining) => Time = TimeSpan.FromSeconds(secondsRemaining).TimerTextFormatter();
}
