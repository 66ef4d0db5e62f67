using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Something that a player made: an avatar, a look, a home and so on.</summary>
/// <param name="Published">When others could see it for the first time.</param>
/// <param name="Duration">Of a movie, in seconds.</param>
/// <param name="HidesTitle">For a home whose owner may not write to others.</param>
internal sealed record Creation(
    string Id, string Owner, string Type, string? Title, string PrivacyStatus, string[] Participants, string? DefaultSnapshotType,
    DateTimeOffset Added, DateTimeOffset Edited, DateTimeOffset? Published, int Duration, bool HidesTitle,
    IReadOnlyList<(string Id, string Type)> Resources)
{
    /// <summary>Takes part in a competition, and can neither be changed nor deleted meanwhile.</summary>
    public bool IsLocked { get; init; }

    private string LifecycleStatus => IsLocked ? "Locked" : "Active";

    /// <summary>Whether anybody but its owner can see it.</summary>
    public bool IsPublished => PrivacyStatus != CreationStore.Private;

    public Creation SeenBy(string profileId) => HidesTitle && Owner != profileId ? this with { Title = null } : this;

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
        ["publisheddate"] = (Published ?? Added).UtcDateTime,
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
        ["duration"] = Duration,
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
        ["PublishedDate"] = (Published ?? Added).UtcDateTime,
        ["ResourceUris"] = new JArray(Resources.Select(resource => new JObject { ["Id"] = resource.Id, ["Type"] = resource.Type })),
    };
}
