namespace Zephra.Social;

/// <summary>A step in sending or receiving a gift.</summary>
public sealed class GiftsEvent(GiftsEventType type, IGiftPayload? payload = null) : EventBase
{
    public GiftsEventType Type { get; } = type;

    public IGiftPayload? Payload { get; } = payload;
}
