namespace Kit;

public static partial class Captions
{
    public static class Elevator
    {
        public const string Name = "events/grandhotel_name";
        public const string Ride = "ui/elevator/ride";
        public const string AllFloors = "ui/elevator/all_floors";
        public const string Offer = "ui/elevator/offer";
        public const string Doubled = "ui/elevator/doubled";
        public const string Step1 = "ui/elevator/step_1";
        public const string Step2 = "ui/elevator/step_2";
        public const string Step3 = "ui/elevator/step_3";
    }
}

public static partial class Art
{
    public static class Elevator
    {
        public const string Car = "events/elevator-car";
        public const string Ground = "events/elevator-ground";
        public const string Roof = "events/elevator-roof";
        public const string Boy = "events/elevator-boy";
    }
}

public static partial class Figures
{
    /// <summary>He works the lift.</summary>
    public static class ElevatorBoy
    {
        public const string File = "elevator-boy";
        public const string Idle = "idle";
        public const string Wave = "wave";

        /// <summary>He turns to his board and presses.</summary>
        public const string Press = "press";
    }
}
