/*
 * Builds the mutation for a creation, to which the base class adds a block or unfriending.
 */
namespace Zephra.Social;

public sealed class SendContentReportRequest(ReportContentDTO report) : ReportRequest(report, Begin(report))
{
    private static ReportMutation Begin(ReportContentDTO report)
    {
        var mutation = new ReportMutation("SendContentReport");
        // Without this wish the mutation stays empty here, and the base class must add a field.
        if (report.WantsToReport)
        {
            mutation.Add(
                "reportContent", new("gameId", report.GameId), new("contentId", report.TargetContentId), new("reason", report.ReportReason),
                new("culture", report.Culture), new("contentType", report.ContentType, "ContentType"));
        }

        return mutation;
    }
}
