namespace Zephra.Net;

/// <summary>The connection to a room in which a place has been reserved; it also lists the players in that room.</summary>
public class MultiplayerConnection : SocketConnection, IMultiplayerConnection
{
    public const int ProtocolVersion = 3;

    private const int ConnectionTimeout = 5;
    private const int RefreshAttempts = 5;
    private const double SecondsBetweenRefreshes = 1;

    private readonly List<MultiplayerUserInfo> users = [];
    private TaskCompletionSource<bool>? attempt;
    private CancellationTokenSource? cancellationTokenSource;
    private bool hasRenewedToken;

    public string Id { get; private set; } = "";

    /// <summary>Changes whenever the player's avatar changes, so that other players know when to fetch the avatar again.</summary>
    public string AvatarVersion { get; set; } = "";

    public MultiplayerConnectionInfo? ConnectionInfo { get; set; }

    /// <summary>The local player as the server describes him; null until he has joined the room.</summary>
    public MultiplayerUserInfo? UserInfo { get; private set; }

    /// <summary>All players in the room; the local player comes first.</summary>
    public IReadOnlyList<MultiplayerUserInfo> Users => users;

    /// <summary>True if the server ended the visit; false if the connection was lost.</summary>
    public bool WasSentAway { get; private set; }

    /// <summary>Always false, because every visit needs a new reservation.</summary>
    public override bool AutoReconnect => false;

    private static IPlayer? Player => DataModels.Find<IPlayer>();

    public override void Initialize(string id)
    {
        base.Initialize("MultiplayerConnection - " + id);
        Id = id;
        RegisterHandler(new MultiplayerAuthenticationHandler(OnAuthenticated));
        RegisterHandler(new MultiplayerRoomJoinedHandler(OnRoomJoined));
        RegisterHandler(new MultiplayerOtherUserJoinedHandler(users.Add));
        RegisterHandler(new MultiplayerOtherUserLeftHandler(OnOtherUserLeft));
        RegisterHandler(new MultiplayerDisconnectedHandler(_ => OnSentAway()));
        RegisterHandler(new MultiplayerPongHandler(_ => CalculateLatency()));
        RegisterHandler(new MultiplayerChatMessageReceivedHandler());
        RegisterHandler(new MultiplayerChatMessageSendResponseHandler());
        RegisterHandler(new MultiplayerPrototypeGenericMessageHandler(DropTunnelled));
    }

    /// <summary>Gives true once the player is in the room, or false if the connection fails.</summary>
    /// <exception cref="MultiplayerException">The server has refused the player.</exception>
    public virtual Task<bool> ConnectAndJoin(MultiplayerConnectionInfo info)
    {
        EndAttempt()?.SetResult(false);
        var pending = attempt = new TaskCompletionSource<bool>();
        Connect(info);
        return pending.Task;
    }

    public void Connect(MultiplayerConnectionInfo info)
    {
        CancelWork();
        ClearConnectionInfo();
        cancellationTokenSource = new CancellationTokenSource();
        (hasRenewedToken, WasSentAway) = (false, false);
        ConnectionInfo = info;
        Connect(info.ServerUrl, ConnectionTimeout);
    }

    public override void Authenticate() =>
        Authenticate(Player?.Id, Player?.AccessToken, GameConfig.Instance.EnvironmentConfig.GameId, Player?.Culture);

    public void Authenticate(string? profileId, string? accessToken, string? applicationId, string? culture)
    {
        if (IsConnected())
            Send(new MultiplayerAuthenticationMessage(profileId, accessToken, applicationId, culture, ProtocolVersion));
    }

    /// <summary>Renews the player's access token, with several attempts. Gives false if all of them fail.</summary>
    public async Task<bool> RefreshToken(CancellationToken ct)
    {
        if (Player?.AccessToken is { } refused)
            Player.DistrustToken(refused);
        for (var i = 0; i < RefreshAttempts; i++)
        {
            if (Player is { } player && await player.RenewAccess(ct))
                return true;

            await App.Loop.RealSeconds(SecondsBetweenRefreshes, ct);
        }

        RaiseStatus(SocketStatus.RefreshTokenFailed);
        return false;
    }

