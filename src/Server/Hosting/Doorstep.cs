using System.Buffers;
using System.Collections.Concurrent;
using System.Net;
using System.Runtime.CompilerServices;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Server.Hosting;

/// <summary>
/// Where connections arrive: it tells encrypted ones from plain ones, which share a port, and lets nobody stand there for
/// long.
/// </summary>
/// <param name="certificate">Without one nothing is encrypted: then only this machine can come.</param>
internal sealed class Doorstep(X509Certificate2? certificate, Crowd crowd, ServerLog log)
{
    /// <summary>
    /// When so many have come after somebody who still stands there, he has to go. After a restart all players come in the
    /// same second: if they pushed each other out, they would come again and again, and hardly anybody would get in.
    /// </summary>
    private const int MostWaiting = 5000;

    /// <summary>Under this a connection knows its place at the door.</summary>
    private static readonly object _place = new();
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    /// <summary>In the order of their coming. A place is empty when somebody is inside or has gone: he would be kept with all that he had.</summary>
    private readonly ConcurrentQueue<StrongBox<ConnectionContext?>> _places = new();

    private readonly SemaphoreSlim _beginning = new(Environment.ProcessorCount);

    /// <summary>Takes both kinds of connections to whatever is added to the port after this.</summary>
    public void Guard(ListenOptions port)
    {
        ConnectionDelegate inside = null!;
        port.Use(decrypt => async connection =>
        {
            var from = (connection.RemoteEndPoint as IPEndPoint)?.Address;
            if (crowd.Enter(from) is { } refusal)
            {
                log.Dropped($"{from}", refusal);
                connection.Abort();
                return;
            }

            var place = new StrongBox<ConnectionContext?>(connection);
            connection.Items[_place] = place;
            try
            {
                MakeRoomFor(place);
                if (await IsEncrypted(connection) is { } isEncrypted)
                    await (isEncrypted ? await Begin(decrypt, connection) : inside(connection));
            }
            finally
            {
                place.Value = null;
                crowd.Leave(from);
            }
        });
        if (certificate != null)
            port.UseHttps(certificate, https => https.HandshakeTimeout = _patience);
        port.Use(next => inside = connection =>
        {
            ((StrongBox<ConnectionContext?>)connection.Items[_place]!).Value = null;
            return next(connection);
        });
    }

    /// <summary>
    /// Most of the work of an encrypted connection comes before its first wait for the other side, and only as many do it at
    /// once as there are processors. If thousands did it together, the first would be inside when the last one is done, and
    /// by then all would have given up and come again.
    /// </summary>
    /// <returns>When that is done: what ends with the connection.</returns>
    private async Task<Task> Begin(ConnectionDelegate decrypt, ConnectionContext connection)
    {
        await _beginning.WaitAsync();
        try
        {
            return connection.ConnectionClosed.IsCancellationRequested ? Task.CompletedTask : decrypt(connection);
        }
        finally
        {
            _beginning.Release();
        }
    }

    /// <summary>Looks at the first bytes and leaves them where they are.</summary>
    /// <returns>Null when none came.</returns>
    private static async Task<bool?> IsEncrypted(ConnectionContext connection)
    {
        using var limit = new CancellationTokenSource(_patience);
        var input = connection.Transport.Input;
        try
        {
            while (true)
            {
                var arrived = await input.ReadAsync(limit.Token);
                var answer = IsEncrypted(arrived.Buffer);
                input.AdvanceTo(arrived.Buffer.Start, answer is null ? arrived.Buffer.End : arrived.Buffer.Start);
                if (answer is not null || arrived.IsCompleted)
                    return answer;
            }
        }
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            return null;
        }
    }

    private static bool? IsEncrypted(ReadOnlySequence<byte> begin)
    {
        if (begin.Length < 3)
            return null;

        // A plain login of 790 bytes begins like a handshake, too, but for the third byte.
        Span<byte> first = stackalloc byte[3];
        begin.Slice(0, 3).CopyTo(first);
        return first is [22, 3, not 0];
    }

    private void MakeRoomFor(StrongBox<ConnectionContext?> newcomer)
    {
        _places.Enqueue(newcomer);
        if (_places.Count > MostWaiting && _places.TryDequeue(out var oldest))
            oldest.Value?.Abort();
    }
}
