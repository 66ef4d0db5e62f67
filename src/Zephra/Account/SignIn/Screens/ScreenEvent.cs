namespace Zephra.Account;

/// <summary>Opens or closes a screen that other features know only by its purpose.</summary>
public sealed class ScreenEvent(ScreenEventType type, IScreenPayload? payload = null) : EventBase
{
    public ScreenEventType Type { get; } = type;

    public IScreenPayload? Payload { get; } = payload;
}
