using System.Numerics;
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>The connection to a room's server for one visit. An avatar's id is the session id of its player.</summary>
public interface IChatRoomService
{
    event Action? OnConnected;

    event Action? OnConnectionFailed;

    event Action? OnJoinedRoom;

    event Action? OnConnectionLost;

    /// <summary>Raised when the connection has ended. The argument is true if the player has ended it himself.</summary>
    event Action<bool>? OnDisconnected;

    event AvatarSpawnedDelegate? OnAvatarSpawned;

    event AvatarDestinationReceivedDelegte? OnAvatarDestinationReceived;

    event ObjectInteractionReceivedDelegate? OnObjectInteractionRecived;

    event ObjectInteractionCanceledDelegate? OnObjectInteractionCanceled;

    event AvatarMoodReceivedDelegate? OnAvatarMoodReceived;

    event AvatarEmoteReceivedDelegate? OnAvatarEmoteReceived;

    bool Connected { get; }

    bool JoinedRoom { get; }

    /// <summary>
    /// Starts connecting. The result is <see cref="OnJoinedRoom"/>, <see cref="OnConnectionFailed"/> or <see cref="OnDisconnected"/>.
    /// </summary>
    void Connect(MultiplayerConnectionInfo connectionInfo);

    /// <summary>Closes the connection without telling the server. Listeners are not told of a lost connection.</summary>
    void Disconnect();

    /// <summary>Asks for a place in the room again. The first request is part of <see cref="Connect"/>.</summary>
    void JoinRoom();

    void LeaveRoom();

    void Destroy();

    void RequestAvatarSpawn(Vector3 spawnPoint, string? mood, AvatarDirection direction, string[]? modifiers);

    void SendAvatarDestination(Vector3 destination);

    void SendAvatarEmote(string? emoteName, bool looped);

    void SendAvatarMood(string? moodName);

    void SendObjectInteraction(int objectId, int interactionOption);

    void SendAvatarCoordinates(Vector3 coordinates);

    void RequestStateReset(AvatarDirection direction);
}
