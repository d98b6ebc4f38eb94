namespace Components.MessageBox;

/// <summary>The one line that says what the player waits for.</summary>
public sealed class LoaderMessage
{
    public Live<string> Text { get; } = new("");
}
