/*
 * Answers a friend's label request by putting the new state; the requester comes first in the
 * path.
 */
namespace Zephra.Social;

public sealed class AnswerIncomingLabelRequest : RelationshipChangeRequest
{
    public AnswerIncomingLabelRequest(string requesterId, string requestId, string state)
        : base("PUT", "v3", requesterId, OwnId, "labels", "requests", requestId) => SetBody(new() { ["state"] = state });
}
