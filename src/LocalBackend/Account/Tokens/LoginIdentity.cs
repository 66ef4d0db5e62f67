/*
 * Answers an OAuth-style token endpoint, together with the discovery document and user info that
 * clients read around it. GrantTokens first checks the client's own credentials, then hands the
 * form to WithPassword or WithRefreshToken. The password path opens a new session in
 * RefreshTokens, while the refresh path extends an existing one; both end in Tokens, which signs a
 * short-lived access token tied to that session. Refusals come back as JSON built by Error or
 * Locked. Sign-in state lives in the database behind the call, not in this class.
 */
using System.Net;
using System.Text;
using LocalBackend.Net;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Signs players in with a password, and keeps them signed in with a refresh token.</summary>
internal sealed class LoginIdentity(Backend backend) : IService
{
    private const string TokenPath = "/connect/token";
    private const string UserInfoPath = "/connect/userinfo";

    public string Id => "loginidentity";

    public void Map(Routes routes)
    {
        routes.Get("/.well-known/openid-configuration", Access.Anyone, Configuration);
        routes.Post(TokenPath, Access.Anyone, GrantTokens);
        routes.Get(UserInfoPath, Access.Player, call => Reply.Json(new JObject { ["sub"] = call.Player.LoginId }));
    }

    private Reply Configuration(Call call)
    {
        var address = call.AddressOf(Id);
        return Reply.Json(new JObject
        {
            ["issuer"] = address,
            ["authorization_endpoint"] = $"{address}/connect/authorize",
            ["token_endpoint"] = address + TokenPath,
            ["userinfo_endpoint"] = address + UserInfoPath,
            ["end_session_endpoint"] = $"{address}/connect/endsession",
            ["check_session_iframe"] = $"{address}/connect/checksession",
            ["revocation_endpoint"] = $"{address}/connect/revocation",
            ["introspection_endpoint"] = $"{address}/connect/introspect",
        });
    }

    private Reply GrantTokens(Call call)
    {
        var form = QueryHelpers.ParseQuery(Encoding.UTF8.GetString(call.Body));
        // The client is checked before the grant type, so an unknown client gets 401 whatever it
        // asks for.
        if (!IsKnownClient(call, form))
            return Error(401, "invalid_client");

        return Field(form, "grant_type") switch
        {
            "password" => WithPassword(call, form),
            "refresh_token" => WithRefreshToken(call, form),
            _ => Error(400, "unsupported_grant_type"),
        };
    }

    private Reply WithPassword(Call call, Dictionary<string, StringValues> form)
    {
        var now = backend.Clock.Now;
        if (Logins.FindByName(call.Db, Field(form, "username")) is not { } login)
            return WrongPassword();

        // A missing hint and an empty one ("machine:") both become null, so that Guesser sees just
        // one form of "no machine".
        var machine = Hint(form, "machine") is { Length: > 0 } id ? id : null;
        var guesser = Guesser.At(call.Db, login, machine, call.Sender);
        // This is the time for which sign-in stays closed to this guesser; zero means open. It is
        // checked before the password, so even the right password is refused until it has passed.
        var closed = SignInAttempts.ClosedFor(call.Db, login, guesser, now);
        if (closed > TimeSpan.Zero)
            return Locked(429, "lockforminutes", Sanctions.MinutesUntil(now + closed, now), "too_many_attempts");

        // The key joins login and guesser, so one guesser's attempts do not use up the allowance
        // of another at the same login.
        backend.Allowances.Demand(call, $"{login.Id} {guesser.Name}", Deed.SignIn);
        if (!Passwords.Matches(call, guesser, Field(form, "password"), login.PasswordHash))
        {
            SignInAttempts.CountFailure(call.Db, login, guesser, now);
            return WrongPassword();
        }

        SignInAttempts.Forget(call.Db, login, guesser);
        Guesser.Remember(call.Db, login, machine, now);
        // A deleted login comes back only if the client asks for it with "takeBack:true", and only
        // here, after the password has matched. Any other state that is not active ends the
        // sign-in, with the state as description.
        if (login.State == Login.Deleted && Hint(form, "takeBack") == "true")
            DeletedLogins.Reopen(backend, call, login);
        else if (login.State != Login.Active)
            return Error(400, "login_denied", login.State);

        // A new session starts with the login's first profile. Clients move to another one with
        // the "profileId" hint when they refresh.
        var profile = Profiles.OfLogin(call.Db, login.Id)[0];
        if (Sanctions.Find(call.Db, profile.Id, now)?.Type == Sanctions.Permanent)
            return Error(400, "login_denied", "PermanentlyBanned");

        var refreshToken = RefreshTokens.Issue(call.Db, login.Id, profile.Id, now, now + backend.Settings.RefreshTokenLife);
        return Tokens(login, profile, refreshToken);
    }

