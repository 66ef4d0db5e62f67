namespace Zephra.Social;

/// <summary>Another player who is a friend, has a friend request or a block with this player.</summary>
public sealed class RelationObject
{
    public string? Id { get; set; }

    public List<LabelRelationObject>? LabelRelationObjects { get; set; }
}
