namespace Components.Lobby;

public static class Flags
{
    public static string Of(Language language) => language switch
    {
        Language.Czech => Art.Flags.Czech,
        Language.French => Art.Flags.French,
        Language.German => Art.Flags.German,
        Language.Italian => Art.Flags.Italian,
        Language.Russian => Art.Flags.Russian,
        Language.Spanish => Art.Flags.Spanish,
        _ => Art.Flags.English,
    };
}
