/*
 * Reads maintenance.json at the client service's address, which is looked up on construction, so
 * discovery must have loaded by then. No login is needed for it.
 */
namespace Zephra.Net;

/// <summary>Asks whether the backend is closed for maintenance.</summary>
public sealed class GetGameMaintenanceStatusRequest : ServiceBaseRequest<HttpResponseData>
{
    public GetGameMaintenanceStatusRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetClient(), needsAuthorization: false) =>
        Request.Url = BaseUrl + "/maintenance.json";

    protected override HttpResponseData GetSuccessValue(HttpResponseData response) => (HttpResponseDataText)response;
}
