/*
 * Checks out the order named in the path as a one-time purchase. The acceptance of the terms is
 * sent as fixed values; only the provider's order reference varies, and it may be null.
 */
namespace Zephra.Shops;

public sealed class CheckoutOrderRequest : OrderRequest<CheckoutOrderResponse>
{
    public CheckoutOrderRequest(string fennicOrderId, string? paymentProviderOrderReference)
    {
        SetPath("v1", "payment-order", fennicOrderId, "checkout");
        Request.SetJson("POST", new
        {
            Checkout = new
            {
                HasAcceptedCancellationTerms = true,
                HasInvoiceBeenPresented = true,
                HasAcceptedGeneralTermsAndConditions = true,
                IsRecurring = false,
                PaymentProviderOrderReference = paymentProviderOrderReference,
                IpAddress = "",
            },
        });
    }
}
