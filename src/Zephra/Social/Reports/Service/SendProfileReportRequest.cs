/*
 * Builds the mutation for a profile, to which the base class adds a block or unfriending.
 */
namespace Zephra.Social;

public sealed class SendProfileReportRequest(ReportProfileDTO report) : ReportRequest(report, Begin(report))
{
    private static ReportMutation Begin(ReportProfileDTO report)
    {
        var mutation = new ReportMutation("SendProfileReport");
        if (report.WantsToReport)
        {
            mutation.Add(
                "reportProfile", new("gameId", report.GameId), new("profileIdToReport", report.TargetProfileId),
                new("reason", report.ReportReason), new("location", report.Location), new("explanation", report.Explanation, Mark: " @addition"));
        }

        return mutation;
    }
}
