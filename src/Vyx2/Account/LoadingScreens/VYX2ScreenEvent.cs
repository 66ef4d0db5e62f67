namespace Vyx2.Account;

/// <summary>Shows or hides a loading screen, or shows the button of the welcome offer.</summary>
public sealed class VYX2ScreenEvent(VYX2ScreenEventType type) : EventBase
{
    public VYX2ScreenEventType Type { get; } = type;
}
