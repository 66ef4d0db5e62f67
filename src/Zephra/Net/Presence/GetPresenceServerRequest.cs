namespace Zephra.Net;

/// <summary>Asks which presence server the player should connect to.</summary>
public sealed class GetPresenceServerRequest : ServiceBaseRequest<string>
{
    public GetPresenceServerRequest(string presenceAddress)
        : base(presenceAddress, needsAuthorization: false) => Request.Url = BaseUrl + "/getServer";

    protected override string? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataText)response).Text;
}
