using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>What the player has earned.</summary>
public sealed class PresenceNotificationRewardEarnedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public DateTimeOffset When { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public uint Xp { get; set; }

    public Dictionary<string, uint>? CurrencyRewards { get; set; }

    public List<RewardItemCollect>? ItemCollects { get; set; }

    /// <summary>One of several rewards that are kept together.</summary>
    public ChildCollectData? Collect { get; set; }

    /// <summary>For what the player is rewarded.</summary>
    public string? RewardId { get; set; }

    /// <summary>Of a greeting, which one it was.</summary>
    public string? SubType { get; set; }

    /// <summary>The player to whom the reward is owed.</summary>
    public string? SourceProfileId { get; set; }

    public List<string>? ItemCollectIds { get; set; }
}
