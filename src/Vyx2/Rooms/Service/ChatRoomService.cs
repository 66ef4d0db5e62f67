using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Core;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// The connection to a room's server for one visit. Messages from the server become events, and each message to the server has a method.
/// </summary>
public sealed partial class ChatRoomService : IChatRoomService
{
    private static readonly StaticState<int> LastConnectionId = new(() => 0);

    private readonly Dictionary<int, string> profileIds = [];
    private readonly InactivityWarning inactivityWarning = new();
    private readonly bool useChatroomProfiles = RemoteConfigData.GetBoolValue("use_chatroom_profiles");
    private readonly MultiplayerConnection connection;
    private readonly ChatroomPetService chatroomPetService;

    private MultiplayerConnectionInfo? connectionInfo;
    private Attempt attempt;
    private int localSessionId;
    private bool reconnectionInProgress;

    public ChatRoomService()
    {
        connection = MultiplayerConnections.Instance.GetOrCreate<MultiplayerConnection>($"chatroom connection #{++LastConnectionId.Value}");
        connection.AvatarVersion = AvatarModelHelper.SessionModelId.ToString();
        connection.StatusChangedEvent += OnStatusChanged;
        foreach (var handler in CreateHandlers())
            connection.RegisterHandler(handler);
        chatroomPetService = new ChatroomPetService(connection);
    }

    public event Action? OnConnected;

    public event Action? OnConnectionFailed;

    public event Action? OnJoinedRoom;

    public event Action? OnConnectionLost;

    public event Action<bool>? OnDisconnected;

    public event Action? OnReconnected;

    public event Action? OnRoomJoinError;

    /// <summary>Progress of connecting. One failure can be reported in several ways, but listeners must be told only once.</summary>
    private enum Attempt
    {
        None,
        Running,
        Failed,
    }

    public bool Connected { get; private set; }

    public bool JoinedRoom { get; private set; }

    /// <summary>Whether the server has ended the visit. It does so if the player was inactive or has signed in elsewhere.</summary>
    public bool WasSentAway => connection.WasSentAway;

    /// <summary>
    /// Whether the player was warned that he was inactive. The server gives no reason when it ends a visit, but only inactive players are warned.
    /// </summary>
    public bool WasWarned => inactivityWarning.IsUnanswered;

    public string? RoomType => connectionInfo?.RoomType;

    public void Connect(MultiplayerConnectionInfo connectionInfo) => Enter(connectionInfo).Detach("The end of a room's connection was not handled");

    public void JoinRoom()
    {
        if (connectionInfo is null)
            Report.Error("Failed to connect to a room. Please connect to the game server first.");
        else if (!Connected)
            Report.Error("Failed to connect to a room. Game server connection has not been established yet.");
        else
            Send(new MultiplayerRoomJoinMessage(null));
    }

    public void LeaveRoom()
    {
        Send(new MultiplayerRoomLeaveMessage());
        ForgetRoom();
        connection.Leave();
        Destroy();
    }

    public void Disconnect()
    {
        ForgetRoom();
        Destroy();
    }

    public void Destroy()
    {
        // Must come first, or listeners would take the end of the visit for a lost connection.
        connection.StatusChangedEvent -= OnStatusChanged;
        Connected = false;
        inactivityWarning.Close();
        chatroomPetService.Destroy();
        MultiplayerConnections.Instance.Remove(connection);
    }

    private async Task Enter(MultiplayerConnectionInfo room)
    {
        connectionInfo = room;
        attempt = Attempt.Running;
        try
        {
            if (await connection.ConnectAndJoin(room))
                return;
        }
        catch (MultiplayerException e)
        {
            Log.Exception(e);

            // If signing in could not be renewed, the player has been signed out and cannot join any room.
            if (Current.IsSignedIn)
                ConnectionErrorPopup.Open();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }

        Fail();
    }

    private void OnStatusChanged(string status, string detail)
    {
        switch (status)
        {
            case SocketStatus.Connected:
                Connected = true;
                OnConnected?.Invoke();
                break;
            case SocketStatus.Disconnected:
                LoseConnection();
                break;
            case SocketStatus.Reconnecting:
                Connected = false;
                JoinedRoom = false;
                reconnectionInProgress = true;
                attempt = Attempt.Running;
                break;
            case SocketStatus.Error or SocketStatus.ConnectError or SocketStatus.ConnectTimeout or SocketStatus.ReconnectFailed or SocketStatus.ReconnectError:
                Fail();
                break;
            case SocketStatus.RoomJoinError:
                OnRoomJoinError?.Invoke();
                break;
            case SocketStatus.RefreshTokenFailed:
                // Keeps the stored credentials, because a guest who lost them through a bad connection could never get back into his account.
                EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
                break;
        }
    }

    private void Fail()
    {
        Connected = false;
        JoinedRoom = false;
        reconnectionInProgress = false;
        if (attempt == Attempt.Failed)
            return;

        attempt = Attempt.Failed;
        OnConnectionFailed?.Invoke();
    }

    private void LoseConnection()
    {
        Connected = false;
        if (attempt == Attempt.Failed)
            return;

        if (attempt == Attempt.Running)
            attempt = Attempt.Failed;
        if (!connection.ManualDisconnect)
            EventBus.Instance.Publish(new RoomLostEvent());
        OnDisconnected?.Invoke(connection.ManualDisconnect);
        inactivityWarning.Close();
        profileIds.Clear();
        OnConnectionLost?.Invoke();
    }

    private void OnRoomJoined(MultiplayerRoomJoinedResponse room)
    {
        if (!room.Success)
            return;

        foreach (var user in room.OtherUsers)
            OnUserJoined(user);
        profileIds[room.SessionId] = Current.Profile?.Id ?? "";
        JoinedRoom = true;
        localSessionId = room.SessionId;
        attempt = Attempt.None;
        ConnectionErrorPopup.Close();
        OnJoinedRoom?.Invoke();

        if (!reconnectionInProgress)
            return;

        reconnectionInProgress = false;
        OnReconnected?.Invoke();
    }

    private void OnUserJoined(MultiplayerUserInfo user)
    {
        if (string.IsNullOrEmpty(user.ProfileId))
            return;

        profileIds[user.SessionId] = user.ProfileId;
        if (useChatroomProfiles && user.ToProfile() is { } profile)
            Managers.ProfileManager.AddToKnownProfile(profile);
        else
            user.NotePictures();
    }

    private void OnUserLeft(MultiplayerUserInfo user)
    {
        profileIds.Remove(user.SessionId);
        EventBus.Instance.Publish(new ChatRoomUserLeftEvent(user.SessionId));
    }

    private void WarnOfInactivity() => inactivityWarning.Open(() => Send(new MultiplayerActiveMessage()));

    private void ForgetRoom()
    {
        (Connected, JoinedRoom) = (false, false);
        profileIds.Clear();
    }
}
