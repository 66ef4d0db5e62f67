using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>What the identity service hands out at a sign-in.</summary>
public sealed class TokenInfo
{
    /// <summary>A token is renewed a while before the service refuses it.</summary>
    private const double UsedShareOfLife = 0.8;

    [JsonProperty("access_token")]
    public string? AccessToken { get; set; }

    [JsonProperty("refresh_token")]
    public string? RefreshToken { get; set; }

    /// <summary>Seconds from the answer on.</summary>
    [JsonProperty("expires_in")]
    public long ExpiresIn { get; set; }

    [JsonProperty("token_type")]
    public string? TokenType { get; set; }

    /// <summary>Not stored, so that a token from an earlier run is renewed at its first use.</summary>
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
            // Told below, without the text: it may hold a token.
        }

        Report.Error("TokenInfo::Parse - Corrupted Data, not possible to parse");
        return null;
    }

    public bool IsExpired() => App.Clock.UtcNow > ExpiresAt;

    /// <summary>What the access token says of its owner. Only the backend can tell whether it is genuine.</summary>
    public Dictionary<string, object?> ReadClaims() =>
        string.IsNullOrEmpty(AccessToken) ? [] : JsonText.ReadObject(Base64UrlEncoder.Decode(new JsonWebToken(AccessToken).EncodedPayload)) ?? [];

    /// <summary>Makes these the player's tokens, on this machine too.</summary>
    /// <param name="password">The one that he signed in with, if he did.</param>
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
