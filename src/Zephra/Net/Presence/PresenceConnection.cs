using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>
/// The connection over which the backend notifies a signed-in player. It only publishes its changes of state as
/// <see cref="PresenceEvent"/>s; the listeners decide whether to connect again.
/// </summary>
public sealed class PresenceConnection : SocketConnection
{
    private const int ProtocolVersion = 5;
    private const int ConnectionTimeout = 5;

    private static readonly StaticState<PresenceConnection> Current = new(() => new PresenceConnection());

    private static readonly string[] NotificationTypes =
        [PresenceMessageType.NotificationFromFriends, PresenceMessageType.NotificationFromFriend, PresenceMessageType.NotificationFromNonFriend];

    private CancellationTokenSource? lookUp;

    private PresenceConnection()
    {
        Initialize(nameof(PresenceConnection));
        RegisterHandler(new PresenceAuthenticationHandler(OnAuthentication));
        RegisterHandler(new PresenceDisconnectedHandler(OnDisconnectedFromService));
        RegisterHandler(new PresencePongHandler(_ => CalculateLatency()));
        App.Lifecycle.Quitting += Disconnect;
    }

    public static PresenceConnection Instance => Current.Value;

    /// <summary>False once the service has forbidden the player to reconnect; true again after his next sign-in.</summary>
    public bool CanConnect { get; private set; } = true;

    /// <summary>Lets the service recognise the same player on the same machine after a reconnect.</summary>
    public string SessionId { get; } = Guid.NewGuid().ToString();

    /// <summary>The access token that the service was last given.</summary>
    public string GivenToken { get; private set; } = "";

    /// <summary>Asks the endpoint for a presence server and connects to it. Cancels an earlier call that is still looking for its server.</summary>
    /// <param name="presenceEndpoint">An address without its scheme ("https://").</param>
    public void ConnectWith(string? presenceEndpoint)
    {
        CanConnect = true;
        CancelLookUp();
        if (string.IsNullOrEmpty(presenceEndpoint))
            return;

        lookUp = new CancellationTokenSource();
        LookUpAndConnect(presenceEndpoint, lookUp.Token).Detach("[PresenceConnection] - There is no connection to the presence service");
    }

    /// <returns>The server's socket address, or null if the endpoint named no server.</returns>
    public static async Task<string?> GetServerIp(string presenceEndpoint, CancellationToken ct)
    {
        var address = new Uri(GameConfig.Instance.EnvironmentConfig.DiscoveryUrlEU!).Scheme + "://" + presenceEndpoint;
        var server = await new GetPresenceServerRequest(address).TrySend(ct);
        if (!string.IsNullOrEmpty(server))
            return $"{address}/{server}";

        Publish(PresenceEventType.NOT_REACHED);
        Report.Error($"[PresenceConnection] - {(server is null ? "Failed to retrieve server" : "Got an empty response")} from {address}/getServer");
        return null;
    }

    public override void Disconnect()
    {
        CancelLookUp();
        base.Disconnect();
    }

    /// <summary>Identifies the player to the service. Must be repeated whenever his access token has changed.</summary>
    public override void Authenticate()
    {
        if (DataModels.Find<IPlayer>() is { Id: { } id } player && player.IsLoggedIn())
        {
            Authenticate(new PresenceAuthData(
                player.AccessToken, SessionId, player.Country, GameConfig.Instance.EnvironmentConfig.GameId, id, ProtocolVersion));
            return;
        }

        Report.Error("Nobody is signed in who could go online");
        Disconnect();
    }

    public void Authenticate(PresenceAuthData data)
    {
        if (!IsConnected())
            return;

        GivenToken = data.AccessToken ?? "";
        Send(new PresenceAuthenticationMessage(PresenceNotificationAuthenticationPayload.FromUserAuth(data)));
    }

    /// <summary>Calls back for each notification with this name, whether it comes from the player's friends or from others.</summary>
    public void RegisterToNotification<T>(string eventName, Action<T> action)
        where T : PresenceNotificationBasePayload
    {
        foreach (var type in NotificationTypes)
            RegisterToNotification(type, eventName, action);
    }

    public SocketMessageHandler RegisterToNotification<T>(string notificationType, string eventName, Action<T> action)
        where T : PresenceNotificationBasePayload
    {
        var handler = new PresenceNotificationReceivedHandler<T>(notificationType, eventName, action);
        RegisterHandler(handler);
        return handler;
    }

    /// <summary>Tells the service that the player has read news. Until then it tells him anew at each sign-in.</summary>
    public void ConfirmRead(PresenceNotificationBasePayload news)
    {
        if (IsConnected() && news.RawMessage is { } told && DataModels.Get<DiscoveryDataModel>().KnowsAdditions)
            Send(new PresenceSocketMessageTyped<JRaw>(PresenceMessageType.NewsRead, new(told)));
    }

    protected override ISocketPingMessage GetPingMessage() => new PresencePingMessage(0, 0);

    protected override ISocketPayloadDecoder GetPayloadDecoder() => new PresencePayloadDecoder();

    protected override void OnConnected() => Publish(PresenceEventType.CONNECTED);

    protected override void OnConnectionFailed() => Publish(PresenceEventType.NOT_REACHED);

    protected override void ClearConnectionInfo() => Connected = false;

    private static void Publish(PresenceEventType type, IPresenceEventPayload? payload = null) => EventBus.Instance.Publish(new PresenceEvent(type, payload));

    private static void OnAuthentication(PresenceAuthenticationResponse response)
    {
        if (response.Success)
            Publish(PresenceEventType.AUTHENTICATION_SUCCESS);
        else
            Publish(PresenceEventType.AUTHENTICATION_FAILED, new PresenceAuthenticationFailedPayload(response.ErrorCode));
    }

    private void OnDisconnectedFromService(PresenceDisconnectedMessage message)
    {
        CanConnect &= message.Reconnect;
        Publish(PresenceEventType.DISCONNECTED, new PresenceDisconnectedPayload(message.Reconnect, message.Reason));
    }

    /// <summary>Repeats the look-up until it succeeds: without a connection the player would get no notifications in the whole session.</summary>
    private async Task LookUpAndConnect(string endpoint, CancellationToken ct) =>
        Connect(await Retry.UntilAnswered(() => GetServerIp(endpoint, ct), ct), ConnectionTimeout);

    private void CancelLookUp()
    {
        var running = lookUp;
        lookUp = null;
        running?.Cancel();
        running?.Dispose();
    }
}
