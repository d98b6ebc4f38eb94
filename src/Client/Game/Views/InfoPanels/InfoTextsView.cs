namespace GameUI;

/// <summary>One line to the player, under the dice: a warning for a while, else what he may do.</summary>
public sealed class InfoTextsView
{
    private const float MostWidth = 760;
    private const float FadeTime = 0.2f;

    private readonly Group _warningGroup;
    private readonly Node _pill;
    private readonly Label _warningText;
    private bool _isWarning;
    private Tween? _fade;

    /// <param name="node">480 x 54; the pill takes the width of its text.</param>
    public InfoTextsView(Node node)
    {
        _warningGroup = node.Add<Group>();
        _warningGroup.Alpha = 0;
        _warningGroup.TakesInput = false;
        _pill = node.Child("Pill").Centre(480, node.Size.Y);
        _pill.Panel(TablePlates.Message);
        _warningText = _pill.Child("Text").Fill(28, 0, 28, 3).Label("", TablePlates.MessageText);
    }

    /// <summary>Shown while no warning is; null for nothing.</summary>
    public string? Hint
    {
        get;
        set
        {
            field = value;
            if (!_isWarning)
                ShowHint(FadeTime);
        }
    }

    public void ShowWarning(string text, float fadeDuration)
    {
        _isWarning = true;
        Show(text, fadeDuration);
    }

    public void HideWarning(float fadeDuration)
    {
        _isWarning = false;
        ShowHint(fadeDuration);
    }

    private void ShowHint(float fadeDuration)
    {
        if (Hint != null)
            Show(Hint, fadeDuration);
        else
            Fade(0, fadeDuration);
    }

    private void Show(string text, float fadeDuration)
    {
        _warningText.Text = text;
        // The pill is as wide as its text, which may shrink to fit the most.
        _pill.SizeDelta = _pill.SizeDelta with { X = MostWidth };
        _pill.SizeDelta = _pill.SizeDelta with { X = Math.Clamp(_warningText.TextSize.X + 64, 200, MostWidth) };
        Fade(1, fadeDuration);
    }

    private void Fade(float alpha, float seconds)
    {
        _fade?.Stop();
        _fade = _warningGroup.FadeTo(alpha, seconds);
    }
}
