/*
 * Sends each kind of report with its own request type, but only if the player wants some action.
 */
namespace Zephra.Social;

public sealed class ReportService : IReportService
{
    public Task<ReportResponse> ReportProfile(ReportProfileDTO report, CancellationToken ct) => Send(report, () => new SendProfileReportRequest(report), ct);

    public Task<ReportResponse> ReportContent(ReportContentDTO report, CancellationToken ct) => Send(report, () => new SendContentReportRequest(report), ct);

    public Task<ReportResponse> ReportComment(ReportCommentDTO report, CancellationToken ct) => Send(report, () => new SendCommentReportRequest(report), ct);

    /// <summary>
    /// Takes a factory because the constructor of a request without fields throws. A report that
    /// wants nothing gets a response with all flags false and causes no request.
    /// </summary>
    private static async Task<ReportResponse> Send(ReportDTO report, Func<ReportRequest> createRequest, CancellationToken ct) => report.ShouldSubmit()
        ? await createRequest().Send(ct)
        : new ReportResponse();
}
