/*
 * Runs one connection from handshake to close. RunAsync starts a writer, which alone sends to the
 * socket, and then reads until the connection ends. Other code only puts text into a bounded
 * queue, so sends from different threads cannot overlap. Incoming text passes through the Read
 * overloads, from message to packet, and Dispatch hands events to the session. Close ends the
 * connection in order and lets the queue drain, while Abort cancels the token that reader and
 * writer share.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using LocalBackend.Http;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Sockets;

/// <summary>
/// One client over a WebSocket, in either generation of the protocol: with Engine.IO 3 the client keeps the heartbeat
/// and is in the root namespace from the start, with Engine.IO 4 the server does and the client asks for the namespace.
/// </summary>
internal sealed class SocketIoSocket
{
    private readonly WebSocket _socket;
    private readonly SocketIoOptions _options;
    private readonly Faults _faults;
    private readonly bool _isOldGeneration;
    private readonly Func<SocketIoSocket, ISocketIoSession> _open;
    private readonly Channel<string> _outgoing;
    /// <summary>
    /// Deadline of the connection. Each CancelAfter replaces the time set before, and once it runs
    /// out, reading and writing both stop.
    /// </summary>
    private readonly CancellationTokenSource _silence = new();
    /// <summary>
    /// Guards the step from open to closing, so that a message arriving at that moment cannot
    /// replace the closing deadline with the longer one for silence.
    /// </summary>
    private readonly Lock _closing = new();

    /// <summary>
    /// Null while the connection is open. The first status set is kept and is the one the client
    /// gets.
    /// </summary>
    private WebSocketCloseStatus? _closeStatus;
    /// <summary>
    /// Number of binary frames that still belong to a dropped packet.
    /// </summary>
    private int _attachmentsToSkip;
    private ISocketIoSession? _session;

    public SocketIoSocket(
        WebSocket socket, int protocol, HttpRequest request, SocketIoOptions options, Faults faults, Func<SocketIoSocket, ISocketIoSession> open)
    {
        _socket = socket;
        _open = open;
        _options = options;
        _faults = faults;
        _isOldGeneration = protocol == 3;
        // The limit keeps a client that reads too slowly from filling the memory. When the queue
        // is full, TryWrite fails and SendText breaks the connection.
        _outgoing = Channel.CreateBounded<string>(new BoundedChannelOptions(options.MaxWaiting) { SingleReader = true });
        Request = request;
    }

    public string Id { get; } = Guid.NewGuid().ToString("N");

    /// <summary>The handshake, with its route and query values.</summary>
    public HttpRequest Request { get; }

    /// <summary>What the client sent with its connect; only the newer generation has it.</summary>
    public JToken? Auth { get; private set; }

    /// <summary>Queues an event; safe from any thread, and without effect once the socket closes.</summary>
    public void Emit(string name, JToken? argument) =>
        Send(new SocketIoPacket(SocketIoPacketType.Event, new JArray(name, argument ?? JValue.CreateNull())));

    /// <summary>Sends what is queued, then closes.</summary>
    public void Disconnect()
    {
        // Must be queued before Close, which completes the queue and lets nothing more in.
        Send(new SocketIoPacket(SocketIoPacketType.Disconnect));
        Close(WebSocketCloseStatus.NormalClosure);
    }

    /// <summary>Breaks the connection as a lost network would.</summary>
    public void Abort() => _ = _silence.CancelAsync();

    public async Task RunAsync(CancellationToken stopping)
    {
        // Starts the deadline before anything is sent, so a client that never says a word is
        // dropped, too.
        HeardFromClient();
        var writing = WriteAsync();
        SendText("0" + Handshake());
        // The older generation does not ask for the root namespace, so its session opens right
        // after the handshake. The newer one gets its session when its connect packet arrives.
        if (_isOldGeneration)
            Join();

        // The answers to these pings keep a quiet client of the newer generation connected, since
        // anything received renews the deadline. The older generation sends pings itself.
        using var heartbeat = _isOldGeneration ? null : new Timer(_ => SendText("2"), null, _options.PingInterval, _options.PingInterval);
        using var stop = stopping.Register(() => Close(WebSocketCloseStatus.EndpointUnavailable));
        try
        {
            await ReadAsync();
            // Without effect if a status is already set. Otherwise it completes the queue, without
            // which the writer would wait for more text.
            Close(WebSocketCloseStatus.NormalClosure);
            await writing;
        }
        finally
        {
            // Stops the timer of the deadline, which nobody needs any more. The session is told in
            // this block so that it hears of the end even after an unexpected exception.
            _silence.CancelAfter(Timeout.InfiniteTimeSpan);
            _session?.Closed();
        }
    }

    private string Handshake() => new JObject
    {
        ["sid"] = Id,
        ["upgrades"] = new JArray(),
        ["pingInterval"] = (int)_options.PingInterval.TotalMilliseconds,
        ["pingTimeout"] = (int)_options.PingTimeout.TotalMilliseconds,
        ["maxPayload"] = _options.MaxPayload,
    }.ToString(Newtonsoft.Json.Formatting.None);

    private void Join()
    {
        // The connect packet is queued before the session is created, so whatever the session
        // sends while it is being created arrives after it.
        Send(new SocketIoPacket(SocketIoPacketType.Connect, _isOldGeneration ? null : new JObject { ["sid"] = Id }));
        _session = _open(this);
    }

    private void Send(SocketIoPacket packet) => SendText("4" + packet);

    private void SendText(string text)
    {
        // A write fails either because the queue is full or because Close has completed it. Only
        // the first case breaks the connection; in the second the text is dropped.
        if (!_outgoing.Writer.TryWrite(text) && _closeStatus is null)
            Abort();
    }

    private void Close(WebSocketCloseStatus status)
    {
        lock (_closing)
        {
            if (_closeStatus is not null)
                return;

            // Set before the queue is completed: SendText would otherwise take the completed queue
            // for a full one and abort, and WriteAsync needs the status as soon as the queue is
            // empty.
            _closeStatus = status;
            // From here on the client has only this time to take the rest of the queue and close
            // its side.
            _silence.CancelAfter(_options.ClosingTime);
            _outgoing.Writer.Complete();
        }
    }

    private void HeardFromClient()
    {
        lock (_closing)
        {
            if (_closeStatus is null)
                _silence.CancelAfter(_options.PingInterval + _options.PingTimeout);
        }
    }

    private async Task WriteAsync()
    {
        try
        {
            await foreach (var text in _outgoing.Reader.ReadAllAsync(_silence.Token))
                await _socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, _silence.Token);

            // Reached only when the queue was completed and emptied. Only Close completes it, so
            // the status is set by then.
            await _socket.CloseOutputAsync(_closeStatus!.Value, null, _silence.Token);
        }
        catch (Exception e) when (IsLostConnection(e))
        {
            // Cancels the reader as well, which would otherwise wait on a connection that can no
            // longer send.
            Abort();
        }
    }

    /// <summary>Reads until the client closes its side; what still comes after the server has closed its own is dropped.</summary>
    private async Task ReadAsync()
    {
        var message = new ArrayBufferWriter<byte>(4096);
        try
        {
            while (true)
            {
                var received = await _socket.ReceiveAsync(message.GetMemory(4096), _silence.Token);
                if (received.MessageType == WebSocketMessageType.Close)
                    return;

                HeardFromClient();
                message.Advance(received.Count);
                // Counts all fragments received so far, so a message cannot get past the limit in
                // pieces. Exactly MaxPayload bytes are still allowed.
                if (message.WrittenCount > _options.MaxPayload)
                    Close(WebSocketCloseStatus.MessageTooBig);

                if (_closeStatus is null)
                {
                    // Keeps the fragments in the buffer until the last one has come. Once the
                    // socket is closing, they are thrown away instead.
                    if (!received.EndOfMessage)
                        continue;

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

    /// <summary>
    /// A binary frame is accepted only if a packet announced it. After a packet with two
    /// attachments the count goes from 2 to 1 to 0, and a third frame is a protocol error.
    /// </summary>
    private bool Read(ReadOnlySpan<byte> message, WebSocketMessageType type) =>
        type == WebSocketMessageType.Binary ? _attachmentsToSkip-- > 0 : Read(Encoding.UTF8.GetString(message));

    private bool Read(string text)
    {
        // The first character is the Engine.IO type. Empty text gives the null character and ends
        // in the default case, a protocol error.
        switch (text.FirstOrDefault())
        {
            case '1':
                Close(WebSocketCloseStatus.NormalClosure);
                return true;
            case '2' when _isOldGeneration:
                // Returns what came with the ping, so "2probe" is answered with "3probe".
                SendText("3" + text[1..]);
                return true;
            case '3' when !_isOldGeneration:
            case '6':
                // Nothing to do for a pong or a no-operation, because receiving it has already
                // renewed the deadline.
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
            // Packets for other namespaces do not end the connection; only a connect gets an
            // answer.
            return true;
        }

        switch (packet.Type)
        {
            case SocketIoPacketType.Connect:
                // A repeated connect is ignored, so a socket never gets a second session.
                if (_session is null)
                {
                    Auth = packet.Data;
                    Join();
                }

                return true;
            case SocketIoPacketType.Disconnect:
                Close(WebSocketCloseStatus.NormalClosure);
                return true;
            case SocketIoPacketType.Event:
                // An event before the connect, or one without a name as its first element, is a
                // protocol error and closes the connection.
                return _session is not null && packet.Data is JArray { Count: > 0 } data && data[0].Type == JTokenType.String
                    && Dispatch(_session, data, packet.Id);
            case SocketIoPacketType.BinaryEvent:
            case SocketIoPacketType.BinaryAcknowledgement:
                // No message of the game carries bytes: the packet is dropped together with the frames that belong to it.
                _attachmentsToSkip = packet.Attachments;
                return true;
            default:
                // Acknowledgements are accepted and ignored, since Emit sends events without an
                // id. Types not handled here count as protocol errors.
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
            // An error in the session is reported but does not end the connection. The client
            // still gets its acknowledgement, then with an empty array.
            _faults.Report($"{Request.Path} {(string)data[0]!}", e);
        }

        // Only an event with an id expects an answer, and the same id tells the client which event
        // it belongs to.
        if (id is not null)
            Send(new SocketIoPacket(SocketIoPacketType.Acknowledgement, answer is null ? new JArray() : new JArray(answer)) { Id = id });
        return true;
    }

    /// <summary>
    /// The older generation gets the reason as plain text, the newer one as an object with a
    /// message.
    /// </summary>
    private void RefuseNamespace(string name) => Send(new SocketIoPacket(
        SocketIoPacketType.ConnectError,
        _isOldGeneration ? "Invalid namespace" : new JObject { ["message"] = "Invalid namespace" }) { Namespace = name });

    /// <summary>
    /// These are the ordinary ways for a connection to end, including the deadline. Other
    /// exceptions pass through to the caller of RunAsync.
    /// </summary>
    private static bool IsLostConnection(Exception e) => e is WebSocketException or OperationCanceledException or IOException;
}
