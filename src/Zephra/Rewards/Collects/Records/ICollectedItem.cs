namespace Zephra.Rewards;

/// <summary>An item that the player has claimed.</summary>
public interface ICollectedItem
{
    /// <summary>That of the collect.</summary>
    string? Guid { get; set; }

    string? ItemTemplateLookupId { get; set; }

    string? InventoryItemId { get; set; }

    string? AdditionalData { get; set; }

    IReadOnlyList<string>? TagIds { get; set; }
}
