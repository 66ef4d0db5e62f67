namespace Zephra.Creations;

/// <summary>Asks to open a browser with a list of creations.</summary>
public sealed class UgcBrowserOpenEvent(UgcBrowserOpenEventPayload payload) : EventBase
{
    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}
