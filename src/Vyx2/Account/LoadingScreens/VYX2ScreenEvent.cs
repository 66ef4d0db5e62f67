namespace Vyx2.Account;

/// <summary>Covers the screen while the player has to wait, and shows it again.</summary>
public sealed class VYX2ScreenEvent(VYX2ScreenEventType type) : EventBase
{
    public VYX2ScreenEventType Type { get; } = type;
}
