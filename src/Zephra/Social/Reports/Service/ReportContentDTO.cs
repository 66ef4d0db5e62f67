/*
 * Adds the reported creation's id, type and culture to a report.
 */
namespace Zephra.Social;

public sealed record ReportContentDTO : ReportDTO
{
    public string? Culture { get; init; }

    public string? TargetContentId { get; init; }

    public string? ContentType { get; init; }
}
