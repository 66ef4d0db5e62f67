namespace Zephra.Net;

public sealed class PresenceNotificationExperienceChangedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public int LevelReached { get; set; }

    public int CurrentLevel { get; set; }

    public long CurrentXp { get; set; }

    public long CurrentLevelXpMin { get; set; }

    /// <summary>0 at a last level without an upper limit; the service then sends null.</summary>
    [Newtonsoft.Json.JsonProperty(NullValueHandling = Newtonsoft.Json.NullValueHandling.Ignore)]
    public long CurrentLevelXpMax { get; set; }

    public DateTimeOffset When { get; set; }

    public Dictionary<string, uint>? CurrencyRewards { get; set; }

    public List<string>? ItemRewards { get; set; }
}
