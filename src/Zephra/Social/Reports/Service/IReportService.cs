namespace Zephra.Social;

/// <summary>Sends a report together with the actions that the player wants. Throws a <see cref="ServiceException"/> if that fails.</summary>
public interface IReportService
{
    Task<ReportResponse> ReportProfile(ReportProfileDTO report, CancellationToken ct);

    Task<ReportResponse> ReportContent(ReportContentDTO report, CancellationToken ct);

    Task<ReportResponse> ReportComment(ReportCommentDTO report, CancellationToken ct);
}
