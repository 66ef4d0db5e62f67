using Newtonsoft.Json;

namespace Zephra.Account;

public sealed class SanctionPopupData([JsonProperty("lockReason")] string? sanctionType, [JsonProperty("minutesRemaining")] int minutesRemaining)
{
    public string? SanctionType { get; } = sanctionType;

    /// <summary>The remaining minutes; at least 1, since less than a minute arrives as 0.</summary>
    public int MinutesRemaining { get; } = minutesRemaining == 0 ? 1 : minutesRemaining;
}
