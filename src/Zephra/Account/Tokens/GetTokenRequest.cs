using Zephra.Net;

namespace Zephra.Account;

/// <summary>Signs a player in with his name and password, and stores his login and tokens in the session.</summary>
public sealed class GetTokenRequest : ServiceBaseRequest<GetTokenResponse>
{
    private readonly string password;

    public GetTokenRequest(string username, string password, bool takesAccountBack = false)
        : base(Services.LoginService.OpenIdConfig.TokenEndpoint, needsAuthorization: false)
    {
        this.password = password;
        var environment = GameConfig.Instance.EnvironmentConfig;
        Request.Url = BaseUrl ?? "";
        Request.Verb = "POST";
        Request.AddParameter("client_id", environment.ClientId);
        Request.AddParameter("client_secret", environment.ClientSecret);
        Request.AddParameter("grant_type", "password");
        Request.AddParameter("scope", "openid zephra offline_access");
        Request.AddParameter("username", username);
        Request.AddParameter("password", password);

        // Too many wrong passwords lock a login, but not for machines that have signed in to it before; so strangers cannot lock the player out.
        var additions = DataModels.Get<DiscoveryDataModel>().KnowsAdditions ? $" machine:{ServiceLocator.GetInstance<IDeviceInfo>().HardwareFingerprint}{(takesAccountBack ? " takeBack:true" : "")}" : "";
        Request.AddParameter("acr_values", $"gameId:{environment.GameId}{additions}");
    }

    protected override GetTokenResponse GetSuccessValue(HttpResponseData response)
    {
        var tokens = TokenInfo.Parse(((HttpResponseDataText)response).Text ?? "");
        tokens?.PutIntoSession(password);
        return new GetTokenResponse { TokenInfo = tokens };
    }

    protected override void LogServiceError()
    {
        if (GetResponseErrorMessage().Contains("\"invalid_username_or_password\"", StringComparison.Ordinal))
            Log.Info("Name and password do not belong together.");
        else
            base.LogServiceError();
    }

    protected override GetTokenResponse GetFailureValue(HttpResponseData httpResponse) => new()
    {
        ErrorMessage = TokenErrorReader.Read<GetTokenResponseError>(httpResponse, nameof(GetTokenRequest)),
        MinutesToWait = TokenErrorReader.ReadMinutesToWait(httpResponse),
    };
}
