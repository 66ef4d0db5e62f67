/*
 * Turns one seed entry into a reward whose state, counting period and gift depend on the moment
 * passed in. The season decides the state, the state and recurrence decide the period, and the
 * period's number decides whose turn it is among the gift's items.
 */
using System.Globalization;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>A reward that lies in rooms, as the seed describes it.</summary>
internal sealed class Pickup(string id, JToken seed)
{
    public string Id => id;

    public string Type { get; } = (string?)seed["type"] ?? id;

    public int Times { get; } = (int?)seed["times"] ?? 1;

    public bool IsForMembers { get; } = (bool?)seed["vip"] ?? false;

    private string Recurrence { get; } = (string?)seed["recurrence"] ?? "Daily";

    /// <summary>
    /// The end is exclusive. Without dates the season begins at the Unix epoch and lasts 1000
    /// years, so the pickup is active now.
    /// </summary>
    private Period Season { get; } = new(Time(seed["from"]) ?? DateTimeOffset.UnixEpoch, Time(seed["until"]) ?? DateTimeOffset.UnixEpoch.AddYears(1000));

    public string StateAt(DateTimeOffset now) => now < Season.Start ? "NotYetActive" : now < Season.End ? "Active" : "Expired";

    /// <summary>
    /// Outside the season, or with any other recurrence, the whole season is one period, so claims
    /// are then counted once for all of it.
    /// </summary>
    public Period PeriodAt(DateTimeOffset now) => (StateAt(now), Recurrence) switch
    {
        ("Active", "Daily") => Period.Day(now),
        ("Active", "Weekly") => Period.Week(now),
        _ => Season,
    };

    /// <summary>
    /// Day 10 after the epoch has number 10; with three items in turn, the search starts at index
    /// 10 % 3 = 1.
    /// </summary>
    public Gift GiftFor(Transaction db, string profileId, DateTimeOffset now) => Gift.From(seed, PeriodAt(now).Number, db, profileId);

    public JObject ToJson(DateTimeOffset now, long progress, Gift gift) => new()
    {
        ["id"] = id,
        ["type"] = Type,
        ["progress"] = progress,
        ["targetValue"] = Times,
        ["released"] = true,
        ["startDate"] = PeriodAt(now).Start.UtcDateTime,
        ["endDate"] = PeriodAt(now).LastSecond.UtcDateTime,
        ["state"] = StateAt(now),
        ["recurrence"] = Recurrence,
        ["requirements"] = IsForMembers ? new JArray("VIP") : [],
        ["currencyRewards"] = gift.Amounts.CurrencyList(),
        ["xpRewardFormula"] = gift.Amounts.Fame.ToString(CultureInfo.InvariantCulture),
        ["itemRewards"] = new JArray(gift.Items),
    };

    private static DateTimeOffset? Time(JToken? day) =>
        day is null ? null : DateTimeOffset.Parse((string)day!, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
}
