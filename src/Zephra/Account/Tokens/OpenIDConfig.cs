/*
 * Maps the snake_case fields of an OpenID Connect discovery document to properties through
 * Newtonsoft.Json. A field that the document lacks leaves its property null. GetTokenRequest takes
 * its address from TokenEndpoint and GetUserInfoRequest from UserInfoEndpoint.
 */
using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>The addresses of the identity service.</summary>
public sealed class OpenIDConfig
{
    [JsonProperty("authorization_endpoint")]
    public string? AuthorizationEndpoint { get; set; }

    [JsonProperty("token_endpoint")]
    public string? TokenEndpoint { get; set; }

    [JsonProperty("userinfo_endpoint")]
    public string? UserInfoEndpoint { get; set; }

    [JsonProperty("end_session_endpoint")]
    public string? EndSessionEndpoint { get; set; }

    [JsonProperty("check_session_iframe")]
    public string? CheckSessionIframe { get; set; }

    [JsonProperty("revocation_endpoint")]
    public string? RevocationEndpoint { get; set; }

    [JsonProperty("introspection_endpoint")]
    public string? IntrospectionEndpoint { get; set; }
}
