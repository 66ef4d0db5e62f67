/*
 * Derives a player's level from stored points by counting the thresholds of seed/levels.json that
 * they reach. Level n stands at index n - 1, so the list must ascend and not be empty.
 */
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Converts fame into levels.</summary>
internal sealed class Levels(ContentFiles content)
{
    private readonly long[] requirements = [.. content.Json("seed/levels.json", new JArray(0)).Values<long>()];

    public JArray ToJson() => new(requirements.Select((points, index) => new JObject { ["level"] = index + 1, ["xpRequirement"] = points }));

    public long FameFor(int level) => requirements[level - 1];

    public int LevelOf(Transaction db, string profileId) => (int)ExperienceOf(db, profileId)["level"]!;

    /// <summary>A player's fame and level. Clients expect exactly these member names.</summary>
    public JObject ExperienceOf(Transaction db, string profileId)
    {
        var points = db.Number($"select points from experience where profile_id = {profileId}");
        // With thresholds 0, 100 and 250, 120 points reach two: level 2, from 100 to 250. At level
        // 3 the index stops at 2, so both bounds are 250.
        var level = Math.Max(requirements.Count(requirement => requirement <= points), 1);
        return new JObject
        {
            ["profileId"] = profileId,
            ["xp"] = points,
            ["level"] = level,
            ["currentLevelXpMin"] = requirements[level - 1],
            ["currentLevelXpMax"] = requirements[Math.Min(level, requirements.Length - 1)],
        };
    }
}
