namespace Core;

/// <summary>Which canvases lie above which. Within a layer, what was shown last is on top.</summary>
public static class Layers
{
    public const int Background = 0;
    public const int Screens = 10;
    public const int Bars = 20;
    public const int Popups = 30;
    public const int Tutorial = 40;
    public const int Messages = 50;
    public const int Reconnect = 60;
    public const int Debug = 70;
}
