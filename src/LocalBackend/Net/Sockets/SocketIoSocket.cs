using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>
/// The connection to one client, in either generation of the protocol. With Engine.IO 3, the client sends the pings and is in the root namespace
/// from the start. With Engine.IO 4, the server sends the pings, and the client has to join the namespace.
/// </summary>
internal sealed class SocketIoSocket
{
    /// <summary>Largest message in bytes before the client has identified its player. It is large enough for a token.</summary>
    private const int LargestFromStrangers = 16_000;

    private readonly WebSocket socket;
    private readonly SocketIoOptions options;
    private readonly LimitPerPlayer connections;
    private readonly Turns turns;
    private readonly Faults faults;
    private readonly bool isOldGeneration;
    private readonly Func<SocketIoSocket, ISocketIoSession> open;
    private readonly Channel<byte[]> outgoing;
    private readonly CancellationTokenSource silence;
    private readonly Lock closing = new();
    private readonly long opened;

    private WebSocketCloseStatus? closeStatus;
    private long waitingBytes;
    private long pinged;
    private int attachmentsToSkip;
    private ISocketIoSession? session;

    /// <summary>Counts this connection for its player.</summary>
    private IDisposable? counted;

    public SocketIoSocket(
        WebSocket socket, int protocol, HttpRequest request, SocketIoOptions options, LimitPerPlayer connections, Turns turns, Faults faults, Func<SocketIoSocket, ISocketIoSession> open)
    {
        this.socket = socket;
        this.open = open;
        this.options = options;
        this.connections = connections;
        this.turns = turns;
        this.faults = faults;
        isOldGeneration = protocol == 3;
        silence = new CancellationTokenSource(Timeout.InfiniteTimeSpan, options.Time);
        opened = options.Time.GetTimestamp();
        outgoing = Channel.CreateBounded<byte[]>(new BoundedChannelOptions(options.MaxWaiting) { SingleReader = true });
        Request = request;
    }

    public string Id { get; } = Guid.NewGuid().ToString("N");

    /// <summary>The HTTP request that has opened the connection, with its route and query values.</summary>
    public HttpRequest Request { get; }

    /// <summary>Data that the client has sent when joining the namespace. Only the newer protocol generation has this.</summary>
    public JToken? Auth { get; private set; }

    /// <summary>Whether the client closed the connection itself. It is false if the connection broke or the server closed it.</summary>
    public bool HasClientLeft { get; private set; }

    /// <summary>How long the last ping took to the client and back. It is known only with the newer generation, whose pings the server sends.</summary>
    public TimeSpan Delay { get; private set; }

    /// <summary>Sends an event without waiting. Any thread may call this. Nothing happens if the socket is closing.</summary>
    public void Emit(string name, JToken? argument) =>
        Send(new SocketIoPacket(SocketIoPacketType.Event, new JArray(name, argument ?? JValue.CreateNull())));

    /// <summary>Closes the connection after sending everything that is waiting.</summary>
    public void Disconnect()
    {
        Send(new SocketIoPacket(SocketIoPacketType.Disconnect));
        Close(WebSocketCloseStatus.NormalClosure);
    }

    /// <summary>Ends the connection at once, as a network failure would.</summary>
    public void Abort() => _ = silence.CancelAsync();

    public async Task RunAsync(CancellationToken stopping)
    {
        HeardFromClient();
        var writing = WriteAsync();
        SendText("0" + Handshake());
        if (isOldGeneration)
            Join();

        using var heartbeat = isOldGeneration ? null : options.Time.CreateTimer(_ => Ping(), null, options.PingInterval, options.PingInterval);
        using var stop = stopping.Register(() => Close(WebSocketCloseStatus.EndpointUnavailable));
        try
        {
            await ReadAsync();
            Close(WebSocketCloseStatus.NormalClosure);
            await writing;
        }
        finally
        {
            silence.CancelAfter(Timeout.InfiniteTimeSpan);
            counted?.Dispose();
            session?.Closed();
        }
    }

    private void Ping()
    {
        pinged = options.Time.GetTimestamp();
        SendText("2");
    }

    private string Handshake() => new JObject
    {
        ["sid"] = Id,
        ["upgrades"] = new JArray(),
        ["pingInterval"] = (int)options.PingInterval.TotalMilliseconds,
        ["pingTimeout"] = (int)options.PingTimeout.TotalMilliseconds,
        ["maxPayload"] = options.MaxPayload,
    }.ToString(Newtonsoft.Json.Formatting.None);

    private void Join()
    {
        Send(new SocketIoPacket(SocketIoPacketType.Connect, isOldGeneration ? null : new JObject { ["sid"] = Id }));
        session = open(this);
    }

    private void Send(SocketIoPacket packet) => SendText("4" + packet);

    private void SendText(string text)
    {
        var message = Encoding.UTF8.GetBytes(text);
        var fits = Interlocked.Add(ref waitingBytes, message.Length) <= options.MaxWaitingBytes;
        if (!(fits && outgoing.Writer.TryWrite(message)) && closeStatus is null)
            Abort();
    }

