namespace Kit;

public static partial class Captions
{
    public static class RateUs
    {
        public const string Title = "ui/rate/title";

        // Below the faces.
        public const string Bad = "ui/rate/bad";
        public const string Fine = "ui/rate/fine";
        public const string Great = "ui/rate/great";

        // Where there is no store, and nobody to write to.
        public const string Thanks = "ui/rate/thanks";
        public const string ThanksForHonesty = "ui/rate/honest";

        public const string WhatWentWrong = "rateus/neutral";
        public const string WhatCouldBeBetter = "rateus/dontlike";
        public const string Write = "rateus/send";

        // The store's name.
        public const string TellOthers = "rateus/wehappyrateusmore";
        public const string RateIn = "rateus/rate us in";
    }
}

public static partial class Art
{
    /// <summary>What a player thinks of the game.</summary>
    public static class Faces
    {
        public const string Disappointed = "faces/rating-1-disappointed";
        public const string Average = "faces/rating-2-average";
        public const string Excellent = "faces/rating-3-excellent";
    }
}
