namespace Vyx2.Rooms;

/// <summary>Closes the chat for a while and says so. What the player has begun to write waits for him.</summary>
public sealed class PauseChatEvent(bool isPaused) : EventBase
{
    public bool IsPaused { get; } = isPaused;
}
