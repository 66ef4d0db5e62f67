namespace Zephra.Net;

/// <summary>Marks the payloads of a <see cref="ChatFeedEvent"/>.</summary>
public interface IChatFeedPayload;
