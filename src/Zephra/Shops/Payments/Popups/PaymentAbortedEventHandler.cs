/*
 * Turns a store's reason for aborting a purchase into a generic error popup, by publishing another
 * event with the message's key. PaymentDeclined, for example, gives
 * "ZEP_STORE_ERROR_PAYMENTDECLINED".
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentAbortedEventHandler(IEventBus eventBus) : IEventHandler<PaymentAbortedEvent>
{
    public void Execute(PaymentAbortedEvent e) => HandlePurchaseAborted(e.FailureReason);

    public void HandlePurchaseAborted(PurchaseFailureReason failureReason)
    {
        // Null means silence: a player who cancelled needs no message, and a duplicate transaction
        // shows none either. Reasons not listed get the unknown error.
        var body = failureReason switch
        {
            PurchaseFailureReason.UserCancelled or PurchaseFailureReason.DuplicateTransaction => null,
            PurchaseFailureReason.PurchasingUnavailable => "ZEP_STORE_ERROR_PURCHASINGUNAVAILABLE",
            PurchaseFailureReason.ExistingPurchasePending => "ZEP_STORE_ERROR_EXISTINGPURCHASEPENDING",
            PurchaseFailureReason.ProductUnavailable => "ZEP_STORE_ERROR_PRODUCTUNAVAILABLE",
            PurchaseFailureReason.SignatureInvalid => "ZEP_STORE_ERROR_SIGNATUREINVALID",
            PurchaseFailureReason.PaymentDeclined => "ZEP_STORE_ERROR_PAYMENTDECLINED",
            _ => "ZEP_STORE_ERROR_UNKNOWN",
        };
        if (body is not null)
            eventBus.Publish(new GenericErrorPopupEvent { Body = body });
    }
}
