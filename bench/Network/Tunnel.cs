using System.ComponentModel;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Bench.Network;

/// <summary>A network card without a cable: what the system sends by it is read here, and what is written here arrives there.</summary>
internal sealed partial class Tunnel : IDisposable
{
    public const int LongestPacket = 2000;

    private const nuint MakeCard = 0x400454CA;
    private const short PlainPackets = 0x1001;

    private readonly SafeFileHandle _card = File.OpenHandle("/dev/net/tun", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);

    /// <param name="name">Up to 15 letters.</param>
    public Tunnel(string name)
    {
        var request = new byte[40];
        Encoding.ASCII.GetBytes(name, request);
        BitConverter.TryWriteBytes(request.AsSpan(16), PlainPackets);
        if (Control(_card, MakeCard, request) < 0)
            throw new Win32Exception();
    }

    /// <summary>Waits for a packet.</summary>
    public int Read(byte[] packet) => (int)Read(_card, packet, packet.Length);

    public void Write(ReadOnlySpan<byte> packet) => Write(_card, packet, packet.Length);

    public void Dispose() => _card.Dispose();

    [LibraryImport("libc", EntryPoint = "ioctl", SetLastError = true)]
    private static partial int Control(SafeFileHandle file, nuint request, byte[] argument);

    [LibraryImport("libc", EntryPoint = "read")]
    private static partial nint Read(SafeFileHandle file, byte[] buffer, nint length);

    [LibraryImport("libc", EntryPoint = "write")]
    private static partial nint Write(SafeFileHandle file, ReadOnlySpan<byte> buffer, nint length);
}