    private Reply WithRefreshToken(Call call, Dictionary<string, StringValues> form)
    {
        var now = backend.Clock.Now;
        var refreshToken = Field(form, "refresh_token");
        // Unknown, expired and revoked tokens get the same answer as a login that is no longer
        // active, so deactivating a login also stops its refreshes.
        if (RefreshTokens.Find(call.Db, refreshToken, now) is not { } grant || Logins.Find(call.Db, grant.LoginId) is not { State: Login.Active } login)
            return Error(400, "invalid_grant");

        // Without a hint, the session stays with the profile that it used last.
        var wanted = Hint(form, "profileId") is { Length: > 0 } id ? id : grant.ProfileId;
        // The hint comes from the client, so the profile must belong to the token's login.
        // Otherwise a player could enter somebody else's profile.
        if (Profiles.Find(call.Db, wanted) is not { } profile || profile.LoginId != login.Id)
            return Error(400, "invalid_grant", "unknown_profile");

        if (Sanctions.Find(call.Db, profile.Id, now) is { Locks: true } sanction)
            return Locked(400, sanction.Type, sanction.MinutesRemaining, "locked");

        // The token itself stays the same; its row gets a later end and the chosen profile, which
        // the next refresh without a hint takes up.
        RefreshTokens.Renew(call.Db, refreshToken, profile.Id, now + backend.Settings.RefreshTokenLife);
        backend.Arrivals.Note(call, profile.Id);
        return Tokens(login, profile, refreshToken);
    }

    private Reply Tokens(Login login, Profile profile, string refreshToken)
    {
        // The session in the access token is the hash of the refresh token. As refreshing keeps
        // that token, the session keeps its id, too.
        var life = backend.Settings.AccessTokenLife;
        return Reply.Json(new JObject
        {
            ["access_token"] = backend.Tokens.Sign(new Player(login.Id, profile.Id, login.LoginName, login.IsGuest, RefreshTokens.SessionOf(refreshToken)), login.Created, login.TokenStamp, life),
            ["refresh_token"] = refreshToken,
            ["expires_in"] = (long)life.TotalSeconds,
            ["token_type"] = "Bearer",
        });
    }

    /// <summary>
    /// Checks the client's name and secret. Clients send them in the form together with a password, but in the header when they refresh a token.
    /// </summary>
    private bool IsKnownClient(Call call, Dictionary<string, StringValues> form)
    {
        // The colon is always part of the expected text, so the empty string that BasicCredentials
        // returns for bad Base64 cannot equal it.
        var expected = $"{backend.Settings.ClientId}:{backend.Settings.ClientSecret}";
        return SafeText.Equal(expected, BasicCredentials(call.Header("Authorization")) ?? $"{Field(form, "client_id")}:{Field(form, "client_secret")}");
    }

    /// <summary>
    /// Null means that there is no Basic header, and lets the caller turn to the form. A header
    /// with broken Base64 gives an empty string instead, so the form is not tried.
    /// </summary>
    private static string? BasicCredentials(string? header)
    {
        const string scheme = "Basic ";
        if (header?.StartsWith(scheme, StringComparison.OrdinalIgnoreCase) != true)
            return null;

        var encoded = header[scheme.Length..].Trim();
        // Base64 decodes to fewer bytes than it has characters, so this is always enough:
        // "aWQ6a2V5" reserves 8 bytes and fills 6, "id:key".
        var bytes = new byte[encoded.Length];

        // In this header, name and secret are both URL-encoded (RFC 6749, 2.3.1).
        return Convert.TryFromBase64String(encoded, bytes, out var length) ? WebUtility.UrlDecode(Encoding.UTF8.GetString(bytes, 0, length)) : "";
    }

    /// <summary>Finds the value of a key in the form's "acr_values", which contains pairs such as "key:value".</summary>
    private static string? Hint(Dictionary<string, StringValues> form, string key) =>
        Field(form, "acr_values").Split(' ').FirstOrDefault(pair => pair.StartsWith(key + ":", StringComparison.Ordinal))?[(key.Length + 1)..];

    /// <summary>
    /// A missing field gives an empty string, never null, so callers can compare or split it
    /// without a check.
    /// </summary>
    private static string Field(Dictionary<string, StringValues> form, string name) => form.GetValueOrDefault(name).ToString();

    /// <summary>
    /// Unknown names and wrong passwords share this reply, so it does not reveal which names exist.
    /// </summary>
    private static Reply WrongPassword() => Error(400, "invalid_grant", "invalid_username_or_password");

    private static Reply Locked(int status, string reason, int minutes, string description) => Reply.Json(new JObject
    {
        ["error"] = "login_locked",
        ["error_description"] = description,
        ["lockReason"] = reason,
        ["minutesRemaining"] = minutes,
    }, status);

    private static Reply Error(int status, string error, string? description = null)
    {
        var body = new JObject { ["error"] = error };
        if (description is not null)
            body["error_description"] = description;
        return Reply.Json(body, status);
    }
}