    private void Close(WebSocketCloseStatus status)
    {
        lock (closing)
        {
            if (closeStatus is not null)
                return;

            closeStatus = status;
            silence.CancelAfter(options.ClosingTime);
            outgoing.Writer.Complete();
        }
    }

    private void HeardFromClient()
    {
        lock (closing)
        {
            if (closeStatus is null)
                silence.CancelAfter(options.PingInterval + options.PingTimeout);
        }
    }

    private async Task WriteAsync()
    {
        try
        {
            await foreach (var message in outgoing.Reader.ReadAllAsync(silence.Token))
            {
                await socket.SendAsync(message, WebSocketMessageType.Text, endOfMessage: true, silence.Token);
                Interlocked.Add(ref waitingBytes, -message.Length);
            }

            await socket.CloseOutputAsync(closeStatus!.Value, null, silence.Token);
        }
        catch (Exception e) when (IsLostConnection(e))
        {
            Abort();
        }
    }

    /// <summary>Reads messages until the client closes its side. Messages that arrive after the server has closed its side are ignored.</summary>
    private async Task ReadAsync()
    {
        var message = new ArrayBufferWriter<byte>(4096);
        try
        {
            while (true)
            {
                var received = await socket.ReceiveAsync(message.GetMemory(4096), silence.Token);
                if (received.MessageType == WebSocketMessageType.Close)
                {
                    HasClientLeft |= closeStatus is null;
                    return;
                }

                HeardFromClient();
                message.Advance(received.Count);
                var player = session?.ProfileId;
                if (player is not null && (counted ??= connections.TryBegin(player)) is null)
                {
                    Abort();
                    return;
                }

                if (message.WrittenCount > (player is null ? Math.Min(options.MaxPayload, LargestFromStrangers) : options.MaxPayload))
                    Close(WebSocketCloseStatus.MessageTooBig);
                else if (player is null && options.Time.GetElapsedTime(opened) > options.SignInTime)
                    Close(WebSocketCloseStatus.PolicyViolation);

                if (closeStatus is null)
                {
                    if (!received.EndOfMessage)
                        continue;

                    using var turn = await turns.Take(Call.SenderOf(Request), player ?? "");
                    if (!Read(message.WrittenSpan, received.MessageType))
                        Close(WebSocketCloseStatus.ProtocolError);
                }

                message.ResetWrittenCount();
            }
        }
        catch (Exception e) when (IsLostConnection(e))
        {
            Abort();
        }
    }

    private bool Read(ReadOnlySpan<byte> message, WebSocketMessageType type) =>
        type == WebSocketMessageType.Binary ? attachmentsToSkip-- > 0 : Read(Encoding.UTF8.GetString(message));

    private bool Read(string text)
    {
        switch (text.FirstOrDefault())
        {
            case '1':
                HasClientLeft = true;
                Close(WebSocketCloseStatus.NormalClosure);
                return true;
            case '2' when isOldGeneration:
                SendText("3" + text[1..]);
                return true;
            case '3' when !isOldGeneration:
                Delay = options.Time.GetElapsedTime(pinged);
                return true;
            case '6':
                return true;
            case '4':
                return SocketIoPacket.Parse(text.AsSpan(1)) is { } packet && Read(packet);
            default:
                return false;
        }
    }

    private bool Read(SocketIoPacket packet)
    {
        if (packet.Namespace != SocketIoPacket.RootNamespace)
        {
            if (packet.Type == SocketIoPacketType.Connect)
                RefuseNamespace(packet.Namespace);
            return true;
        }

        switch (packet.Type)
        {
            case SocketIoPacketType.Connect:
                if (session is null)
                {
                    Auth = packet.Data;
                    Join();
                }

                return true;
            case SocketIoPacketType.Disconnect:
                HasClientLeft = true;
                Close(WebSocketCloseStatus.NormalClosure);
                return true;
            case SocketIoPacketType.Event:
                return session is not null && packet.Data is JArray { Count: > 0 } data && data[0].Type == JTokenType.String
                    && Dispatch(session, data, packet.Id);
            case SocketIoPacketType.BinaryEvent:
            case SocketIoPacketType.BinaryAcknowledgement:
                // The game sends no binary data, so the packet is ignored together with the frames that follow it.
                attachmentsToSkip = packet.Attachments;
                return true;
            default:
                return packet.Type == SocketIoPacketType.Acknowledgement;
        }
    }

    private bool Dispatch(ISocketIoSession session, JArray data, int? id)
    {
        JToken? answer = null;
        try
        {
            answer = session.Receive((string)data[0]!, data.Count > 1 ? data[1] : null);
        }
        catch (Exception e)
        {
            faults.Report($"{Request.Path} {(string)data[0]!}", e);
        }

        if (id is not null)
            Send(new SocketIoPacket(SocketIoPacketType.Acknowledgement, answer is null ? new JArray() : new JArray(answer)) { Id = id });
        return true;
    }

    private void RefuseNamespace(string name) => Send(new SocketIoPacket(
        SocketIoPacketType.ConnectError,
        isOldGeneration ? "Invalid namespace" : new JObject { ["message"] = "Invalid namespace" }) { Namespace = name });

    private static bool IsLostConnection(Exception e) => e is WebSocketException or OperationCanceledException or IOException;
}
