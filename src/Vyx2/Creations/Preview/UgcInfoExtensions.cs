using Zephra.Creations;

namespace Vyx2.Creations;

public static class UgcInfoExtensions
{
    /// <summary>The form that viewers, editors and the store take.</summary>
    public static PGCDownloadingInfoBase ToDownloadingInfo(this UgcInfo creation) => new()
    {
        Id = creation.Id,
        Owner = creation.Owner,
        Type = creation.Type,
        Title = creation.Title,
        PrivacyStatus = creation.PrivacyStatus,
        LastEditedDate = creation.LastEditedDate,
        ResourceUris = [.. creation.Resources.Select(resource => new PgcDownloadingResource { Id = resource.Id, Type = resource.Type })],
    };
}
