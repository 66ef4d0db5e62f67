namespace Vyx2.Rooms;

/// <summary>Shows or hides the chat. Games hide it while they need the whole screen.</summary>
public sealed class ToggleChatInputEvent(bool enable) : EventBase
{
    public bool Enable { get; } = enable;
}
