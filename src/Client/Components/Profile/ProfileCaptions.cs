namespace Kit;

public static partial class Captions
{
    public static class Profile
    {
        public const string Main = "ui/profile/main";
        public const string Avatars = "ui/profile/avatars";

        /// <summary>The host, to who has played little.</summary>
        public const string Story = "ui/profile/story";

        /// <summary>The level.</summary>
        public const string Level = "some lvl";

        /// <summary>What is missing.</summary>
        public const string ToNextLevel = "exp to next level";

        public const string TopLevel = "max_level";

        /// <summary>On an avatar that the player hasn't had for long.</summary>
        public const string New = "ui/common/got_new";
    }
}
