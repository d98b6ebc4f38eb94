namespace Kit;

public static partial class Captions
{
    public static class Rules
    {
        public const string Turn = "ui/rules/turn";
        public const string Single = "ui/rules/single";
        public const string Three = "ui/rules/three";
        public const string Six = "ui/rules/six";
        public const string AllSix = "ui/rules/all_six";
        public const string Bank = "ui/rules/bank";
        public const string Dobrix = "ui/rules/dobrix";
        public const string PowerDice = "ui/rules/power_dice";
    }
}
