using Core;
using Engine;

namespace Playing;

/// <summary>The lobby reminds players of the season. Whoever tests anything else has seen it just now, and won't for as long as a test lasts.</summary>
internal static class Reminders
{
    public static void Postpone(Prefs prefs, DateTimeOffset today) =>
        prefs.Set(PersistentStorageKeys.Battle_Pass_AutoshowData, $"season_01:{today.UtcDateTime.AddYears(1).ToBinary()}");
}
