namespace Kit;

public static partial class Captions
{
    public static class Languages
    {
        public const string Ok = "ui/common/ok";

        /// <summary>As those who speak it call it.</summary>
        public static string NameOf(Language language) => $"ui/language/{language}";
    }
}
