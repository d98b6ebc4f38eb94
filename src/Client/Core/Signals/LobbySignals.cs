namespace Core;

public sealed class ChangeLobbyBackgroundSignal(bool isGrayscale)
{
    public static readonly ChangeLobbyBackgroundSignal Grayscale = new(true);
    public static readonly ChangeLobbyBackgroundSignal Normal = new(false);

    public bool IsGrayscale => isGrayscale;
}

public sealed class ChangeLobbyBlurSignal(bool isBlur)
{
    public static readonly ChangeLobbyBlurSignal Blur = new(true);
    public static readonly ChangeLobbyBlurSignal Normal = new(false);

    public bool IsBlur => isBlur;
}

public sealed class SetActiveLobbyAnimationSignal(bool isActive)
{
    public static readonly SetActiveLobbyAnimationSignal Enabled = new(true);
    public static readonly SetActiveLobbyAnimationSignal Disabled = new(false);

    public bool IsActive => isActive;
}

public sealed class ConfigureChatSignal(bool hideOpenButton)
{
    public static readonly ConfigureChatSignal HideButton = new(true);
    public static readonly ConfigureChatSignal ShowButton = new(false);

    public bool HideOpenButton => hideOpenButton;
}

public sealed class ClosePopupSignal;

/// <summary>The one line of text under the spinner of the message box.</summary>
public sealed class SetTextForMessageBoxSignal(string text)
{
    public string Text => text;
}
