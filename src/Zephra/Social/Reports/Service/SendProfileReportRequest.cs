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
                new("reason", report.ReportReason), new("location", report.Location));
        }

        // The text of the operation does not name it, so that a server which has no use for it passes it over.
        if (!string.IsNullOrEmpty(report.Explanation))
            mutation.Variables["explanation"] = report.Explanation;
        return mutation;
    }
}
