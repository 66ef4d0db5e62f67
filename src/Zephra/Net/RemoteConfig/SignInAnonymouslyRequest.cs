namespace Zephra.Net;

/// <summary>Gives the token that later requests carry.</summary>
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
