using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The connection to a game's server, with what all games share: players and chat. Subclasses add the game's own messages.</summary>
public abstract class MiniGameService : IDisposable
{
    private readonly bool useChatroomProfiles = RemoteConfigData.GetBoolValue("use_chatroom_profiles");
    private readonly InactivityWarning inactivityWarning = new();

    public event Action<MiniGameUser>? UserJoined;

    public event Action<MiniGameUser>? UserLeft;

    /// <summary>Raised when the connection has ended. The argument is the list of players, which is cleared afterwards.</summary>
    public event Action<List<MiniGameUser>>? DisconnectFromServer;

    public Func<IMiniGameConnection> MakeConnection { get; set; } =
        static () => MultiplayerConnections.Instance.GetOrCreate<MiniGameConnection>(Guid.NewGuid().ToString());

    /// <summary>The players in the game. The user himself comes first; the others follow in the order in which they joined.</summary>
    public List<MiniGameUser> Users { get; } = [];

    /// <summary>Whether the server has accepted the player and the connection still exists.</summary>
    public bool IsInRoom { get; private set; }

    /// <summary>Whether the server has refused the player. The subclass has told him then.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>Whether the server has ended the visit itself, because the player was idle or has joined from somewhere else.</summary>
    public bool WasSentAway { get; private set; }

    /// <summary>Whether the player has not answered the last inactivity warning. Stays the same after the end of the connection.</summary>
    public bool WasIdle => inactivityWarning.IsUnanswered;

    protected IMiniGameConnection? Connection { get; private set; }

    public virtual async Task Connect(MultiplayerConnectionInfo connectionInfo, CancellationToken ct)
    {
        DropConnection();
        WasRefused = false;
        Connection = MakeConnection();
        Connection.Connecting += OnConnecting;
        await Connection.Connect(connectionInfo, ct);
    }

    public void Disconnect() => DropConnection();

    public virtual void Dispose()
    {
        DropConnection();
        GC.SuppressFinalize(this);
    }

    /// <summary>Called when handlers can be added to the connection. No message has arrived yet.</summary>
    protected abstract void RegisterGameEvents();

    /// <summary>Called when the server refuses the player.</summary>
    protected virtual void FailureToConnect()
    {
    }

    private void OnConnecting()
    {
        var connection = Connection!;
        connection.AddHandler<RoomJoinedPayload>(MiniGameEvent.RoomJoined, OnRoomJoined);
        connection.AddHandler<UserEventPayload>(MiniGameEvent.OtherUserJoined, OnUserJoined);
        connection.AddHandler<UserEventPayload>(MiniGameEvent.OtherUserLeft, OnUserLeft);
        connection.AddHandler<KickWarningPayload>(MiniGameEvent.InactiveWarning, _ => WarnOfInactivity());
        connection.AddHandler<MultiplayerChatMessageResponse>(MultiplayerMessageType.ChatMessageReceived, MultiplayerChatHandler.Append);
        connection.AddHandler<MultiplayerChatMessageResponse>(MultiplayerMessageType.ChatMessageSendResponse, MultiplayerChatHandler.Append);

        // Added from the start, because the connection may be lost right after the player has joined.
        connection.AddHandler(EventSocket.SentAway, () => WasSentAway = true);
        connection.AddHandler(EventSocket.Disconnected, OnDisconnected);
        connection.AddHandler(EventSocket.Error, OnDisconnected);
        RegisterGameEvents();
    }

    private void OnRoomJoined(RoomJoinedPayload room)
    {
        if (!room.Success)
        {
            WasRefused = true;
            FailureToConnect();
            return;
        }

        IsInRoom = true;
        Users.Clear();
        Users.Add(new MiniGameUser(room.SessionId, room.ProfileId));
        foreach (var user in room.OtherUsers ?? [])
            Users.Add(new MiniGameUser(user.SessionId, user.ProfileId));
    }

    private void OnUserJoined(UserEventPayload payload)
    {
        if (useChatroomProfiles && payload.ToProfile() is { } profile)
            Managers.ProfileManager.AddToKnownProfile(profile);
        else
            payload.NotePictures();
        var user = new MiniGameUser(payload.SessionId, payload.ProfileId);
        Users.Add(user);
        UserJoined?.Invoke(user);
    }

    private void OnUserLeft(UserEventPayload payload)
    {
        var user = new MiniGameUser(payload.SessionId, payload.ProfileId);
        if (Users.Remove(user))
            UserLeft?.Invoke(user);
    }

    private void WarnOfInactivity() => inactivityWarning.Open(() => Connection?.Send(MiniGameEvent.StillHere));

    /// <summary>Handles the end of the connection. If the player had not joined yet, <see cref="Connect"/> fails instead.</summary>
    private void OnDisconnected()
    {
        if (!IsInRoom)
            return;

        inactivityWarning.Close();
        DropConnection();
        VYX2Analytics.LogError("MiniGameService.OnDisconnected");
        EventBus.Instance.Publish(new RoomLostEvent());
        DisconnectFromServer?.Invoke(Users);
        Users.Clear();
    }

    private void DropConnection()
    {
        IsInRoom = false;
        if (Connection is not { } connection)
            return;

        Connection = null;
        connection.Connecting -= OnConnecting;
        connection.ClearHandlers(EventSocket.Disconnected);
        MultiplayerConnections.Instance.Remove(connection);
    }
}
