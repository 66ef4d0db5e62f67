using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Something that a player has made, such as an avatar, a look or a home.</summary>
/// <param name="Published">Time at which others could first see the creation; null if they never could.</param>
/// <param name="Duration">Length of a movie in seconds.</param>
/// <param name="HidesTitle">Whether others do not see the title, because the owner of the home may not write to them.</param>
internal sealed record Creation(
    string Id, string Owner, string Type, string? Title, string PrivacyStatus, string[] Participants, string? DefaultSnapshotType,
    DateTimeOffset Added, DateTimeOffset Edited, DateTimeOffset? Published, int Duration, bool HidesTitle,
    IReadOnlyList<(string Id, string Type)> Resources)
{
    /// <summary>Whether the creation takes part in a competition. It can neither be changed nor deleted meanwhile.</summary>
    public bool IsLocked { get; init; }

    private string LifecycleStatus => IsLocked ? "Locked" : "Active";

    /// <summary>Whether anybody except the owner can see the creation.</summary>
    public bool IsPublished => PrivacyStatus != CreationStore.Private;

    public Creation SeenBy(string profileId) => HidesTitle && Owner != profileId ? this with { Title = null } : this;

    public string? ResourceId(string type) => Resources.FirstOrDefault(resource => resource.Type == type).Id;

    /// <summary>The answer to an upload. Clients expect this mixture of small and capital letters.</summary>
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

    /// <summary>The creation as it appears in lists.</summary>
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

    /// <summary>The complete description of the creation, for clients that open it.</summary>
    /// <param name="gameId">The game's id.</param>
    /// <param name="isHidden">Whether only its owner sees it, although he shows it to others.</param>
    public JObject ToRecord(string gameId, bool isHidden) => new()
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
        ["IsHidden"] = isHidden,
        ["AddedDate"] = Added.UtcDateTime,
        ["LastEditedDate"] = Edited.UtcDateTime,
        ["PublishedDate"] = (Published ?? Added).UtcDateTime,
        ["ResourceUris"] = new JArray(Resources.Select(resource => new JObject { ["Id"] = resource.Id, ["Type"] = resource.Type })),
    };
}
