using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>The inventory's record of an item that a player owns.</summary>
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

    /// <summary>The number of copies that the player owns; null for items that are not counted.</summary>
    public uint? Count { get; set; }

    public void UpdateTags(IReadOnlyList<ItemTag>? newTags) => Tags = newTags;
}
