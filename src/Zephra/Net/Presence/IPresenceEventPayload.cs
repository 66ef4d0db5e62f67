namespace Zephra.Net;

/// <summary>Marks what a <see cref="PresenceEvent"/> can carry.</summary>
public interface IPresenceEventPayload;
