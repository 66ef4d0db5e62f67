using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Something that a player made: an avatar, a look, a home and so on.</summary>
internal sealed record Creation(
    string Id, string Owner, string Type, string? Title, string PrivacyStatus, string[] Participants, string? DefaultSnapshotType,
    DateTimeOffset Added, DateTimeOffset Edited, IReadOnlyList<(string Id, string Type)> Resources)
{
    private const string LifecycleStatus = "Active";

    public string? ResourceId(string type) => Resources.FirstOrDefault(resource => resource.Type == type).Id;

    /// <summary>How an upload is answered; the letters' case is the client's.</summary>
    public JObject ToUploadAnswer(string gameId) => new()
    {
        ["id"] = Id,
        ["owner"] = Owner,
        ["gameid"] = gameId,
        ["type"] = Type,
        ["title"] = Title,
        ["privacystatus"] = PrivacyStatus,
        ["participantids"] = new JArray(Participants),
        ["defaultSnapshotType"] = DefaultSnapshotType ?? "",
        ["lifecycleStatus"] = LifecycleStatus,
        ["addeddate"] = Added.UtcDateTime,
        ["lastediteddate"] = Edited.UtcDateTime,
        ["publisheddate"] = Added.UtcDateTime,
        ["resources"] = new JArray(Resources.Select(resource => new JObject { ["id"] = resource.Id, ["type"] = resource.Type })),
    };

    /// <summary>What lists say of the creation itself.</summary>
    public JObject ToListEntry() => new()
    {
        ["id"] = Id,
        ["owner"] = Owner,
        ["type"] = Type,
        ["title"] = Title,
        ["privacyStatus"] = PrivacyStatus,
        ["lifecycleStatus"] = LifecycleStatus,
        ["lastEditedDate"] = Edited.UtcDateTime,
        ["resources"] = new JArray(Resources.Select(resource => new JObject { ["id"] = resource.Id, ["type"] = resource.Type })),
    };

    /// <summary>How the creation is described to whoever wants to see it.</summary>
    public JObject ToRecord(string gameId) => new()
    {
        ["Id"] = Id,
        ["Owner"] = Owner,
        ["GameId"] = gameId,
        ["Type"] = Type,
        ["Title"] = Title,
        ["PrivacyStatus"] = PrivacyStatus,
        ["ParticipantIds"] = new JArray(Participants),
        ["DefaultSnapshotType"] = DefaultSnapshotType,
        ["LifecycleStatus"] = LifecycleStatus,
        ["AddedDate"] = Added.UtcDateTime,
        ["LastEditedDate"] = Edited.UtcDateTime,
        ["PublishedDate"] = Added.UtcDateTime,
        ["ResourceUris"] = new JArray(Resources.Select(resource => new JObject { ["Id"] = resource.Id, ["Type"] = resource.Type })),
    };
}
