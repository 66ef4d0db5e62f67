using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>The identity service's reason for refusing a sign-in.</summary>
public sealed class GetTokenResponseError
{
    /// <summary>The error's code, for example "login_denied" if the account is deleted or banned.</summary>
    public string? Error { get; set; }

    [JsonProperty("error_description")]
    public string? ErrorDescription { get; set; }
}
