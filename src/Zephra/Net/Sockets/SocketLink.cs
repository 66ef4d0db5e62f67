using System.Text.Json;
using System.Threading.Channels;
using Microsoft.Extensions.DependencyInjection;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Protocol.WebSocket;

namespace Zephra.Net;

/// <summary>One life of a WebSocket, away from the main thread: it opens, sends in order, and ends once.</summary>
/// <param name="address">With the path of the server.</param>
/// <param name="timeout">For the opening.</param>
/// <param name="authentication">Sent with the connect; only servers of the newer protocol take one.</param>
internal sealed class SocketLink(Uri address, TimeSpan timeout, object? authentication = null)
{
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan LongestWaitForPing = TimeSpan.FromSeconds(20);

    private readonly Channel<(string Name, string Arguments)> outgoing =
        Channel.CreateUnbounded<(string, string)>(new UnboundedChannelOptions { SingleReader = true });

    /// <summary>A machine that has too much to do for the program gives its server more time as well.</summary>
    private readonly Task patienceOver = App.Loop.RealSeconds(timeout.TotalSeconds);

    private volatile bool isDead;
    private volatile bool wasSentAway;

    /// <summary>Whether the server has said that it ends the connection.</summary>
    public bool WasSentAway => wasSentAway;

    /// <param name="name">Of the event.</param>
    /// <param name="arguments">A JSON list.</param>
    public void Emit(string name, string arguments) => outgoing.Writer.TryWrite((name, arguments));

    /// <summary>What was emitted before still goes out, for the last word of a visit is its goodbye.</summary>
    public void Close() => outgoing.Writer.TryComplete();

    /// <summary>Calls back on other threads, and gives the status with which the link has ended.</summary>
    public async Task<string> Run(Action opened, Action<SocketPacket> received, Action<string> failed, CancellationToken abandoned)
    {
        // The library takes a path in the address for a namespace.
        using var socket = new SocketIO(new Uri(address, "/"), new SocketIOOptions
        {
            EIO = authentication is null ? EngineIO.V3 : EngineIO.V4,
            Auth = authentication,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
            ConnectionTimeout = Timeout.InfiniteTimeSpan,
            Path = address.AbsolutePath,
        }, services => services.AddSingleton(new WebSocketOptions { Proxy = Connections.ProxyFor(address) }));

        // A line that has gone dead breaks no socket; only the answer to a ping stays out, or the next ping of a server that sends them.
        using var silence = new Timer(_ =>
        {
            isDead = true;
            Close();
        });
        var isAwaitingPong = false;
        socket.OnPing += (_, _) =>
        {
            if (authentication is not null)
                silence.Change(LongestWaitForPing, Timeout.InfiniteTimeSpan);
            else if (!Interlocked.Exchange(ref isAwaitingPong, true))
                silence.Change(LongestSilence, Timeout.InfiniteTimeSpan);
        };
        socket.OnPong += (_, _) =>
        {
            Volatile.Write(ref isAwaitingPong, false);
            if (authentication is null)
                silence.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        };
        socket.OnDisconnected += (_, reason) =>
        {
            wasSentAway = reason == DisconnectReason.IOServerDisconnect;
            Close();
        };
        socket.OnError += (_, error) => failed(error ?? "");
        socket.OnAny((name, message) =>
        {
            received(new SocketPacket(name, message.RawText));
            return Task.CompletedTask;
        });

        if (await Open(socket, abandoned) is { } failure)
            return failure;

        opened();
        await SendUntilClosed(socket);
        return SocketStatus.Disconnected;
    }

    private async Task<string?> Open(SocketIO socket, CancellationToken abandoned)
    {
        using var attempt = CancellationTokenSource.CreateLinkedTokenSource(abandoned);
        try
        {
            var connecting = socket.ConnectAsync(attempt.Token);
            if (await Task.WhenAny(connecting, patienceOver).WaitAsync(abandoned) == connecting)
            {
                await connecting;
                return null;
            }

            await attempt.CancelAsync();
            return SocketStatus.ConnectTimeout;
        }
        catch (Exception)
        {
            // Whatever the library throws means the same to a caller.
            return SocketStatus.ConnectError;
        }
    }

    private async Task SendUntilClosed(SocketIO socket)
    {
        try
        {
            await foreach (var (name, arguments) in outgoing.Reader.ReadAllAsync())
                await socket.EmitAsync(name, JsonSerializer.Deserialize<JsonElement[]>(arguments)!.Cast<object>());

            if (socket.Connected && !isDead)
                await socket.DisconnectAsync().WaitAsync(timeout);
        }
        catch (Exception)
        {
            // A socket that cannot be written to is lost, which is what the caller hears next.
            Close();
        }
    }
}
