using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>Why the identity service renews no token, and what the player is told of it.</summary>
public sealed class RefreshTokenError
{
    /// <summary>"login_locked" for a profile that is locked.</summary>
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