    public MultiplayerUserInfo? GetUser(string? profileId) => users.Find(user => user.ProfileId == profileId);

    public MultiplayerUserInfo? GetUser(int sessionId) => users.Find(user => user.SessionId == sessionId);

    public virtual bool ContainsUser(string? profileId) => GetUser(profileId) is not null;

    public string? GetRoomId() => ConnectionInfo?.RoomId;

    public string? GetRoomType() => ConnectionInfo?.RoomType;

    public bool IsConnectedToRoom() => !string.IsNullOrEmpty(GetRoomId());

    public bool HasValidConnectionAndData() => IsConnected() && IsConnectedToRoom() && UserInfo is not null;

    public override void Destroy()
    {
        base.Destroy();
        ConnectionInfo = null;
    }

    public virtual void Dispose()
    {
        Destroy();
        GC.SuppressFinalize(this);
    }

    protected override ISocketPayloadDecoder GetPayloadDecoder() => new MultiplayerPayloadDecoder();

    protected override void OnConnectionFailed() => EndAttempt()?.SetResult(false);

    protected override void OnConnectionLost() => OnDisconnected();

    protected override void OnDisconnected()
    {
        CancelWork();
        EndAttempt()?.SetResult(false);
    }

    protected override void ClearConnectionInfo()
    {
        users.Clear();
        UserInfo = null;
    }

    private void OnAuthenticated(MultiplayerAuthenticationResponse response)
    {
        if (response.IsAuthenticated)
        {
            Send(new MultiplayerRoomJoinMessage(AvatarVersion));
        }
        else if (response.ErrorReason == MultiplayerAuthenticationErrorReason.TokenExpired && !hasRenewedToken)
        {
            hasRenewedToken = true;
            AuthenticateWithNewToken(cancellationTokenSource?.Token ?? CancellationToken.None).Detach($"[{Alias}] - The token was not renewed");
        }
        else
        {
            EndAttempt()?.SetException(new MultiplayerException(response.ErrorReason));
            RaiseStatus(SocketStatus.ConnectError);
        }
    }

    private async Task AuthenticateWithNewToken(CancellationToken ct)
    {
        if (await RefreshToken(ct))
        {
            Authenticate();
            return;
        }

        ClearConnectionInfo();
        EndAttempt()?.SetException(new MultiplayerException(MultiplayerAuthenticationErrorReason.TokenExpired));
    }

    private void OnRoomJoined(MultiplayerRoomJoinedResponse response)
    {
        ClearConnectionInfo();
        if (!response.Success)
        {
            EndAttempt()?.SetException(new MultiplayerException(response.ErrorReason));
            return;
        }

        UserInfo = response;
        ConnectionInfo?.RoomId = response.RoomId;
        users.AddRange([response, .. response.OtherUsers]);

        // This must stay the last statement: it resumes the awaiting caller at once.
        EndAttempt()?.SetResult(true);
    }

    private void OnSentAway()
    {
        WasSentAway = true;
        Disconnect();
    }

    private void OnOtherUserLeft(MultiplayerUserInfo left)
    {
        if (GetUser(left.SessionId) is { } user)
            users.Remove(user);
    }

    /// <summary>Ignores messages that another player had the server forward. Handling them would let him pose as the server.</summary>
    private void DropTunnelled(MultiplayerPrototypeGenericResponse tunnelled) =>
        Log.Warning($"[{Alias}] - Dropped a message that session {tunnelled.SessionId} has tunnelled");

    private TaskCompletionSource<bool>? EndAttempt()
    {
        var ended = attempt;
        attempt = null;
        return ended;
    }

    private void CancelWork()
    {
        var running = cancellationTokenSource;
        cancellationTokenSource = null;
        running?.Cancel();
        running?.Dispose();
    }
}
