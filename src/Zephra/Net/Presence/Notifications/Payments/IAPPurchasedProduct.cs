/*
 * Describes the product bought in a payment notification, with its ids at the payment providers in
 * PspProductIds.
 */
namespace Zephra.Net;

public sealed class IAPPurchasedProduct
{
    public string? Id { get; set; }

    public string? GameProductId { get; set; }

    public string? Description { get; set; }

    public string? TranslationKey { get; set; }

    /// <summary>
    /// False also when the JSON leaves the key out, whereas the nullable properties stay null.
    /// </summary>
    public bool Upgrade { get; set; }

    public bool Active { get; set; }

    public IAPPspProductId[]? PspProductIds { get; set; }

    public long? ApplicationReference { get; set; }

    public long? RealmReference { get; set; }

    public DateTimeOffset? CreationTime { get; set; }

    public DateTimeOffset? StartTime { get; set; }

    public DateTimeOffset? EndTime { get; set; }
}
