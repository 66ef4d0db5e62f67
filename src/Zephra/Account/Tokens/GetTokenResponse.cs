using Newtonsoft.Json;

namespace Zephra.Account;

public sealed class GetTokenResponse
{
    /// <summary>Null where the service is out of reach or gives no reason.</summary>
    public GetTokenResponseError? ErrorMessage { get; init; }

    /// <summary>Only after a success.</summary>
    public TokenInfo? TokenInfo { get; init; }
}

/// <summary>Why the identity service does not let a player in.</summary>
public sealed class GetTokenResponseError
{
    /// <summary>"login_denied" for an account that nobody can use now.</summary>
    public string? Error { get; set; }

    [JsonProperty("error_description")]
    public string? ErrorDescription { get; set; }
}
