namespace Zephra.Creations;

/// <summary>Asks for a list of creations.</summary>
public sealed class UgcBrowserOpenEvent(UgcBrowserOpenEventPayload payload) : EventBase
{
    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}
