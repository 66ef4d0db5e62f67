/*
 * Runs the backend's SocketIoServer in a small web application of its own, so that tests can
 * examine the protocol without the rest of the backend. StartAsync connects each accepted socket
 * to a Session, which echoes events and reports its opening and closing through two collections of
 * the server. ConnectAsync gives a RawClient that sends and receives frames as plain text or
 * bytes.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using LocalBackend.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Net;

/// <summary>A Socket.IO server that sends every event back under the name "echo".</summary>
internal sealed class EchoServer : IAsyncDisposable
{
    private readonly WebApplication app;

    private EchoServer(WebApplication app) => this.app = app;

    /// <summary>
    /// The actual port is known only once the application has started.
    /// </summary>
    public string Address => app.Urls.Single();

    /// <summary>
    /// Filled by the server while a test waits, so taking from it blocks until a connection exists.
    /// </summary>
    public BlockingCollection<SocketIoSocket> Opened { get; } = [];

    public BlockingCollection<SocketIoSocket> Closed { get; } = [];

    public static async Task<EchoServer> StartAsync(SocketIoOptions? options = null)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system choose a free one, so servers can run side by side.
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        var app = builder.Build();
        var server = new EchoServer(app);
        app.UseWebSockets();
        app.Map("/socket.io", new SocketIoServer(socket => new Session(server, socket), new Faults(), options).Handle);
        await app.StartAsync();
        return server;
    }

    /// <summary>A bare WebSocket, to see each frame.</summary>
    public async Task<RawClient> ConnectAsync(int protocol)
    {
        var socket = new ClientWebSocket();
        await socket.ConnectAsync(new Uri($"{Address.Replace("http", "ws")}/socket.io/?EIO={protocol}&transport=websocket"), default);
        return new RawClient(socket);
    }

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
    }

    private sealed class Session : ISocketIoSession
    {
        private readonly EchoServer server;
        private readonly SocketIoSocket socket;

        public Session(EchoServer server, SocketIoSocket socket)
        {
            this.server = server;
            this.socket = socket;
            server.Opened.Add(socket);
        }

        public string ProfileId => socket.Id;

        /// <summary>
        /// The event "fail" throws before anything is emitted. Another one, say "move", first emits
        /// "echo" with the same argument and then returns "got move".
        /// </summary>
        public JToken Receive(string name, JToken? argument)
        {
            if (name == "fail")
                throw new InvalidOperationException("ordered by the test");

            this.socket.Emit("echo", argument);
            return $"got {name}";
        }

        public void Closed() => this.server.Closed.Add(this.socket);
    }
}

/// <summary>
/// Receiving and sending bytes give up after Patience, so a silent server fails the test instead of
/// blocking it.
/// </summary>
internal sealed class RawClient(ClientWebSocket socket) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public WebSocketCloseStatus? CloseStatus => socket.CloseStatus;

    public async Task SendAsync(params string[] frames)
    {
        // Each string goes out in order as a complete text message.
        foreach (var frame in frames)
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);
    }

    public Task SendBytesAsync(params byte[] frame) => socket.SendAsync(frame, WebSocketMessageType.Binary, true, default).WaitAsync(Patience);

    /// <summary>The next frame, or none when the server closed.</summary>
    public async Task<string?> ReceiveAsync()
    {
        // One call returns at most 65,536 bytes.
        var buffer = new byte[64 * 1024];
        var received = await socket.ReceiveAsync(buffer, default).WaitAsync(Patience);
        if (received.MessageType != WebSocketMessageType.Close)
            return Encoding.UTF8.GetString(buffer, 0, received.Count);

        // Answers the server's close without waiting for anything more; CloseStatus then tells the
        // server's reason.
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
        return null;
    }

    public void Dispose() => socket.Dispose();
}
