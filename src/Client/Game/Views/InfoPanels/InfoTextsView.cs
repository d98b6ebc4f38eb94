namespace GameUI;

/// <summary>One line to the player, under the dice.</summary>
public sealed class InfoTextsView
{
    private readonly Group _warningGroup;
    private readonly Node _pill;
    private readonly Label _warningText;
    private Tween? _fade;

    /// <param name="node">480 x 54; the pill takes the width of its text.</param>
    public InfoTextsView(Node node)
    {
        _warningGroup = node.Add<Group>();
        _warningGroup.Alpha = 0;
        _warningGroup.TakesInput = false;
        _pill = node.Child("Pill").Centre(480, node.Size.Y);
        _pill.Panel(TablePlates.Message);
        _warningText = _pill.Child("Text").Fill(28, 0, 28, 3).Label("", new TextStyle(29, Weight.Bold, TablePlates.MessageText));
    }

    public void ShowWarning(string text, float fadeDuration)
    {
        _warningText.Text = text;
        _pill.SizeDelta = _pill.SizeDelta with { X = 760 };
        _pill.SizeDelta = _pill.SizeDelta with { X = Math.Clamp(_warningText.TextSize.X + 64, 200, 760) };
        Fade(1, fadeDuration);
    }

    public void HideWarning(float fadeDuration) => Fade(0, fadeDuration);

    private void Fade(float alpha, float seconds)
    {
        _fade?.Stop();
        _fade = _warningGroup.FadeTo(alpha, seconds);
    }
}
