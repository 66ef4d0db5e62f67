using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>The tokens that the identity service issues when a player signs in.</summary>
public sealed class TokenInfo
{
    /// <summary>The share of a token's lifetime after which it is renewed, well before the service refuses it.</summary>
    private const double UsedShareOfLife = 0.8;

    [JsonProperty("access_token")]
    public string? AccessToken { get; set; }

    [JsonProperty("refresh_token")]
    public string? RefreshToken { get; set; }

    /// <summary>The access token's lifetime in seconds, counted from the answer.</summary>
    [JsonProperty("expires_in")]
    public long ExpiresIn { get; set; }

    [JsonProperty("token_type")]
    public string? TokenType { get; set; }

    /// <summary>The time at which the token is renewed. It is not stored, so a token from an earlier run is renewed before its first use.</summary>
    [JsonIgnore]
    public DateTime ExpiresAt { get; set; }

    public static TokenInfo? Parse(string json)
    {
        try
        {
            if (JsonConvert.DeserializeObject<TokenInfo>(json) is { } token)
            {
                token.ExpiresAt = App.Clock.UtcNow.AddSeconds(UsedShareOfLife * token.ExpiresIn);
                return token;
            }
        }
        catch (JsonException)
        {
            // Reported below without the JSON text, which may hold a token.
        }

        Report.Error("TokenInfo::Parse - Corrupted Data, not possible to parse");
        return null;
    }

    public bool IsExpired() => App.Clock.UtcNow > ExpiresAt;

    /// <summary>The access token's claims about its owner. They are not verified here; only the backend can do that.</summary>
    public Dictionary<string, object?> ReadClaims() =>
        string.IsNullOrEmpty(AccessToken) ? [] : JsonText.ReadObject(Base64UrlEncoder.Decode(new JsonWebToken(AccessToken).EncodedPayload)) ?? [];

    /// <summary>Makes these the signed-in player's tokens, and stores them on this machine.</summary>
    /// <param name="password">The password that the player signed in with, or null if he used a token.</param>
    internal void PutIntoSession(string? password = null)
    {
        if (string.IsNullOrEmpty(AccessToken))
            return;

        var session = DataModels.Get<UserSession>();
        session.Token = this;
        session.SetOrUpdateLogin(ReadClaims());
        if (password is not null)
            session.Login!.Password = password;
        session.Save();
    }
}
