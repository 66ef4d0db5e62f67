/*
 * Converts creations between the typed item and the store's info, in which dates, complexity and
 * privacy have other types. The two converters mirror each other, so a property added to one must
 * be added to the other, or it is lost on the way back. Dates go through ToText and ToDate, which
 * use the invariant culture so that the player's language does not matter.
 */
using System.Globalization;
using Zephra.Creations;

namespace Zephra.Core;

/// <summary>The two forms in which the store describes a creation. Dates in texts are UTC.</summary>
public static partial class FormattingUtility
{
    /// <summary>
    /// Dates must already be in UTC, since ToText neither converts them nor writes a zone.
    /// Fractions of a second are dropped. The cast to decimal throws if the complexity is NaN or
    /// too large.
    /// </summary>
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
        AddedDate = ToText(item.AddedDate),
        LastEditedDate = ToText(item.LastEditedDate),
        PublishedDate = ToText(item.PublishedDate),
        Complexity = (decimal)item.Complexity,
        PrivacyStatus = item.PrivacyStatus.ToString(),
    };

    /// <summary>
    /// An unreadable date becomes the earliest date, but a missing or unknown privacy status
    /// throws.
    /// </summary>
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
        AddedDate = ToDate(info.AddedDate),
        LastEditedDate = ToDate(info.LastEditedDate),
        PublishedDate = ToDate(info.PublishedDate),
        Complexity = (float)info.Complexity,
        PrivacyStatus = Enum.Parse<PrivacyStatus>(info.PrivacyStatus!),
    };

    /// <summary>Writes a date as the service does.</summary>
    public static string ToText(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    /// <summary>Gives the earliest date for what is none.</summary>
    public static DateTime ToDate(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date) ? date : default;
}
