namespace Zephra.Social;

/// <summary>Ends a friendship.</summary>
public sealed class DeleteRelationshipRequest(string profileId) : RelationshipRequest("DELETE", "/" + profileId);
