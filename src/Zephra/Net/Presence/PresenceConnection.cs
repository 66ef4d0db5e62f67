using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.Account;

namespace Zephra.Net;

/// <summary>
/// The connection over which the backend reports to a player while he is signed in. It tells the bus what becomes of it;
/// whether to connect is decided there.
/// </summary>
public sealed class PresenceConnection
{
    private const int ProtocolVersion = 5;
    private const double SecondsToAnswer = 5;

    private static readonly StaticState<PresenceConnection> Current = new(() => new PresenceConnection());

    private readonly List<(string EventName, Action<string> Handle)> handlers = [];

    /// <summary>Tells the service that a renewed connection is the same player on the same machine.</summary>
    private readonly string sessionId = Guid.NewGuid().ToString();

    private PresenceSocket? socket;
    private CancellationTokenSource? connecting;

    private PresenceConnection() => App.Lifecycle.Quitting += Disconnect;

    public static PresenceConnection Instance => Current.Value;

    /// <summary>False after the service has sent the player away for good, until he signs in again.</summary>
    public bool CanConnect { get; private set; } = true;

    private static ILogIt Logger => ServiceLocator.GetInstance<ILogIt>();

    /// <summary>Connects to the server that the endpoint names; an earlier attempt is given up.</summary>
    /// <param name="presenceEndpoint">An address without its scheme.</param>
    public void ConnectWith(string? presenceEndpoint)
    {
        CanConnect = true;
        Disconnect();
        if (string.IsNullOrEmpty(presenceEndpoint))
            return;

        connecting = new CancellationTokenSource();
        Connect(presenceEndpoint, connecting.Token).Detach("[PresenceConnection] - There is no connection to the presence service");
    }

    public void Disconnect()
    {
        connecting?.Cancel();
        connecting?.Dispose();
        connecting = null;
        socket?.Dispose();
        socket = null;
    }

    public bool IsConnected() => socket?.IsConnected == true;

    /// <summary>Uses the connection, and says whether it has survived that.</summary>
    public async Task<bool> TestConnection()
    {
        Send(new PresenceSocketMessage(PresenceMessageType.Ping, new { pingId = 0, lastPingDelay = 0 }));
        await App.Loop.RealSeconds(SecondsToAnswer);
        return IsConnected();
    }

    /// <summary>Lets the service know who is there. Needed again when the player's token has changed.</summary>
    public void Authenticate()
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn() || session.Profile is not { } profile)
        {
            Logger.LogError("[PresenceConnection] - No available UserSession for logging into presence");
            Disconnect();
            return;
        }

        Send(new PresenceSocketMessage(PresenceMessageType.Authentication, new
        {
            username = profile.Id,
            access_token = session.Token!.AccessToken,
            applicationId = GameConfig.Instance.EnvironmentConfig.GameId,
            country = profile.Country?.ToUpperInvariant(),
            sessionId,
            version = ProtocolVersion,
        }));
    }

    /// <summary>A message that comes while there is no connection is lost.</summary>
    public void Send(PresenceSocketMessage message)
    {
        if (IsConnected())
            socket!.Send(message).Detach("[PresenceConnection] - A message was not sent");
        else
            Logger.LogError("[PresenceConnection] - Socket connection is closed");
    }

    /// <summary>Calls back for each notification of that name.</summary>
    public void RegisterToNotification<TPayload>(string eventName, Action<TPayload> callback) =>
        handlers.Add((eventName, json => callback(JsonConvert.DeserializeObject<TPayload>(json)!)));

    /// <summary>Hands a notification to those who wait for it. One that fails keeps it from nobody else.</summary>
    public void Receive(string eventName, string json)
    {
        foreach (var (name, handle) in handlers.ToArray())
        {
            if (name != eventName)
                continue;

            try
            {
                handle(json);
            }
            catch (Exception e)
            {
                Logger.LogException(e, eventName);
            }
        }
    }

    private async Task Connect(string endpoint, CancellationToken ct)
    {
        var address = new Uri(GameConfig.Instance.EnvironmentConfig.DiscoveryUrlEU!).Scheme + "://" + endpoint;
        var server = await new GetPresenceServerRequest(address).Send(ct);
        ct.ThrowIfCancellationRequested();
        if (string.IsNullOrEmpty(server))
        {
            Logger.LogError("[PresenceConnection] - Got no server from " + address);
            return;
        }

        socket = new PresenceSocket($"{address}/{server}", OnConnected, OnMessage);
        await socket.Open(ct);
    }

    private void OnConnected()
    {
        Authenticate();
        EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECTED));
    }

    private void OnMessage(string type, JToken? content)
    {
        switch (type)
        {
            case PresenceMessageType.AuthenticationResponse:
                EventBus.Instance.Publish(content?.Value<bool>("success") == true
                    ? new PresenceEvent(PresenceEventType.AUTHENTICATION_SUCCESS)
                    : new PresenceEvent(PresenceEventType.AUTHENTICATION_FAILED, new PresenceAuthenticationFailedPayload(Reason(content, "errorCode"))));
                break;
            case PresenceMessageType.Disconnect:
                var shouldReconnect = content?.Value<bool>("reconnect") == true;
                CanConnect &= shouldReconnect;
                EventBus.Instance.Publish(new PresenceEvent(
                    PresenceEventType.DISCONNECTED, new PresenceDisconnectedPayload(shouldReconnect, Reason(content, "reason"))));
                break;
            case PresenceMessageType.NotificationFromFriend or PresenceMessageType.NotificationFromFriends or PresenceMessageType.NotificationFromNonFriend:
                Receive(content?.Value<string>("eventName") ?? NotificationName.Null, content?.ToString(Formatting.None) ?? "");
                break;
        }
    }

    private static PresenceErrorReason Reason(JToken? content, string key) => (PresenceErrorReason)(content?.Value<int>(key) ?? 0);
}
