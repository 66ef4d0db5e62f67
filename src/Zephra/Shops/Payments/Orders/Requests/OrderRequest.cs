using Zephra.Net;

namespace Zephra.Shops;

/// <summary>A request of the payments service. If the service refuses, the result is a response without success, not an exception.</summary>
public abstract class OrderRequest<T>() : ServiceBaseRequest<T>(DataModels.Get<DiscoveryDataModel>().GetPaymentsAPI(), needsAuthorization: true)
    where T : HttpResponseData, new()
{
    protected override T GetSuccessValue(HttpResponseData response) => WithOutcome(PaymentJson.Read<T>(response) ?? new T(), response);

    protected override T GetFailureValue(HttpResponseData httpResponse) => WithOutcome(new T(), httpResponse);

    private static T WithOutcome(T answer, HttpResponseData response)
    {
        (answer.Success, answer.ErrorMessage) = (response.Success, response.ErrorMessage);
        return answer;
    }
}
