/*
 * Deletes the player's own label request; his id comes first in the path.
 */
namespace Zephra.Social;

public sealed class CancelOutgoingLabelRequest(string targetId, string requestId)
    : RelationshipChangeRequest("DELETE", "v3", OwnId, targetId, "labels", "requests", requestId);
