namespace Vyx2.Rooms;

/// <summary>Takes the player into rooms.</summary>
public interface IChatRoomManager
{
    /// <summary>Whether he is in the room now. He has been told why where he is not.</summary>
    Task<bool> JoinRoom(JoinChatRoomResponse response, CancellationToken ct);

    Task<bool> JoinDefaultRoom(CancellationToken ct);
}
