namespace Vyx2.Rooms;

/// <summary>Pauses or resumes the chat. A paused chat says so, and keeps the text that the player has begun to type.</summary>
public sealed class PauseChatEvent(bool isPaused) : EventBase
{
    public bool IsPaused { get; } = isPaused;
}
