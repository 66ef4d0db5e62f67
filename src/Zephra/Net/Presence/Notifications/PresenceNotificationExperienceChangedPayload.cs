namespace Zephra.Net;

public sealed class PresenceNotificationExperienceChangedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public int LevelReached { get; set; }

    public int CurrentLevel { get; set; }

    public long CurrentXp { get; set; }

    public long CurrentLevelXpMin { get; set; }

    /// <summary>Keeps its 0 where the last level has no end.</summary>
    [Newtonsoft.Json.JsonProperty(NullValueHandling = Newtonsoft.Json.NullValueHandling.Ignore)]
    public long CurrentLevelXpMax { get; set; }

    public DateTimeOffset When { get; set; }

    public Dictionary<string, uint>? CurrencyRewards { get; set; }

    public List<string>? ItemRewards { get; set; }
}
