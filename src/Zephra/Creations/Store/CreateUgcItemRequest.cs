namespace Zephra.Creations;

/// <summary>The JSON that describes a new creation to the store.</summary>
public sealed class CreateUgcItemRequest : UgcItemBase
{
    public string? Snapshot { get; set; }
}
