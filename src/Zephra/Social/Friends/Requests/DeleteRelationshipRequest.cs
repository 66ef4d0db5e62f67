namespace Zephra.Social;

/// <summary>Ends a friendship.</summary>
public sealed class DeleteRelationshipRequest(string profileId) : RelationshipChangeRequest("DELETE", "v2", OwnId, profileId);
