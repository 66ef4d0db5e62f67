/*
 * Carries one entry, a resident's or a player's, and turns it into JSON with UTC time.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

internal sealed record CompetitionEntry(string CreationId, string Type, string Owner, DateTimeOffset Entered)
{
    public JObject ToJson() => new() { ["ugcId"] = CreationId, ["ugcType"] = Type, ["profileId"] = Owner, ["enteredAt"] = Entered.UtcDateTime };
}
