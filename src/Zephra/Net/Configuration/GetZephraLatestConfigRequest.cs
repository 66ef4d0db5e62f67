namespace Zephra.Net;

/// <summary>Asks for the name of the folder that holds the latest framework configuration.</summary>
public sealed class GetZephraLatestConfigRequest : ServiceBaseRequest<string>
{
    public GetZephraLatestConfigRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetZephraResources(), needsAuthorization: false) =>
        Request.Url = BaseUrl + "/configs/latest.txt?v=1";

    protected override string? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataText)response).Text?.Trim();
}
