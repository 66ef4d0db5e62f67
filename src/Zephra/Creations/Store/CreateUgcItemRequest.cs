namespace Zephra.Creations;

/// <summary>What the store is told of a new creation in JSON.</summary>
public sealed class CreateUgcItemRequest : UgcItemBase
{
    public string? Snapshot { get; set; }
}
