/*
 * Posts a store's receipt to version 2 of the callback, which has the player's profile id in its
 * path instead of an order id. Success and failure both become a CallbackOrderV2Response, so the
 * caller has to look at its Success.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class CallbackOrderV2Request : ServiceBaseRequest<CallbackOrderV2Response>
{
    /// <summary>
    /// Must be neither 0, which means success, nor the code under which ErrorTranslator reads the
    /// reason.
    /// </summary>
    private const int UnexplainedFailure = 500;

    public CallbackOrderV2Request(string? receiptPayload, string transactionStatusId, string? googleSignature, string? paymentProviderOrderId)
        : base(DataModels.Get<DiscoveryDataModel>().GetPaymentsAPI(), needsAuthorization: true)
    {
        SetPath("v2", "payment-order", DataModels.Get<UserSession>().Profile?.Id, "callback");
        Request.SetJson("POST", CallbackData.Of(receiptPayload, null, transactionStatusId, googleSignature, paymentProviderOrderId));
    }

    internal static CallbackOrderV2Response Unexplained => new(UnexplainedFailure, 0, "No error information available");

    protected override CallbackOrderV2Response GetSuccessValue(HttpResponseData response) => new(0, 0, null);

    /// <summary>Makes sure that a refusal never looks like a success: the store would then close a purchase that was not delivered.</summary>
    protected override CallbackOrderV2Response GetFailureValue(HttpResponseData httpResponse)
    {
        try
        {
            // The error message takes precedence; the body's text is used only if that is empty.
            var text = httpResponse.ErrorMessage.Length > 0 ? httpResponse.ErrorMessage : (httpResponse as HttpResponseDataText)?.Text;
            // Empty text deserializes to null and so becomes Unexplained.
            var refusal = JsonConvert.DeserializeObject<CallbackOrderV2Response>(text ?? "") ?? Unexplained;
            // A refusal without an ErrorCode is read as code 0, which would count as success, so
            // the code becomes 500.
            return refusal.Success ? refusal with { ErrorCode = UnexplainedFailure } : refusal;
        }
        catch (JsonException)
        {
            return Unexplained;
        }
    }
}
