/*
 * Carries the id and type of a reported creation and converts itself to the DTO, which Complete
 * finishes.
 */
namespace Zephra.Social;

public sealed record ReportContentData : ReportData
{
    public string? ContentId { get; init; }

    public string? ContentType { get; init; }

    public static implicit operator ReportContentDTO(ReportContentData data) =>
        data.Complete(new ReportContentDTO { TargetContentId = data.ContentId, ContentType = data.ContentType, Culture = data.Culture });
}
