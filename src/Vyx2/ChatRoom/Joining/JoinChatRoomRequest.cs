namespace Vyx2.ChatRoom;

/// <summary>The room that the player wants to go to.</summary>
public sealed class JoinChatRoomRequest
{
    /// <summary>"ChatRoom", or "MyHome" for a player's home.</summary>
    public string Scene { get; set; } = "ChatRoom";

    /// <summary>The room's name; for a home the id of the creation.</summary>
    public string? ResourceName { get; set; }
}
