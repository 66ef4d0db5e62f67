namespace Zephra.Commerce;

/// <summary>That a player owns an item.</summary>
public sealed class InventoryRelation
{
    public string? Id { get; init; }

    public InventoryAdditionalData? AdditionalData { get; init; }
}
