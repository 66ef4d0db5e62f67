using System.Numerics;
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>One visit to a room. An avatar's id is the session id of its player.</summary>
public interface IChatRoomService
{
    event Action? OnConnected;

    event Action? OnConnectionFailed;

    event Action? OnJoinedRoom;

    event Action? OnConnectionLost;

    /// <summary>Says whether the player has asked for it.</summary>
    event Action<bool>? OnDisconnected;

    event AvatarSpawnedDelegate? OnAvatarSpawned;

    event AvatarDestinationReceivedDelegte? OnAvatarDestinationReceived;

    event ObjectInteractionReceivedDelegate? OnObjectInteractionRecived;

    event ObjectInteractionCanceledDelegate? OnObjectInteractionCanceled;

    event AvatarMoodReceivedDelegate? OnAvatarMoodReceived;

    event AvatarEmoteReceivedDelegate? OnAvatarEmoteReceived;

    bool Connected { get; }

    bool JoinedRoom { get; }

    /// <summary>Ends with one of <see cref="OnJoinedRoom"/>, <see cref="OnConnectionFailed"/> and <see cref="OnDisconnected"/>.</summary>
    void Connect(MultiplayerConnectionInfo connectionInfo);

    /// <summary>Gives the room up without a goodbye; listeners do not hear of a lost connection.</summary>
    void Disconnect();

    /// <summary>Asks for the place once more; <see cref="Connect"/> does so by itself.</summary>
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
