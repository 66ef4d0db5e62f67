namespace Zephra.Net;

/// <summary>Marks the payloads of a <see cref="PresenceEvent"/>.</summary>
public interface IPresenceEventPayload;
