namespace Zephra.Social;

/// <summary>Withdraws a friend request that the player has sent.</summary>
public sealed class DeleteRelationshipRequestRequest(string recipientId) : RelationshipChangeRequest("DELETE", "v2", OwnId, "requests", recipientId);
