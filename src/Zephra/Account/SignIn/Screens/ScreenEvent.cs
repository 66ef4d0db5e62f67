namespace Zephra.Account;

/// <summary>Opens or closes a screen by its purpose, so that features need not know the screen's class.</summary>
public sealed class ScreenEvent(ScreenEventType type, IScreenPayload? payload = null) : EventBase
{
    public ScreenEventType Type { get; } = type;

    public IScreenPayload? Payload { get; } = payload;
}
