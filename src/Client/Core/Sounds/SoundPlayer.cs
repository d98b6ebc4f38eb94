namespace Core;

public interface ISoundPlayer
{
    /// <param name="overlap">Begins anew although it still sounds; otherwise a sounding one is left alone.</param>
    void Play(Sounds sound, bool overlap = false);
    void Stop(Sounds sound);
}

/// <summary>Plays the client's sounds as the player's switches allow. Music that is off goes on unheard.</summary>
public sealed class SoundPlayer : ISoundPlayer
{
    private readonly Audio _audio;
    private readonly ApplicationSettings _settings;

    public SoundPlayer(Audio audio, ApplicationSettings settings)
    {
        (_audio, _settings) = (audio, settings);
        foreach (var track in new[] { Sounds.MusicGame, Sounds.MusicLobby })
        {
            var voice = audio[track.ToString()];
            voice.Loops = true;
            settings.MusicReactive.Subscribe(on => voice.Muted = !on);
        }
        audio[Sounds.Searching_Opponent.ToString()].Loops = true;
    }

    public void Play(Sounds sound, bool overlap = false)
    {
        if (sound == Sounds.Empty || !_settings.SoundsOn && sound is not (Sounds.MusicGame or Sounds.MusicLobby))
            return;
        _audio.Play(sound.ToString(), overlap);
    }

    public void Stop(Sounds sound)
    {
        if (sound != Sounds.Empty)
            _audio.Stop(sound.ToString());
    }
}
