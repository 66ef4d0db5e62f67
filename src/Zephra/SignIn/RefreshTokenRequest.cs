/*
 * Trades a refresh token for new tokens at the identity service's token endpoint. The constructor
 * builds the form, with the client's own credentials in the header. On success the parsed tokens
 * go into the shared UserSession, the login is updated from the access token's payload, and the
 * session is saved. On failure the session is left alone and the response carries the service's
 * error if it can be read.
 */
using System.Text;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using Newtonsoft.Json;
using Zephra.Net;
using Zephra.Session;

namespace Zephra.SignIn;

/// <summary>Gets new tokens for one of the login's profiles and puts them into the session.</summary>
public sealed class RefreshTokenRequest : ServiceBaseRequest<RefreshTokenResponse>
{
    public RefreshTokenRequest(string? refreshToken, string? profileId)
        : base(Services.LoginService.OpenIdConfig.TokenEndpoint, needsAuthorization: false)
    {
        var environment = GameConfig.Instance.EnvironmentConfig;
        var client = Encoding.UTF8.GetBytes($"{environment.ClientId}:{environment.ClientSecret}");
        Request.Url = BaseUrl ?? "";
        Request.Verb = "POST";
        // HTTP Basic authentication takes the id and the secret joined by a colon, as Base64.
        Request.AddHeader("Authorization", "Basic " + Convert.ToBase64String(client));
        Request.AddParameter("grant_type", "refresh_token");
        Request.AddParameter("refresh_token", string.IsNullOrEmpty(refreshToken) ? "null" : refreshToken);
        // Both values share one parameter, separated by a space; the profile id selects which of
        // the login's profiles the tokens are for.
        Request.AddParameter("acr_values", $"gameId:{environment.GameId} profileId:{profileId}");
    }

    protected override RefreshTokenResponse GetSuccessValue(HttpResponseData response)
    {
        var tokens = TokenInfo.Parse(((HttpResponseDataText)response).Text ?? "");
        // Without an access token in the answer, the session keeps its previous token and login.
        if (tokens?.AccessToken is { } accessToken)
        {
            var session = DataModels.Get<UserSession>();
            session.Token = tokens;
            // A signed JWT has three parts joined by dots; the middle one is decoded from
            // Base64Url to JSON text. Saving comes last, so that it covers both the token and the
            // login.
            session.SetOrUpdateLogin(Base64UrlEncoder.Decode(new JsonWebToken(accessToken).EncodedPayload));
            session.Save();
        }

        return new RefreshTokenResponse { Success = tokens is not null, StatusCode = response.StatusCode, TokenInfo = tokens, RawHttpResponse = response };
    }

    protected override RefreshTokenResponse GetFailureValue(HttpResponseData httpResponse) => new()
    {
        StatusCode = httpResponse.StatusCode,
        TokenError = ReadError(httpResponse),
        RawHttpResponse = httpResponse,
    };

    private static RefreshTokenError? ReadError(HttpResponseData response)
    {
        var isJson = response.Headers?.GetValueOrDefault("Content-Type")?.Contains("application/json", StringComparison.OrdinalIgnoreCase) == true;
        if (!isJson || response.ErrorMessage.Length == 0)
            return null;

        // Malformed JSON is logged and gives null, so the caller still gets a response with the
        // status code.
        try
        {
            return JsonConvert.DeserializeObject<RefreshTokenError>(response.ErrorMessage);
        }
        catch (JsonException e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(
                e, $"RefreshTokenRequest::GetFailureValue() - Failed to parse httpResponse.ErrorMessage: \"{response.ErrorMessage}");
            return null;
        }
    }
}
