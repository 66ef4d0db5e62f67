/*
 * Carries the pending transactions, looked up by a string key, as a PaymentEvent's payload.
 */
namespace Zephra.Shops;

public sealed record PaymentFinalizingPayload(IReadOnlyDictionary<string, PendingTransaction> PendingTransactions) : IPaymentPayload;
