namespace Zephra.Social;

/// <summary>Takes back that the player has asked another to be a friend.</summary>
public sealed class DeleteRelationshipRequestRequest(string recipientId) : RelationshipChangeRequest("DELETE", "v2", OwnId, "requests", recipientId);
