namespace Zephra.Social;

/// <summary>A step on a gift's way from one player to another.</summary>
public sealed class GiftsEvent(GiftsEventType type, IGiftPayload? payload = null) : EventBase
{
    public GiftsEventType Type { get; } = type;

    public IGiftPayload? Payload { get; } = payload;
}
