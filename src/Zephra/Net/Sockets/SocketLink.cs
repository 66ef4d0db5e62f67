using System.Text.Json;
using System.Threading.Channels;
using Microsoft.Extensions.DependencyInjection;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Common.Messages;
using SocketIOClient.Protocol.WebSocket;
using SocketIOClient.Serializer;
using SocketIOClient.Serializer.Decapsulation;
using SocketIOClient.Serializer.SystemTextJson;

namespace Zephra.Net;

/// <summary>A single WebSocket connection, run on background threads. Once it has ended it cannot be opened again.</summary>
/// <param name="address">The server's address, including the path.</param>
/// <param name="timeout">The time limit for opening the connection. It is longer where an earlier one was too short.</param>
/// <param name="authentication">Sent while connecting. If given, the newer protocol version is used, because only that one supports it.</param>
internal sealed class SocketLink(Uri address, TimeSpan timeout, object? authentication = null)
{
    private const int MostPatience = 4;

    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(10);

    /// <summary>
    /// How many times the usual limit a connection may take to open. Over a slow line that takes several ways there and back, one after the other, so each try
    /// gets more time than the one before, and later connections begin with what was needed last.
    /// </summary>
    private static readonly StaticState<int> Patience = new(() => 1);

    private readonly Channel<(string Name, string Arguments)> outgoing =
        Channel.CreateUnbounded<(string, string)>(new UnboundedChannelOptions { SingleReader = true });

    /// <summary>
    /// Ends when the time limit for opening has passed. It counts in the game loop, so an overloaded machine gives the server more time.
    /// </summary>
    private readonly Task patienceOver = App.Loop.RealSeconds(Patience.Value * timeout.TotalSeconds);

    private readonly double began = App.Clock.RealTime;

    private volatile bool isDead;
    private volatile bool wasSentAway;

    /// <summary>True if the server ended the connection deliberately.</summary>
    public bool WasSentAway => wasSentAway;

    /// <param name="name">The event's name.</param>
    /// <param name="arguments">The event's arguments as a JSON array.</param>
    public void Emit(string name, string arguments) => outgoing.Writer.TryWrite((name, arguments));

    /// <summary>Closes the connection after everything emitted before has been sent, such as the goodbye message of a visit.</summary>
    public void Close() => outgoing.Writer.TryComplete();

    /// <summary>Opens the connection and runs until it ends; gives the final status. The callbacks run on background threads.</summary>
    public async Task<string> Run(Action opened, Action<SocketPacket> received, Action<string> failed, CancellationToken abandoned)
    {
        // The library would read a path in the address as a Socket.IO namespace, so the path is passed as an option.
        var longestWaitForPing = Timeout.InfiniteTimeSpan;
        using var socket = new SocketIO(new Uri(address, "/"), new SocketIOOptions
        {
            EIO = authentication is null ? EngineIO.V3 : EngineIO.V4,
            Auth = authentication,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
            ConnectionTimeout = Timeout.InfiniteTimeSpan,
            Path = address.AbsolutePath,
        }, services => services
            .AddSingleton(new WebSocketOptions { Proxy = Connections.ProxyFor(address) })
            .AddSingleton<ISerializer>(provider => new Reader(
                provider.GetRequiredService<IDecapsulable>(),
                opened => longestWaitForPing = TimeSpan.FromMilliseconds(opened.PingInterval + opened.PingTimeout))));

        // A dead network line raises no error. It shows only when a pong, or the next ping of a server that sends pings itself, does not arrive.
        using var silence = new Timer(_ =>
        {
            isDead = true;
            Close();
        });
        var isAwaitingPong = false;
        socket.OnPing += (_, _) =>
        {
            if (authentication is not null)
                silence.Change(longestWaitForPing, Timeout.InfiniteTimeSpan);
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
                Patience.Value = Math.Min(1 + (int)((App.Clock.RealTime - began) / timeout.TotalSeconds), MostPatience);
                return null;
            }

            Patience.Value = Math.Min(Patience.Value + 1, MostPatience);
            await attempt.CancelAsync();
            return SocketStatus.ConnectTimeout;
        }
        catch (Exception)
        {
            // The library throws various exceptions; they all mean that the connection failed.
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
            // If sending fails, the connection is lost; the caller then gets the status "disconnected".
            Close();
        }
    }

    /// <summary>Tells how the server announces its pings, which the library keeps to itself.</summary>
    private sealed class Reader(IDecapsulable decapsulator, Action<OpenedMessage> opened) : SystemJsonSerializer(decapsulator, new JsonSerializerOptions()), ISerializer
    {
        IMessage? ISerializer.Deserialize(string text)
        {
            var message = Deserialize(text);
            if (message is OpenedMessage announcement)
                opened(announcement);
            return message;
        }
    }
}
