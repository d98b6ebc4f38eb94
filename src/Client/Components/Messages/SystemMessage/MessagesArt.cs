namespace Kit;

public static partial class Art
{
    /// <summary>Signs of message boxes.</summary>
    public static class Messages
    {
        public const string NoConnection = "messages/no-connection";
        public const string Update = "messages/update";
        public const string Warning = "messages/warning";
    }
}
