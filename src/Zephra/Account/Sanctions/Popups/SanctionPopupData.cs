using Newtonsoft.Json;

namespace Zephra.Account;

public sealed class SanctionPopupData([JsonProperty("lockReason")] string? sanctionType, [JsonProperty("minutesRemaining")] int minutesRemaining)
{
    public string? SanctionType { get; } = sanctionType;

    /// <summary>What ends within the minute counts as a whole one.</summary>
    public int MinutesRemaining { get; } = minutesRemaining == 0 ? 1 : minutesRemaining;
}
