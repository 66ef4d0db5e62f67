namespace Vyx2.ChatRoom;

/// <summary>Runs a room with all who are in it.</summary>
public abstract class ChatRoomController : Component
{
    /// <summary>Lets the player come back to where he stands.</summary>
    public abstract Task TrySaveMyPosition();
}
