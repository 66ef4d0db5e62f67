/*
 * Copies a creation field by field between UgcItem, which has typed values, and
 * PGCDownloadingInfoBase, which keeps dates and privacy as text. FormattingUtility converts the
 * dates in both directions. Arrays are passed on by reference, so both objects then share them.
 */
namespace Zephra.Creations;

/// <summary>Converts between the two forms in which the store describes a creation.</summary>
public static class FormattingUtilityExtensions
{
    extension(FormattingUtility)
    {
        // Data, DataResourceId and SnapshotResourceId have no counterpart and are dropped. The
        // cast to decimal throws an OverflowException if the complexity is NaN or too large.
        public static PGCDownloadingInfoBase UgcItemToPGCDownloadingInfoBase(UgcItem item) => new()
        {
            Id = item.Id,
            Title = item.Title,
            Owner = item.Owner,
            GameId = item.GameId,
            DefaultSnapshotType = item.DefaultSnapshotType,
            ParticipantIds = item.ParticipantIds,
            LifecycleStatus = item.LifecycleStatus,
            Type = item.Type,
            ResourceUris = item.Resources,
            AddedDate = FormattingUtility.ToText(item.AddedDate),
            LastEditedDate = FormattingUtility.ToText(item.LastEditedDate),
            PublishedDate = FormattingUtility.ToText(item.PublishedDate),
            Complexity = (decimal)item.Complexity,
            PrivacyStatus = item.PrivacyStatus.ToString(),
        };

        // PrivacyStatus must be the exact name of an enum value, capitals included: null or an
        // unknown name throws. IsHidden and AdditionalData are not carried over.
        public static UgcItem PGCDownloadingInfoBaseToUgcItem(PGCDownloadingInfoBase info) => new()
        {
            Id = info.Id,
            Title = info.Title,
            Owner = info.Owner,
            GameId = info.GameId,
            DefaultSnapshotType = info.DefaultSnapshotType,
            ParticipantIds = info.ParticipantIds,
            LifecycleStatus = info.LifecycleStatus,
            Type = info.Type,
            Resources = info.ResourceUris,
            AddedDate = FormattingUtility.ToDate(info.AddedDate),
            LastEditedDate = FormattingUtility.ToDate(info.LastEditedDate),
            PublishedDate = FormattingUtility.ToDate(info.PublishedDate),
            Complexity = (float)info.Complexity,
            PrivacyStatus = Enum.Parse<PrivacyStatus>(info.PrivacyStatus!),
        };
    }
}
