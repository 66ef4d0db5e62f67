/*
 * Sets an order's payment method with a PUT. A successful answer gives true without a look at its
 * body, and PaymentsService throws on false.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class UpdatePaymentMethodRequest : ServiceBaseRequest<bool>
{
    public UpdatePaymentMethodRequest(string orderId, string paymentMethodReference)
        : base(DataModels.Get<DiscoveryDataModel>().GetPaymentsAPI(), needsAuthorization: true)
    {
        SetPath("v2", "payment-order", orderId, "payment-method");
        Request.SetJson("PUT", new { PaymentMethodReference = paymentMethodReference });
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
