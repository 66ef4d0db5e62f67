/*
 * Turns the store's JSON into UgcItem objects and a create request into JSON. Both readers parse
 * the text first and then pass each object to DeserializeUgcItemObject, the one place that maps
 * keys to properties. Missing texts and lists become null, and an unknown privacy status becomes
 * Private. A text key that holds another type throws instead, and in a list that one entry ends
 * the reading of the whole list.
 */
namespace Zephra.Creations;

/// <summary>Reads the store's answers about a creation.</summary>
public static class UgcServiceDataConverter
{
    /// <summary>Gives null if the text is no JSON object.</summary>
    public static UgcItem? DeserializeUgcItem(string? json) => JsonText.ReadObject(json) is { } entry ? DeserializeUgcItemObject(entry) : null;

    /// <summary>Skips entries that are no creations. Gives an empty array if the text is no JSON list.</summary>
    public static UgcItem[] DeserializeUgcItemList(string? json) =>
        [.. (JsonText.Read(json) as List<object?> ?? []).OfType<Dictionary<string, object?>>().Select(DeserializeUgcItemObject)];

    /// <summary>
    /// The keys match those that DeserializeUgcItemObject looks up, except "snapshot", which it
    /// does not read. The privacy status is written as the name of its enum member, so renaming a
    /// member changes what the store receives.
    /// </summary>
    public static string? SerializeCreateUgcItemRequest(CreateUgcItemRequest? obj) => obj is null ? null : JsonText.Write(new Dictionary<string, object?>
    {
        ["data"] = obj.Data,
        ["participantids"] = obj.ParticipantIds,
        ["privacystatus"] = obj.PrivacyStatus.ToString(),
        ["snapshot"] = obj.Snapshot,
        ["title"] = obj.Title,
        ["type"] = obj.Type,
    });

    /// <summary>Throws if a value that must be a text is something else.</summary>
    public static UgcItem DeserializeUgcItemObject(Dictionary<string, object?> dict) => new()
    {
        AddedDate = Date(dict, "addeddate"),
        Complexity = dict.GetValueOrDefault("complexity") is double or long ? dict.GetFloat("complexity") : 0f,
        Data = Text(dict, "data"),
        DataResourceId = Text(dict, "dataresourceid"),
        GameId = Text(dict, "gameid"),
        Id = Text(dict, "id"),
        LastEditedDate = Date(dict, "lastediteddate"),
        ParticipantIds = (dict.GetValueOrDefault("participantids") as List<object?>)?.Select(id => (string)id!).ToArray(),
        PrivacyStatus = Enum.TryParse<PrivacyStatus>(dict.GetValueOrDefault("privacystatus") as string, out var status) ? status : PrivacyStatus.Private,
        PublishedDate = Date(dict, "publisheddate"),
        SnapshotResourceId = Text(dict, "snapshotresourceid"),
        Title = Text(dict, "title"),
        Type = Text(dict, "type"),
        DefaultSnapshotType = Text(dict, "defaultSnapshotType"),
        LifecycleStatus = Text(dict, "lifecycleStatus"),
        Owner = Text(dict, "owner"),
        Resources = (dict.GetValueOrDefault("resources") as List<object?>)?.OfType<Dictionary<string, object?>>()
            .Select(resource => new PgcDownloadingResource { Id = Text(resource, "id"), Type = Text(resource, "type") })
            .ToArray(),
    };

    /// <summary>
    /// The cast lets a missing key or a JSON null through as null, but throws InvalidCastException
    /// for a number, list or object.
    /// </summary>
    private static string? Text(Dictionary<string, object?> dict, string key) => (string?)dict.GetValueOrDefault(key);

    private static DateTime Date(Dictionary<string, object?> dict, string key)
    {
        // The success flag is dropped, so an entry without this date is still read, with whatever
        // value the call leaves in date.
        dict.TryGetUTCDateTime(key, out var date);
        return date;
    }
}
