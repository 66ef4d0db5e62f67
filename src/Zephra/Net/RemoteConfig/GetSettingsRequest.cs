namespace Zephra.Net;

/// <summary>Fetches the live settings of an environment as unparsed JSON.</summary>
internal sealed class GetSettingsRequest : ServiceBaseRequest<string>
{
    public GetSettingsRequest(string environmentId, string token)
        : base(GameConfig.Instance.EnvironmentConfig.EngineServicesUrl, needsAuthorization: false)
    {
        Request.Url = $"{BaseUrl}/environments/{Uri.EscapeDataString(environmentId)}/settings";
        Request.AddHeader("Visitor-Token", token);
    }

    protected override string? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataText)response).Text;
}
