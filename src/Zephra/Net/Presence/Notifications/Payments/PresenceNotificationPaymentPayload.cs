namespace Zephra.Net;

/// <summary>A transaction that the payment service has finished. JSON keys match in any letter case.</summary>
public sealed class PresenceNotificationPaymentPayload : PresenceNotificationBasePayload
{
    public string? TransactionId { get; set; }

    /// <summary>"Purchase" or "Redeem".</summary>
    public string? TransactionKind { get; set; }

    /// <summary>"TopUp", "VipPackage", "Redeem" or "GiftCertificate", among others.</summary>
    public string? ProductContentType { get; set; }

    public string? ProductContentName { get; set; }

    public string? PaymentProviderOrderId { get; set; }

    public string? ProductId { get; set; }

    public IAPBundledItem[]? BundledItems { get; set; }

    public int? ItemsGender { get; set; }

    public IAPCustomer? Customer { get; set; }

    public IAPPurchasedProduct? PurchasedProduct { get; set; }

    public string? VyxTransaction { get; set; }

    public long? ApplicationReference { get; set; }

    public long? PlatformReference { get; set; }

    public long? RealmReference { get; set; }

    public DateTimeOffset? CreationTime { get; set; }

    public DateTimeOffset? Updated { get; set; }
}
