namespace Vyx2.Rooms;

/// <summary>Shows or hides the chat, for a game that needs the whole screen for a while.</summary>
public sealed class ToggleChatInputEvent(bool enable) : EventBase
{
    public bool Enable { get; } = enable;
}
