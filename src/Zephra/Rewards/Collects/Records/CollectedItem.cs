/*
 * Holds what is known of a claimed item as plain settable properties, which raise no change
 * notice.
 */
namespace Zephra.Rewards;

public sealed class CollectedItem : ICollectedItem
{
    public string? Guid { get; set; }

    public string? ItemTemplateLookupId { get; set; }

    public string? InventoryItemId { get; set; }

    public string? AdditionalData { get; set; }

    public IReadOnlyList<string>? TagIds { get; set; }
}
