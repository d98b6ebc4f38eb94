namespace Kit;

/// <summary>Each timed event's own colours: for its ribbons, bars and titles. Buttons keep theirs.</summary>
public static class EventRamps
{
    public static readonly Ramp Combomania = Of("#FFC4E4", "#FF7BC0", "#7A3FD6", "#3B1A7A");
    public static readonly Ramp Derby = Of("#C4F5E8", "#5FD0B0", "#1E6A5E", "#0B3A3E");
    public static readonly Ramp Lift = Of("#FFDFA6", "#E8A33C", "#B5433C", "#5A1535");
    public static readonly Ramp Pier = Of("#D3F6FF", "#63C4F4", "#1D4FA8", "#123F85");
    public static readonly Ramp PiggyBank = Of("#FFE4EA", "#FFA5BD", "#EE5588", "#7A1545");

    private static Ramp Of(string edge, string top, string bottom, string lip) => new(Colour.Of(edge), Colour.Of(top), Colour.Of(bottom), Colour.Of(lip));
}
