/*
 * Starts purchases in the Android store and turns its raw receipts into the form that is sent on,
 * with payload and signature.
 */
using Newtonsoft.Json;
using Zephra.Account;

namespace Zephra.Shops;

public sealed class AndroidIAPStore(IPlatformStore store, IEventBus eventBus) : MobileIAPStore(store, eventBus)
{
    protected override Task InitiatePurchase(PlatformProduct product, string transactionToken, CancellationToken ct)
    {
        // Without a loaded profile the id is null, and the purchase starts all the same. The
        // completed task means only that it was started.
        Store.InitiatePurchase(product, transactionToken, DataModels.Get<UserSession>().Profile?.Id);
        return Task.CompletedTask;
    }

    /// <summary>Passes the payload on unchanged, because the signature is valid only for exactly this text.</summary>
    protected override Receipt GenerateReceipt(string rawReceipt)
    {
        // The receipt is JSON nested as text: its Payload holds Json and Signature, and that Json
        // holds PurchaseTime. The inner levels are parsed to prove that they are complete; missing
        // parts lead to the FormatException, malformed JSON to a JsonException.
        if (JsonConvert.DeserializeObject<StoreReceipt>(rawReceipt) is { Payload: { } payload, TransactionID: { } id } &&
            JsonConvert.DeserializeObject<GoogleStorePayload>(payload) is { Json: { } purchase, Signature: { } signature } &&
            JsonConvert.DeserializeObject<PayloadJson>(purchase) is { PurchaseTime: not null })
            return new Receipt(id, payload, signature);

        throw new FormatException("The receipt is not whole.");
    }

    private sealed record GoogleStorePayload(string? Json, string? Signature);

    private sealed record PayloadJson(long? PurchaseTime);
}
