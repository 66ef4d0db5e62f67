/*
 * Carries a gift's id, its giver and receiver, and the inventory item and object it refers to;
 * absent values stay null.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationGiftGivenPayload : PresenceNotificationBasePayload
{
    public string? GiftId { get; set; }

    public string? GiverProfileId { get; set; }

    public string? ReceiverProfileId { get; set; }

    public string? InventoryItemId { get; set; }

    public string? ObjectSource { get; set; }

    public string? ObjectId { get; set; }
}
