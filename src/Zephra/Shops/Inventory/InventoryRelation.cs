using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>That a player owns an item.</summary>
[JsonConverter(typeof(InventoryRelationConverter))]
public sealed class InventoryRelation
{
    public string? Id { get; set; }

    /// <summary>The id of the item's description.</summary>
    public string? ObjectId { get; set; }

    public string? ObjectSource { get; set; }

    public InventoryMetadata? Metadata { get; set; }

    public InventoryAdditionalData? AdditionalData { get; set; }

    public IReadOnlyList<ItemTag>? Tags { get; private set; }

    /// <summary>How many he owns; null for a thing that is not counted.</summary>
    public uint? Count { get; set; }

    public void UpdateTags(IReadOnlyList<ItemTag>? newTags) => Tags = newTags;
}
