/*
 * Looks up the conversation between the signed-in player and one other profile; the base class
 * interprets the answer.
 */
namespace Zephra.Social;

public sealed class GetConversationByParticipantsRequest : GetConversationRequest
{
    public GetConversationByParticipantsRequest(string? receiverProfileId) => SetPath("v1", "profiles", OwnId, "conversations", "profiles", receiverProfileId);
}
