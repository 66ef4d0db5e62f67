namespace Zephra.Rewards;

/// <summary>An item that the player has claimed.</summary>
public interface ICollectedItem
{
    /// <summary>The id that the reward had while it waited.</summary>
    string? Guid { get; set; }

    string? ItemTemplateLookupId { get; set; }

    string? InventoryItemId { get; set; }

    string? AdditionalData { get; set; }

    IReadOnlyList<string>? TagIds { get; set; }
}
