using System.Collections.Concurrent;
using System.Net;
using Microsoft.Extensions.DependencyInjection;
using Newtonsoft.Json.Linq;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Protocol.WebSocket;

namespace LocalBackend.Tests.Net;

/// <summary>A presence or room connection as the game opens it.</summary>
internal sealed class GameSocket : IAsyncDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly SocketIO client;
    private readonly BlockingCollection<JToken> messages = [];
    private readonly TaskCompletionSource disconnected = new();
    private Action<JToken>? receive;

    private GameSocket(string address)
    {
        // The backend is on this machine, where no proxy leads.
        var direct = new WebSocketOptions { Proxy = new WebProxy() };

        // The library takes a path in the address for a namespace.
        client = new SocketIO(new Uri(new Uri(address), "/"), new SocketIOOptions
        {
            EIO = EngineIO.V3,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
            Path = new Uri(address).AbsolutePath.TrimEnd('/') + "/socket.io",
        }, services => services.AddSingleton(direct));
        client.On("message", message =>
        {
            (receive ?? messages.Add)(JArray.Parse(message.RawText)[1]);
            return Task.CompletedTask;
        });
        client.OnDisconnected += (_, _) => disconnected.TrySetResult();
    }

    public Task Disconnected => disconnected.Task.WaitAsync(Patience);

    public static async Task<GameSocket> Open(string address)
    {
        var socket = new GameSocket(address);
        await socket.client.ConnectAsync().WaitAsync(Patience);
        return socket;
    }

    public Task Send(string code, object? argument = null) => client.EmitAsync(code, [argument!]);

    /// <summary>The content of the next message, which must be of this type.</summary>
    public JToken Expect(string type)
    {
        Assert.True(messages.TryTake(out var message, Patience), $"Nothing came where {type} was due.");
        Assert.True(type == (string?)message["messageType"], $"{message} came where {type} was due.");
        return message["messageContent"]!;
    }

    /// <summary>Every message from now on, as it arrives, for somebody who expects nothing in particular.</summary>
    public void Listen(Action<JToken> hear) => receive = hear;

    public async ValueTask DisposeAsync()
    {
        await client.DisconnectAsync();
        client.Dispose();
    }
}
