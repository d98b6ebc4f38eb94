using System.Globalization;

namespace Components.BattlePass;

/// <summary>When the player last saw an offer of the season. It comes by itself every few hours at most, and at once with a new season.</summary>
public sealed class BattlePassAutoshowData(Prefs prefs, Clock clock)
{
    private const char Splitter = ':';

    private static readonly TimeSpan _autoshowInterval = TimeSpan.FromHours(8);

    private string _lastShownBpId = "";
    private DateTime _lastShownDate;
    private bool _initialized;

    /// <summary>What was shown last was the first that the player has heard of this season.</summary>
    public bool WasFirst { get; private set; }

    public bool AutoShowReady
    {
        get
        {
            Read();
            return Now - _lastShownDate > _autoshowInterval;
        }
    }

    private DateTime Now => clock.GetUtcNow().UtcDateTime;

    public void SetCurrentUtcAsLastShownDate(string bpId)
    {
        Read();
        WasFirst = _lastShownDate == DateTime.MinValue;
        (_lastShownBpId, _lastShownDate) = (bpId, Now);
        prefs.Set(PersistentStorageKeys.Battle_Pass_AutoshowData, $"{bpId}{Splitter}{_lastShownDate.ToBinary()}");
        prefs.Save();
    }

    /// <summary>Another season begins without a past.</summary>
    public void UpdateBattlePassId(string bpId)
    {
        Read();
        if (bpId == _lastShownBpId)
            return;
        ClearLastShownDate();
        _lastShownBpId = bpId;
    }

    private void ClearLastShownDate()
    {
        prefs.Delete(PersistentStorageKeys.Battle_Pass_AutoshowData);
        (_lastShownBpId, _lastShownDate) = ("", DateTime.MinValue);
    }

    private void Read()
    {
        if (_initialized)
            return;
        _initialized = true;
        var stored = prefs.Text(PersistentStorageKeys.Battle_Pass_AutoshowData).Split(Splitter);
        if (stored is [var id, var date] && long.TryParse(date, CultureInfo.InvariantCulture, out var binary) && Date(binary) is { } shown)
            (_lastShownBpId, _lastShownDate) = (id, shown);
        else
            ClearLastShownDate();
    }

    private static DateTime? Date(long binary)
    {
        try
        {
            return DateTime.FromBinary(binary).ToUniversalTime();
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
