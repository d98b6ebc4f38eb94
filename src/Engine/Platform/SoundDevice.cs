using System.Collections.Concurrent;
using System.IO.MemoryMappedFiles;
using Concentus;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The machine's loudspeaker. A thread of its own opens the device, reads the files and keeps long sounds filled, so
/// that neither a slow device nor a slow disk holds up a frame. Without a device it swallows everything.
/// </summary>
public sealed unsafe class SoundDevice : ISoundDevice
{
    /// <summary>Handed over at a time; short sounds fit in whole, music is followed up.</summary>
    private const double Portion = 4;

    private readonly BlockingCollection<Action> _orders = [];
    private readonly Dictionary<string, Source> _sources = [];
    private readonly Thread _thread;
    private readonly Log _log;
    private SDL_AudioDeviceID _device;

    public SoundDevice(Log log)
    {
        _log = log;
        _thread = new Thread(Work) { Name = "Sound", IsBackground = true };
        _thread.Start();
    }

    public void Play(Voice voice)
    {
        var (name, file, loops) = (voice.Name, voice.File, voice.Loops);
        Order(() => Find(name).Play(_device, file, loops));
    }

    public void Stop(Voice voice)
    {
        var name = voice.Name;
        Order(() => Find(name).Stop());
    }

    public void SetGain(Voice voice, float gain)
    {
        var name = voice.Name;
        Order(() => Find(name).SetGain(gain));
    }

    public void Dispose()
    {
        _orders.CompleteAdding();
        _thread.Join(1000);
    }

    private void Order(Action order)
    {
        if (!_orders.IsAddingCompleted)
            _orders.Add(order);
    }

    private Source Find(string name)
    {
        if (!_sources.TryGetValue(name, out var source))
            _sources.Add(name, source = new Source());
        return source;
    }

    private void Work()
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (_device == 0)
            _log.Warning($"There is no sound: {SDL_GetError()}");
        while (!_orders.IsCompleted)
        {
            var isLong = _sources.Values.Any(s => s.IsUnfinished);
            if (_orders.TryTake(out var order, isLong ? 1000 : Timeout.Infinite) && _device != 0)
                _log.Guard("a sound", order);
            foreach (var source in _sources.Values)
                source.Fill();
        }
        foreach (var source in _sources.Values)
            source.Dispose();
        if (_device != 0)
            SDL_CloseAudioDevice(_device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>One voice on the device. Streams bound to one device are mixed there.</summary>
    private sealed class Source : IDisposable
    {
        private SDL_AudioStream* _stream;
        private MemoryMappedFile? _file;
        private MemoryMappedViewAccessor? _view;
        private byte* _samples;
        private Wav _wav;
        private IOpusDecoder? _decoder;
        private short[] _unpacked = [];
        private long _at;
        private bool _loops;
        private float _gain = 1;

        public bool IsUnfinished { get; private set; }

        public void Play(SDL_AudioDeviceID device, string file, bool loops)
        {
            if (_stream == null)
                Open(device, file);
            SDL_ClearAudioStream(_stream);
            (_at, _loops, IsUnfinished) = (0, loops, true);
            _decoder?.ResetState();
            Fill();
        }

        public void Stop()
        {
            IsUnfinished = false;
            if (_stream != null)
                SDL_ClearAudioStream(_stream);
        }

        public void SetGain(float gain)
        {
            _gain = gain;
            if (_stream != null)
                SDL_SetAudioStreamGain(_stream, gain);
        }

        public void Fill()
        {
            while (IsUnfinished && SDL_GetAudioStreamQueued(_stream) < Portion / 2 * _wav.BytesPerSecond)
            {
                if (_decoder != null)
                    PutPacket(_decoder);
                else
                    PutSamples();
                if (_at < _wav.Bytes)
                    continue;
                _at = Wav.LeadIn * _wav.Packet;
                IsUnfinished = _loops;
                if (!_loops)
                    SDL_FlushAudioStream(_stream);
            }
        }

        private void PutSamples()
        {
            var length = (int)Math.Min(_wav.Bytes - _at, (long)(Portion * _wav.Rate) * (_wav.BytesPerSecond / _wav.Rate));
            SDL_PutAudioStreamData(_stream, (nint)(_samples + _at), length);
            _at += length;
        }

        private void PutPacket(IOpusDecoder decoder)
        {
            var isHeard = _at >= Wav.LeadIn * _wav.Packet;
            var count = decoder.Decode(new ReadOnlySpan<byte>(_samples + _at, _wav.Packet), _unpacked, _unpacked.Length / _wav.Channels);
            _at += _wav.Packet;
            if (isHeard)
                fixed (short* unpacked = _unpacked)
                    SDL_PutAudioStreamData(_stream, (nint)unpacked, count * _wav.Channels * sizeof(short));
        }

        public void Dispose()
        {
            if (_stream != null)
                SDL_DestroyAudioStream(_stream);
            if (_samples != null)
                _view!.SafeMemoryMappedViewHandle.ReleasePointer();
            _view?.Dispose();
            _file?.Dispose();
        }

        private void Open(SDL_AudioDeviceID device, string file)
        {
            using (var head = File.OpenRead(file))
                _wav = Wav.Read(head);
            _file = MemoryMappedFile.CreateFromFile(file, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
            _view = _file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
            _view.SafeMemoryMappedViewHandle.AcquirePointer(ref _samples);
            _samples += _wav.Begin;
            if (_wav.Packet > 0)
            {
                OpusCodecFactory.AttemptToUseNativeLibrary = false;
                _decoder = OpusCodecFactory.CreateDecoder(_wav.Rate, _wav.Channels);
                _unpacked = new short[_wav.Rate / Wav.PacketsPerSecond * _wav.Channels];
            }
            var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = _wav.Channels, freq = _wav.Rate };
            _stream = SDL_CreateAudioStream(&spec, null);
            if (_stream == null || !SDL_BindAudioStream(device, _stream))
                throw new InvalidOperationException($"{Path.GetFileName(file)} can't be played: {SDL_GetError()}");
            SDL_SetAudioStreamGain(_stream, _gain);
        }
    }
}
