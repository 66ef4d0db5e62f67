/*
 * Carries a player's membership as JSON, with the tier expiry left as unparsed text.
 */
using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class ProfileMembership
{
    [JsonProperty("lastTierExpiry")]
    public string? LastTierExpiry { get; set; }

    [JsonProperty("isVIP")]
    public bool IsVIP { get; set; }
}
