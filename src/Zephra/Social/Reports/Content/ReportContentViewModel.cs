/*
 * Adds the id and type of a creation to the shared state of a report, and hands them to the
 * controller together with the player's choices when the base class submits.
 */
using Zephra.Analytics;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

public sealed class ReportContentViewModel(IReportController reportController, IAnalyticsPathManager pathManager)
    : ReportViewModel(reportController, pathManager)
{
    public string? ContentId { get; private set; }

    public string? ContentType { get; private set; }

    protected override string Path => PATH_REPORT_CONTENT;

    public ReportContentViewModel WithContext(IProfile? profile, string? contentId, string contentType)
    {
        (ContentId, ContentType) = (contentId, contentType);
        // The base overload sets the author's name and whether he is a friend.
        WithContext(profile);
        return this;
    }

    protected override void SubmitReport() =>
        ReportController.ReportContent(WithChoices(new ReportContentData { ContentId = ContentId, ContentType = ContentType }));
}
