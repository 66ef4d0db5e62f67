namespace Zephra.Shops;

public sealed record Receipt(string? TransactionId, string? Payload, string Signature = "", bool IsExpired = false);

/// <summary>The envelope in which every store hands over its own kind of receipt.</summary>
internal sealed record StoreReceipt(string? Payload, string? Store, string? TransactionID);
