/*
 * Copies two kinds of creation record field by field into a new PGCDownloadingInfoBase. The
 * UgcInfo overload has fewer fields to give, so values such as GameId, LifecycleStatus and
 * Complexity keep their defaults there. Both overloads pass their resources through the same
 * private helper.
 */
using Zephra.Creations;

namespace Vyx2.Creations;

public static class UgcInfoExtensions
{
    /// <summary>Converts the record to the type that viewers, editors and the store use.</summary>
    public static PGCDownloadingInfoBase ToDownloadingInfo(this UgcInfo creation) => new()
    {
        Id = creation.Id,
        Owner = creation.Owner,
        Type = creation.Type,
        Title = creation.Title,
        PrivacyStatus = creation.PrivacyStatus,
        LastEditedDate = creation.LastEditedDate,
        ResourceUris = ToDownloadingResources(creation.Resources),
    };

    /// <summary>
    /// Spreads ParticipantIds into a new collection, so a null there throws instead of giving an
    /// empty result.
    /// </summary>
    public static PGCDownloadingInfoBase ToDownloadingInfo(this UGCItemGraphData creation) => new()
    {
        Id = creation.Id,
        Owner = creation.Owner,
        GameId = creation.GameId,
        Type = creation.Type,
        Title = creation.Title,
        PrivacyStatus = creation.PrivacyStatus,
        LifecycleStatus = creation.LifecycleStatus,
        Complexity = (decimal)creation.Complexity,
        DefaultSnapshotType = creation.DefaultSnapshotType,
        ParticipantIds = [.. creation.ParticipantIds],
        AddedDate = creation.AddedDate,
        LastEditedDate = creation.LastEditedDate,
        PublishedDate = creation.PublishedDate,
        ResourceUris = ToDownloadingResources(creation.Resources),
    };

    /// <summary>
    /// Keeps just Id and Type of a resource. An empty list gives an empty array; a null list
    /// throws.
    /// </summary>
    private static PgcDownloadingResource[] ToDownloadingResources(List<ResourceGraphData> resources) =>
        [.. resources.Select(resource => new PgcDownloadingResource { Id = resource.Id, Type = resource.Type })];
}
