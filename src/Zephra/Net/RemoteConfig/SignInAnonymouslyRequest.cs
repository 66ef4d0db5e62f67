namespace Zephra.Net;

/// <summary>Fetches the token that authorises later requests to the remote-configuration service.</summary>
internal sealed class SignInAnonymouslyRequest : ServiceBaseRequest<string>
{
    public SignInAnonymouslyRequest(string environmentName)
        : base(GameConfig.Instance.EnvironmentConfig.EngineServicesUrl, needsAuthorization: false)
    {
        Request.Url = $"{BaseUrl}/environments/{Uri.EscapeDataString(environmentName)}/visitors";
        Request.Verb = "POST";
    }

    protected override string? GetSuccessValue(HttpResponseData response) =>
        JsonText.ReadObject(((HttpResponseDataText)response).Text).GetString("token");
}
