using LocalBackend.Core;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>
/// Limits the number of gifts that a player may give on a day, which grows with the level. A gift can be passed on only after some time.
/// </summary>
internal sealed class GiftLimits
{
    private readonly Levels levels;
    private readonly (int Level, int Limit)[] steps;
    private readonly TimeSpan gracePeriod;

    public GiftLimits(ContentFiles content, Levels levels)
    {
        var seed = content.Json("seed/gift-limits.json", new JObject());
        this.levels = levels;
        var gates = new LevelGates(content);
        steps = [.. (seed["perDay"] ?? new JArray()).Select(step => (gates.LevelOf(step["level"]!), (int)step["limit"]!))];
        gracePeriod = TimeSpan.FromHours((double?)seed["gracePeriodHours"] ?? 0);
    }

    /// <summary>
    /// Time until a piece of an entry may be passed on. If an entry has several pieces, only those that were received recently have to stay.
    /// </summary>
    public TimeSpan WaitFor(Transaction db, InventoryEntry entry, DateTimeOffset now)
    {
        var received = db.All($"select opened from gifts where inventory_id = {entry.Id} and opened > {now - gracePeriod} order by opened desc", row => row.Time(0));
        var pieces = entry.Count ?? 1;
        return received.Count < pieces ? TimeSpan.Zero : received[(int)pieces - 1] + gracePeriod - now;
    }

    public JObject Of(Transaction db, string profileId, DateTimeOffset now)
    {
        var level = levels.LevelOf(db, profileId);
        var present = steps.LastOrDefault(step => step.Level <= level);
        var next = steps.FirstOrDefault(step => step.Level > level, present);
        var today = new DateTimeOffset(now.UtcDateTime.Date, TimeSpan.Zero);
        var given = db.Number($"select count(*) from gifts where giver_id = {profileId} and given >= {today}");
        return new JObject
        {
            ["allowed"] = given < present.Limit,
            ["currentCount"] = given,
            ["currentLevel"] = level,
            ["currentLimit"] = present.Limit,
            ["nextLevel"] = next.Level,
            ["nextLimit"] = next.Limit,
            ["waitTime"] = 0,
        };
    }
}
