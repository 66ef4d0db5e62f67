using LocalBackend.Core;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>How many gifts a player may give in a day, which grows with his level.</summary>
internal sealed class GiftLimits(ContentFiles content, Levels levels)
{
    private readonly (int Level, int Limit)[] steps =
        [.. content.Json("seed/gift-limits.json", new JArray()).Select(step => ((int)step["level"]!, (int)step["limit"]!))];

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
