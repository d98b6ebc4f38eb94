namespace Engine;

/// <summary>
/// Where sounds come out. It is only told; nothing is ever asked of it, so a game without a device runs the same,
/// in silence. All calls return at once.
/// </summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>From the beginning, also when it sounds already.</summary>
    void Play(Voice voice);

    void Stop(Voice voice);

    /// <summary>How loud, from 0 to 1. The sound goes on at 0.</summary>
    void SetGain(Voice voice, float gain);
}
