namespace Core;

/// <summary>The player's switches for sounds and music, kept between runs.</summary>
public sealed class ApplicationSettings(Prefs prefs, App app) : IInitialize
{
    private const int TargetFrameRate = 90;

    public Live<bool> SoundsReactive { get; } = new(prefs.Int(PersistentStorageKeys.Settings_Sound, 1) == 1);
    public Live<bool> MusicReactive { get; } = new(prefs.Int(PersistentStorageKeys.Settings_Music, 1) == 1);

    public bool SoundsOn
    {
        get => SoundsReactive.Value;
        set => Switch(SoundsReactive, PersistentStorageKeys.Settings_Sound, value);
    }

    public bool MusicOn
    {
        get => MusicReactive.Value;
        set => Switch(MusicReactive, PersistentStorageKeys.Settings_Music, value);
    }

    public void Initialize() => app.FrameRate = TargetFrameRate;

    private void Switch(Live<bool> setting, string key, bool on)
    {
        setting.Value = on;
        prefs.Set(key, on ? 1 : 0);
        prefs.Save();
    }
}
