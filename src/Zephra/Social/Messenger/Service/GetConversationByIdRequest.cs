/*
 * Looks up a conversation by its id for the signed-in player; the base class interprets the
 * answer.
 */
namespace Zephra.Social;

public sealed class GetConversationByIdRequest : GetConversationRequest
{
    public GetConversationByIdRequest(string? conversationId) => SetPath("v1", "conversations", conversationId, "participants", OwnId);
}
