using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>Where the identity service does its work.</summary>
public sealed class OpenIDConfig
{
    [JsonProperty("token_endpoint")]
    public string? TokenEndpoint { get; set; }

    [JsonProperty("userinfo_endpoint")]
    public string? UserInfoEndpoint { get; set; }
}
