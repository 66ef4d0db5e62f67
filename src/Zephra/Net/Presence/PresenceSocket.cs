using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using SocketIOClient;
using SocketIOClient.Common;

namespace Zephra.Net;

/// <summary>A socket to a presence server. It renews itself when it is lost, and calls back on the main thread.</summary>
internal sealed class PresenceSocket : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly SocketIO client;
    private volatile bool isDisposed;

    /// <param name="address">Of the server.</param>
    /// <param name="onConnected">Called again after each renewal.</param>
    /// <param name="onMessage">Gets the type of a message and its content.</param>
    public PresenceSocket(string address, Action onConnected, Action<string, JToken?> onMessage)
    {
        // The library takes a path in the address for a namespace.
        var server = new Uri(address);
        client = new SocketIO(new Uri(server, "/"), new SocketIOOptions
        {
            EIO = EngineIO.V3,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            ConnectionTimeout = Patience,
            Path = server.AbsolutePath.TrimEnd('/') + "/socket.io",
        });
        var loop = App.Loop;
        client.OnConnected += (_, _) => loop.Post(() => Call(onConnected));
        client.On("message", message =>
        {
            var text = message.RawText;
            loop.Post(() => Call(() => Read(text, onMessage)));
            return Task.CompletedTask;
        });
    }

    public bool IsConnected => !isDisposed && client.Connected;

    public async Task Open(CancellationToken ct) => await client.ConnectAsync(ct);

    public async Task Send(PresenceSocketMessage message) =>
        await client.EmitAsync(message.Type, [JsonConvert.SerializeObject(new { messageType = message.Type, messageContent = message.Data })]);

    public void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        _ = Task.Run(Close);
    }

    /// <summary>The first element is the name of the Socket.IO event.</summary>
    private static void Read(string text, Action<string, JToken?> onMessage)
    {
        if (JToken.Parse(text) is JArray { Count: > 1 } packet && packet[1] is JObject message && message["messageType"]?.ToString() is { } type)
            onMessage(type, message["messageContent"]);
        else
            Log.Warning("A presence message was not understood");
    }

    private void Call(Action action)
    {
        if (isDisposed)
            return;

        try
        {
            action();
        }
        catch (Exception e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e, "A presence message was not handled");
        }
    }

    private async Task Close()
    {
        try
        {
            await client.DisconnectAsync();
            client.Dispose();
        }
        catch (Exception e)
        {
            Log.Info("The presence socket did not close in order: " + e.Message);
        }
    }
}
