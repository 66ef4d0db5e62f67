namespace Zephra.Shops;

public sealed record Receipt(string? TransactionId, string? Payload, string Signature = "", bool IsExpired = false);

/// <summary>The outer format that all stores share; each store has its own format for the payload.</summary>
internal sealed record StoreReceipt(string? Payload, string? Store, string? TransactionID);
