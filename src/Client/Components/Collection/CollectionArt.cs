namespace Kit
{
    public static partial class Captions
    {
        public static class Collection
        {
            public const string Complete = "ui/collection/complete";
            public const string FromChests = "ui/collection/from_chests";
            public const string FromClub = "ui/collection/from_club";
            public const string FromSeasons = "ui/collection/from_seasons";
            public const string How = "ui/collection/how";
            public const string Cups = "ui/collection/cups";
            public const string Dice = "ui/collection/dice";
            public const string Drag = "ui/collection/drag";
            public const string New = "ui/common/got_new";
            public const string Parts = "parts";

            /// <summary>In place of parts, where the whole thing is won.</summary>
            public const string Prize = "ui/collection/prize";
            public const string Select = "select";
            public const string Selected = "selected";
        }
    }

    public static partial class Figures
    {
        /// <summary>Stars that flash up here and there.</summary>
        public static class Sparkle
        {
            public const string File = "sparkle";
            public const string Loop = "loop";
        }
    }

    public static partial class Art
    {
        /// <summary>Under a cup or a die that is turned.</summary>
        public const string Stage = "decor/stage";

        /// <summary>Beside it, for those who don't know yet that it turns.</summary>
        public const string TurnArrow = "decor/turn-arrow";

        public static class Collection
        {
            public const string Cup = "icons/cup";
        }
    }
}

namespace Components.Collection
{
    public static class CollectionPlates
    {
        /// <summary>Around what the player throws with.</summary>
        public static readonly Sprite Selected = new Shape(43).Line(Colour.White, 10).Line(Ink.Line, 4, -4);

        /// <summary>Behind an item that is seen from near.</summary>
        public static Sprite Ground(Ramp ramp) => new Shape().Fill(Brush.Down(ramp.Lip, Colour.Mix(ramp.Bottom, ramp.Lip, 0.35f), ramp.Bottom, Colour.Mix(ramp.Lip, Ink.Night900, 0.5f)));

        /// <summary>Around what the player throws with, seen from near.</summary>
        public static readonly Sprite Halo = new Shape().Fill(Brush.Glow(Colour.White.Fade(0.55f), Colour.White.Fade(0.4f), Colour.White.Fade(0)));

        public static Sprite Pill(Ramp ramp) => new Shape(99).Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom)).Line(Ink.Line, 6, -3);
    }
}
