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

        // The mutation does not declare this variable, so servers that do not know it ignore it.
        if (!string.IsNullOrEmpty(report.Explanation))
            mutation.Variables["explanation"] = report.Explanation;
        return mutation;
    }
}
