using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>Why the identity service does not let a player in.</summary>
public sealed class GetTokenResponseError
{
    /// <summary>"login_denied" for an account that nobody can use now.</summary>
    public string? Error { get; set; }

    [JsonProperty("error_description")]
    public string? ErrorDescription { get; set; }
}
