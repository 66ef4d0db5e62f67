namespace Zephra.Rewards;

/// <summary>An item that the player has claimed.</summary>
public sealed class CollectedItem
{
    public string? InventoryItemId { get; init; }
}
