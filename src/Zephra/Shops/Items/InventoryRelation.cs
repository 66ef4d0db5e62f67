namespace Zephra.Shops;

/// <summary>That a player owns an item.</summary>
public sealed class InventoryRelation
{
    public string? Id { get; init; }

    /// <summary>How many he owns; null for a thing that is not counted.</summary>
    public uint? Count { get; init; }

    public InventoryAdditionalData? AdditionalData { get; init; }
}
