namespace Kit;

public static partial class Captions
{
    public static class Chest
    {
        public const string Opened = "ui/chest/opened";
    }
}
