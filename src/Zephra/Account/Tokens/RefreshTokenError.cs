using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>The identity service's reason for not renewing a token, with texts to show the player.</summary>
public sealed class RefreshTokenError
{
    /// <summary>The error's code, for example "login_locked" if the profile is locked.</summary>
    public string? Error { get; set; }

    [JsonProperty("error_description")]
    public string? ErrorDescription { get; set; }

    public string? LockReason { get; set; }

    public string? LockReference { get; set; }

    public int MinutesRemaining { get; set; }

    public string? AlertTitle { get; set; }

    public string? AlertText { get; set; }

    public bool AlertShowRules { get; set; }

    public bool AlertShowHelpCenter { get; set; }

    public bool AlertShowHelpline { get; set; }
}
