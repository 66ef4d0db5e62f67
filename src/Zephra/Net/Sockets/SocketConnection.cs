namespace Zephra.Net;

/// <summary>
/// A long-lived connection to a server. It passes each message to the handlers registered for its type; they stay registered when
/// the socket closes or reconnects. Everything runs on the main thread.
/// </summary>
public abstract class SocketConnection : ISocketConnection
{
    private const string SocketPath = "/socket.io";
    private const double SecondsBetweenPings = 5;
    private const double SecondsToSurviveTest = 5;

    private readonly Dictionary<string, List<SocketMessageHandler>> handlers = [];
    private ISocketPayloadDecoder? decoder;
    private SocketClient? socketManager;
    private ISocketPingMessage? pingMessage;
    private int pingLoop;

    /// <summary>Raised for each message, before its handlers run.</summary>
    public event Action<ISocketPacketPayload>? PacketReceivedEvent;

    /// <summary>Raised with the type and content of a message that has no handler.</summary>
    public event Action<string?, string?>? PacketUnhandledEvent;

    public event Action<ISocketMessage>? PacketSendEvent;

    /// <summary>Raised with one of the <see cref="SocketStatus"/> constants and, for an error, its text.</summary>
    public event Action<string, string>? StatusChangedEvent;

    public event Action? HandlersChangedEvent;

    public bool Connected { get; protected set; }

    public string? LastHost { get; private set; }

    public string Alias { get; private set; } = nameof(SocketConnection);

    /// <summary>The last round-trip time in milliseconds; -1 before the first pong.</summary>
    public int LastPing { get; private set; } = -1;

    /// <summary>True after <see cref="Leave"/>, which distinguishes a wanted end from a lost connection.</summary>
    public bool ManualDisconnect { get; private set; }

    public virtual bool AutoReconnect => true;

    private static int Now => unchecked((int)(long)(App.Clock.RealTime * 1000));

    public virtual void Initialize(string alias) => Alias = string.IsNullOrEmpty(alias) ? nameof(SocketConnection) : alias;

    /// <summary>Starts to connect and returns at once; <see cref="StatusChangedEvent"/> reports the outcome.</summary>
    public virtual void Connect(string? host, int timeoutSeconds)
    {
        LastHost = host;
        if (socketManager is not null)
            Log.Warning($"[{Alias}] - SocketManager closed for {host}");
        CloseClient();
        decoder ??= GetPayloadDecoder();

        if (Managers.UriManager.CreateUri(AddressOf(host ?? ""), UriKind.Absolute) is not { } address || !BackendAddress.TryRead(address.AbsoluteUri, out _))
        {
            OnClientStatus(SocketStatus.ConnectError, "");
            return;
        }

        socketManager = new SocketClient(address, TimeSpan.FromSeconds(timeoutSeconds), AutoReconnect, OnClientStatus, OnPackageReceived);
        socketManager.Open();
    }

    public virtual void Disconnect()
    {
        var wasOpen = IsConnected();
        ClearConnectionInfo();
        CloseClient();
        if (wasOpen)
            RaiseStatus(SocketStatus.Disconnected);
        OnDisconnected();
    }

    /// <summary>Disconnects on the player's own wish.</summary>
    public void Leave()
    {
        ManualDisconnect = true;
        Disconnect();
    }

    public virtual void Destroy()
    {
        Leave();
        handlers.Clear();
    }

    public virtual bool IsConnected() => socketManager?.State == SocketClient.States.Open;

    public bool IsConnected(string host) => IsConnected() && host == LastHost;

    public string? GetUri() => socketManager?.Address.ToString();

    public void TryToReconnect() => socketManager?.Reconnect();

    /// <summary>Sends a message. If the socket is not open, the message is reported and lost, not queued.</summary>
    public virtual void Send(ISocketMessage message)
    {
        var obstacle = socketManager?.State switch
        {
            SocketClient.States.Open => null,
            null => "No Socket Connection has been created",
            SocketClient.States.Initial => "Socket connection is not initialized",
            SocketClient.States.Closed => "Socket connection is closed",
            _ => "Socket is still connecting, message will not be send",
        };
        if (obstacle is not null)
        {
            Report.Error($"[{Alias}] - {obstacle}");
            return;
        }

        PacketSendEvent?.Invoke(message);
        socketManager?.Emit(message.GetMessageType(), GetPacketDecoder().Encode([message.MessageToBin()]));
    }

    public virtual void RegisterHandler(SocketMessageHandler handler)
    {
        if (!handlers.TryGetValue(handler.Type, out var ofType))
            handlers[handler.Type] = ofType = [];
        ofType.Add(handler);
        HandlersChangedEvent?.Invoke();
    }

