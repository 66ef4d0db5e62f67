/*
 * Event that carries the browser configuration, category and subcategory, as one immutable
 * payload.
 */
namespace Zephra.Social;

public sealed record FriendsBrowserOpenEventPayload(string BrowserConfig, string Category, string Subcategory);

public sealed class FriendsBrowserOpenEvent(FriendsBrowserOpenEventPayload payload) : EventBase
{
    public FriendsBrowserOpenEventPayload Payload { get; } = payload;
}
