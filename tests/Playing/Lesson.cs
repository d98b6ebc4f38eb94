using Components.Tutorials;
using Core;
using Engine;

namespace Playing;

/// <summary>The host greets new players and offers them a lesson, and then leads them through their first evening. Whoever tests anything else has declined already.</summary>
public static class Lesson
{
    public static void Decline(Prefs prefs)
    {
        prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
        new SharedTutorialModel(prefs).MarkAllLeft();
    }

    /// <summary>For the built game, before it is started.</summary>
    /// <param name="home">Where the players' folders lie.</param>
    public static void Decline(string home, string player)
    {
        using var profile = Profile.Open(home, player);
        var prefs = new Prefs(new Log(), profile.PrefsFile);
        Decline(prefs);
        prefs.Save();
    }
}
