using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// The residents as one player knows them. A room or game has the copies from the country of the player who has opened it; everybody else there takes
/// them for the copies from his own country, with whom he may be friends.
/// </summary>
/// <param name="ids">For copies from other countries, the ids of the copies that the player knows.</param>
/// <param name="blocked">Ids of all players whom this player has blocked.</param>
internal sealed class KnownResidents(IReadOnlyDictionary<string, string> ids, HashSet<string> blocked)
{
    public static readonly KnownResidents None = new(new Dictionary<string, string>(), []);

    /// <summary>Reads the residents that a player knows. All copies of a resident have the same name.</summary>
    public static KnownResidents To(Transaction db, string profileId) => new(
        db.All(
            $"""
            select every.profile_id, own.profile_id from residents every join residents own on own.name = every.name and own.profile_id <> every.profile_id
            where own.culture = (select culture from profiles where id = {profileId})
            """,
            row => (row.GetString(0), row.GetString(1))).ToDictionary(),
        [.. Friendships.BlockedBy(db, profileId)]);

    /// <summary>The id under which the player knows somebody. Only residents can have another one than their own.</summary>
    public string IdOf(string profileId) => ids.GetValueOrDefault(profileId, profileId);

    public bool HasBlocked(string profileId) => blocked.Contains(IdOf(profileId));

    /// <summary>Remembers a block that the player has just made.</summary>
    public void Block(string profileId) => blocked.Add(profileId);

    /// <summary>Puts the ids that the player knows into a message.</summary>
    public JToken? Translate(JToken? message)
    {
        if (ids.Count == 0 || message is not JContainer content || !Foreign(content).Any())
            return message;

        // The others get the same message.
        var translated = (JContainer)content.DeepClone();
        foreach (var id in Foreign(translated).ToList())
            id.Value = ids[(string)id.Value!];
        return translated;
    }

    private IEnumerable<JValue> Foreign(JContainer message) => message.Descendants().OfType<JValue>().Where(value => value.Value is string id && ids.ContainsKey(id));
}