    public virtual void UnregisterHandler(SocketMessageHandler handler)
    {
        if (!handlers.TryGetValue(handler.Type, out var ofType))
            return;

        ofType.Remove(handler);
        HandlersChangedEvent?.Invoke();
    }

    /// <summary>Sends a ping, waits some seconds and tells whether the connection is still open.</summary>
    public async Task<bool> TestConnection()
    {
        SendPing();
        await App.Loop.RealSeconds(SecondsToSurviveTest);
        return IsConnected();
    }

    public void SendPing()
    {
        pingMessage = GetPingMessage();
        if (pingMessage is not null)
            StampAndSend(pingMessage);
    }

    public virtual void OnPackageReceived(SocketPacket packet)
    {
        if ((decoder ??= GetPayloadDecoder())?.Decode(packet) is { } payload)
            Dispatch(payload);
        else
            Log.Warning($"[{Alias}] - Event {packet.EventName} received with no arguments");
    }

    /// <summary>Called each time the socket has opened, also after a reconnect.</summary>
    public abstract void Authenticate();

    /// <summary>Passes a message to its handlers in turn. If one throws, the later ones do not get the message; the connection stays open.</summary>
    protected void Dispatch(ISocketPacketPayload payload)
    {
        var (type, content) = (payload.GetEventName(), payload.GetPayload());
        try
        {
            if (type is null || !handlers.TryGetValue(type, out var ofType))
            {
                PacketUnhandledEvent?.Invoke(type, content);
                Log.Warning($"[{Alias}] - Event {type} received with no handler listening to it");
                return;
            }

            var registered = ofType.ToArray();
            PacketReceivedEvent?.Invoke(payload);
            foreach (var handler in registered)
                handler.Process(content);
        }
        catch (Exception e)
        {
            // What the message says stays out: it may be a private one.
            Report.Exception(e, $"EventName: '{type}'.");
        }
    }

    protected void CalculateLatency() => LastPing = Now - (pingMessage?.GetTime() ?? 0);

    protected void RaiseStatus(string status, string detail = "") => StatusChangedEvent?.Invoke(status, detail);

    /// <summary>Creates the ping message; null if the server needs no pings.</summary>
    protected virtual ISocketPingMessage? GetPingMessage() => null;

    protected virtual SocketPacketDecoder GetPacketDecoder() => new();

    protected virtual ISocketPayloadDecoder? GetPayloadDecoder() => null;

    protected virtual void OnConnectionFailed()
    {
    }

    protected virtual void OnConnected()
    {
    }

    /// <summary>Resets the state that is valid only while the socket is open.</summary>
    protected virtual void ClearConnectionInfo()
    {
    }

    /// <summary>Called when an open socket has ended without this side closing it.</summary>
    protected virtual void OnConnectionLost()
    {
    }

    /// <summary>Called when this side has closed the socket.</summary>
    protected virtual void OnDisconnected()
    {
    }

    private static string AddressOf(string host)
    {
        var address = host.EndsWith('/') ? host[..^1] : host;
        return address.EndsWith(SocketPath, StringComparison.Ordinal) ? address : address + SocketPath;
    }

    private void CloseClient()
    {
        Connected = false;
        socketManager?.Close();
        socketManager = null;
    }

    private void OnClientStatus(string status, string detail)
    {
        switch (status)
        {
            case SocketStatus.Connected:
                Connected = true;
                pingMessage = GetPingMessage();
                KeepAlive(++pingLoop).Detach($"[{Alias}] - The pings have ended");
                RaiseStatus(status);
                Authenticate();
                OnConnected();
                break;
            case SocketStatus.Error:
                Report.Error($"OnSocketError '{detail}')", GetUri() is { } uri ? $"[{Alias}] - Uri: '{uri}'" : $"[{Alias}] - <Missing uri>");
                OnConnectionFailed();
                RaiseStatus(status, detail);
                break;
            case SocketStatus.ConnectError or SocketStatus.ConnectTimeout:
                Connected = false;
                OnConnectionFailed();
                RaiseStatus(status);
                break;
            case SocketStatus.Disconnected:
                Connected = false;
                RaiseStatus(status);
                ClearConnectionInfo();
                OnConnectionLost();
                break;
            case SocketStatus.Reconnecting:
                RaiseStatus(status);
                ClearConnectionInfo();
                break;
            default:
                RaiseStatus(status);
                break;
        }
    }

    private async Task KeepAlive(int loop)
    {
        while (loop == pingLoop && IsConnected() && pingMessage is not null)
        {
            pingMessage.SetId(pingMessage.GetId() + 1);
            StampAndSend(pingMessage);
            await App.Loop.RealSeconds(SecondsBetweenPings);
        }
    }

    private void StampAndSend(ISocketPingMessage ping)
    {
        ping.SetTime(Now);
        Send(ping);
    }
}
