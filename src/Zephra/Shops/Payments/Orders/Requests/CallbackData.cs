namespace Zephra.Shops;

/// <summary>A store's receipt in the format that both versions of the callback request use.</summary>
internal sealed record CallbackData(CallbackData.Callback ProviderCallback)
{
    public static CallbackData Of(string? payload, string? reference, string statusId, string? signature, string? providerOrderId) =>
        new(new Callback(payload, reference, statusId, providerOrderId, SequenceNumber: 1, [new("Signature", signature)]));

    internal sealed record Callback(
        string? Payload,
        string? AdditionalReference,
        string TransactionStatusId,
        string? PaymentProviderOrderId,
        int SequenceNumber,
        List<KeyValuePair<string, string?>> Parameters);
}
