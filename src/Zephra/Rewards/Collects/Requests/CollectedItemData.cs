/*
 * Receives the answer to ClaimItemCollectsRequest; its properties are nullable, so readers must
 * expect gaps.
 */
namespace Zephra.Rewards;

public sealed class CollectedItemData
{
    public string? Guid { get; set; }

    public string? ItemTemplateLookupId { get; set; }

    public string? InventoryItemId { get; set; }

    public string? AdditionalData { get; set; }

    public string[]? TagIds { get; set; }
}
