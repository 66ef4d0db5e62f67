using System.Text;
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Renews the tokens for one of the login's profiles and stores them in the session.</summary>
public sealed class RefreshTokenRequest : ServiceBaseRequest<RefreshTokenResponse>
{
    private readonly CancellationToken signedIn = DataModels.Get<UserSession>().CancellationToken;

    public RefreshTokenRequest(string? refreshToken, string? profileId)
        : base(Services.LoginService.OpenIdConfig.TokenEndpoint, needsAuthorization: false)
    {
        var environment = GameConfig.Instance.EnvironmentConfig;
        var client = Encoding.UTF8.GetBytes($"{environment.ClientId}:{environment.ClientSecret}");
        Request.Url = BaseUrl ?? "";
        Request.Verb = "POST";
        Request.AddHeader("Authorization", "Basic " + Convert.ToBase64String(client));
        Request.AddParameter("grant_type", "refresh_token");
        Request.AddParameter("refresh_token", string.IsNullOrEmpty(refreshToken) ? "null" : refreshToken);
        Request.AddParameter("acr_values", $"gameId:{environment.GameId} profileId:{profileId}");
    }

    protected override RefreshTokenResponse GetSuccessValue(HttpResponseData response)
    {
        // An answer that arrives after the player has signed out must not sign him in again.
        var tokens = signedIn.IsCancellationRequested ? null : TokenInfo.Parse(((HttpResponseDataText)response).Text ?? "");
        tokens?.PutIntoSession();
        return new RefreshTokenResponse { Success = tokens is not null, StatusCode = response.StatusCode, TokenInfo = tokens, RawHttpResponse = response };
    }

    protected override RefreshTokenResponse GetFailureValue(HttpResponseData httpResponse) => new()
    {
        StatusCode = httpResponse.StatusCode,
        TokenError = TokenErrorReader.Read<RefreshTokenError>(httpResponse, nameof(RefreshTokenRequest)),
        RawHttpResponse = httpResponse,
    };
}
