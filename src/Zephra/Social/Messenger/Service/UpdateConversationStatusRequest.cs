/*
 * Stores the signed-in player's unread count and mute setting for one conversation.
 */
namespace Zephra.Social;

public sealed class UpdateConversationStatusRequest : MessengerRequest<int>
{
    public UpdateConversationStatusRequest(string? conversationId, int numUnread, bool isMuted)
    {
        Request.Verb = "PUT";
        SetPath("v1", "conversations", conversationId, "participants", OwnId);
        // Only doubled braces insert a value here; single ones belong to the JSON. The words are
        // spelled out because a bool would be formatted as "True". For 3 and true the body is
        // {"numUnread": 3,"isMuted": true}.
        Request.SetBody(FormattableString.Invariant($$"""{"numUnread": {{numUnread}},"isMuted": {{(isMuted ? "true" : "false")}}}"""));
    }
}
