/*
 * Starts purchases in Apple's store, each tagged with its transaction token, and converts the
 * receipts, which have no separate signature here.
 */
using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class AppleIAPStore(IPlatformStore store, IEventBus eventBus) : MobileIAPStore(store, eventBus)
{
    /// <summary>Refuses to start a purchase that cannot be linked to its order: it would be charged but never delivered.</summary>
    protected override Task InitiatePurchase(PlatformProduct product, string transactionToken, CancellationToken ct)
    {
        // Both checks must precede the store call, because after it the player may already be
        // charged.
        if (!Store.CanTagPurchases)
            throw new ServiceException("[Payments] Apple extensions are not available.");
        if (string.IsNullOrEmpty(transactionToken))
            throw new ServiceException("[Payments] Transaction token is empty.");

        // The token takes the place of the account id, and no profile id is given.
        Store.InitiatePurchase(product, transactionToken, profileId: null);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Deserializing gives null for an empty text or a JSON null, and only these cause the
    /// FormatException; malformed JSON throws a JsonException.
    /// </summary>
    protected override Receipt GenerateReceipt(string rawReceipt) => JsonConvert.DeserializeObject<StoreReceipt>(rawReceipt) is { } receipt
        ? new Receipt(receipt.TransactionID, receipt.Payload)
        : throw new FormatException("The receipt is empty.");
}
