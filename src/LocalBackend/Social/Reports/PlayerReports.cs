/*
 * Writes reports to the table player_reports and reads them back by reporter, which serves both
 * the check for repetitions here and the daily limit in EdgeReports.
 */
using LocalBackend.Core;

namespace LocalBackend.Social;

internal static class PlayerReports
{
    /// <summary>Time within which an equal report counts as a repetition by a client that did not get the first answer.</summary>
    private static readonly TimeSpan RepeatsWithin = TimeSpan.FromMinutes(5);

    public static void Store(Transaction db, PlayerReport report, DateTimeOffset now)
    {
        // Records are equal if all six values are, so a changed explanation makes a new report. A
        // skipped repetition raises no error, and the caller still answers with success.
        if (!Since(db, report.Reporter, now - RepeatsWithin).Contains(report))
        {
            db.Execute($"""
                insert into player_reports (reporter, reported, reason, explanation, content_id, content_title, created)
                values ({report.Reporter}, {report.Reported}, {report.Reason}, {report.Explanation}, {report.ContentId}, {report.ContentTitle}, {now})
                """);
        }
    }

    public static List<PlayerReport> Since(Transaction db, string reporter, DateTimeOffset time) => db.All(
        $"select reported, reason, explanation, content_id, content_title from player_reports where reporter = {reporter} and created > {time} order by id",
        row => new PlayerReport(reporter, row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4)));
}
