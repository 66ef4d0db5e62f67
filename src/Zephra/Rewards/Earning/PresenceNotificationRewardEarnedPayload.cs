using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>The backend's notice of a reward that the player has earned.</summary>
public sealed class PresenceNotificationRewardEarnedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public DateTimeOffset When { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public uint Xp { get; set; }

    public Dictionary<string, uint>? CurrencyRewards { get; set; }

    public List<RewardItemCollect>? ItemCollects { get; set; }

    /// <summary>The reward, if it belongs to a group that the player claims later.</summary>
    public ChildCollectData? Collect { get; set; }

    /// <summary>The reason for the reward.</summary>
    public string? RewardId { get; set; }

    /// <summary>The kind of greeting, if the reward is for one.</summary>
    public string? SubType { get; set; }

    /// <summary>The profile id of the player whose deed brought the reward, such as a greeting.</summary>
    public string? SourceProfileId { get; set; }

    public List<string>? ItemCollectIds { get; set; }
}
