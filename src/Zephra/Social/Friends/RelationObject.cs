namespace Zephra.Social;

/// <summary>A profile that the player is related to.</summary>
public sealed class RelationObject
{
    public string? Id { get; set; }

    public List<LabelRelationObject>? LabelRelationObjects { get; set; }
}
