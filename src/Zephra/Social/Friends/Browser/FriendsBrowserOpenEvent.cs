/*
 * Asks for the friends browser to be opened as its payload describes.
 */
namespace Zephra.Social;

public sealed class FriendsBrowserOpenEvent(FriendsBrowserOpenEventPayload payload) : EventBase
{
    public FriendsBrowserOpenEventPayload Payload { get; } = payload;
}
