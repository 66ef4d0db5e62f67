namespace Zephra.Social;

/// <summary>Sends a report with all that the player wishes to follow from it. Every failure is a <see cref="ServiceException"/>.</summary>
public interface IReportService
{
    Task<ReportResponse> ReportProfile(ReportProfileDTO report, CancellationToken ct);

    Task<ReportResponse> ReportContent(ReportContentDTO report, CancellationToken ct);

    Task<ReportResponse> ReportComment(ReportCommentDTO report, CancellationToken ct);
}
