namespace Zephra.Net;

/// <summary>Marks what a <see cref="ChatFeedEvent"/> can carry.</summary>
public interface IChatFeedPayload;
