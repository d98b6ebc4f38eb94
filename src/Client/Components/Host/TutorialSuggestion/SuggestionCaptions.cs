namespace Kit;

public static partial class Captions
{
    /// <summary>The offer of a first lesson.</summary>
    public static class Suggestion
    {
        public const string Text = "ui/suggestion/text";
        public const string Start = "ui/suggestion/start";
        public const string Skip = "ui/suggestion/skip";
    }
}
