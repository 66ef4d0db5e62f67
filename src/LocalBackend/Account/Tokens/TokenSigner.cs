using System.Globalization;
using System.Security.Cryptography;
using LocalBackend.Net;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace LocalBackend.Account;

/// <summary>
/// Signs and reads access tokens. The key lasts until the backend ends and is stored nowhere, so that a copy of the state opens no account. Clients renew
/// their tokens by themselves.
/// </summary>
internal sealed class TokenSigner(BackendClock clock)
{
    private const string Issuer = "local-backend";
    private const string StampClaim = "stamp";
    private const string SessionClaim = "session";

    private readonly JsonWebTokenHandler handler = new() { MapInboundClaims = false };
    private readonly SymmetricSecurityKey key = new(RandomNumberGenerator.GetBytes(32));

    /// <param name="stamp">The login's number for valid tokens. If it grows, all earlier tokens become invalid.</param>
    public string Sign(Player player, DateTimeOffset created, long stamp, TimeSpan life) => handler.CreateToken(new SecurityTokenDescriptor
    {
        Issuer = Issuer,
        IssuedAt = clock.Now.UtcDateTime,
        NotBefore = clock.Now.UtcDateTime,
        Expires = (clock.Now + life).UtcDateTime,
        SigningCredentials = new SigningCredentials(key, SecurityAlgorithms.HmacSha256),
        Claims = new Dictionary<string, object>
        {
            ["id"] = player.LoginId,
            ["loginName"] = player.LoginName,
            ["name"] = player.LoginName,
            ["created"] = created.UtcDateTime.ToString("o", CultureInfo.InvariantCulture),
            ["isGuest"] = player.IsGuest,
            ["profileId"] = player.ProfileId,
            [StampClaim] = stamp,
            [SessionClaim] = player.Session,
        },
    });

    /// <summary>The player of a valid token, or null. The caller still has to compare <paramref name="stamp"/> with that of the login.</summary>
    public Player? Read(string token, out long stamp)
    {
        stamp = 0;
        var result = handler.ValidateTokenAsync(token, new TokenValidationParameters
        {
            ValidIssuer = Issuer,
            ValidateAudience = false,
            IssuerSigningKey = key,
            ValidAlgorithms = [SecurityAlgorithms.HmacSha256],
            LifetimeValidator = (from, until, _, _) => from <= clock.Now.UtcDateTime && until > clock.Now.UtcDateTime,
        }).GetAwaiter().GetResult();
        if (!result.IsValid)
            return null;

        var claims = result.Claims;
        stamp = Convert.ToInt64(claims[StampClaim], CultureInfo.InvariantCulture);
        return new Player((string)claims["id"], (string)claims["profileId"], (string)claims["loginName"], (bool)claims["isGuest"], claims.TryGetValue(SessionClaim, out var session) ? (string)session : "");
    }
}
