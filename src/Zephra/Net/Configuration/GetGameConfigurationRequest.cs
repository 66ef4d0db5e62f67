namespace Zephra.Net;

/// <summary>Asks which builds the backend still serves. If the backend refuses, the result is its refusal, not null.</summary>
public sealed class GetGameConfigurationRequest : ServiceBaseRequest<HttpResponseData>
{
    public GetGameConfigurationRequest(string platform)
        : base(DataModels.Get<DiscoveryDataModel>().GetClient(), needsAuthorization: false) =>
        Request.Url = $"{BaseUrl}/{platform}_version.json";

    protected override HttpResponseData GetSuccessValue(HttpResponseData response) => (HttpResponseDataText)response;

    protected override HttpResponseData GetFailureValue(HttpResponseData httpResponse) => httpResponse;
}
