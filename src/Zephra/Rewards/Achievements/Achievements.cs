/*
 * Unwraps the "achievements" field of a JSON answer; the list stays null if the field is missing.
 */
using Newtonsoft.Json;

namespace Zephra.Rewards;

public sealed class Achievements
{
    [JsonProperty("achievements")]
    public List<Achievement>? AchievementsData { get; set; }
}
