namespace Vyx2.Rooms;

/// <summary>Takes the player into rooms.</summary>
public interface IChatRoomManager
{
    /// <summary>
    /// Joins the room for which a place was reserved and returns whether that succeeded. If not, the player has already been told why.
    /// </summary>
    Task<bool> JoinRoom(JoinChatRoomResponse response, CancellationToken ct);

    Task<bool> JoinDefaultRoom(CancellationToken ct);
}
