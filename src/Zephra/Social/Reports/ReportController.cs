using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportController(IEventBus eventBus, IReportService reportService) : IReportController
{
    private const string Untold = "The player was not told what has come of his report";

    public IEventBus EventBus { get; } = eventBus;

    public IReportService ReportService { get; } = reportService;

    public void ReportProfile(ReportProfileData data) =>
        Send<ReportProfileDTO>(data, ReportService.ReportProfile, response => new ReportProfileFeedbackEvent(data.Profile, response)).Detach(Untold);

    public void ReportContent(ReportContentData data) =>
        Send<ReportContentDTO>(data, ReportService.ReportContent, response => new ReportContentFeedbackEvent(data.Profile, response)).Detach(Untold);

    public void ReportComment(ReportCommentData data) =>
        Send<ReportCommentDTO>(data, ReportService.ReportComment, response => new ReportCommentFeedbackEvent(data.Profile, response)).Detach(Untold);

    public void OpenHelpCenter() =>
        EventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Default)));

    /// <summary>
    /// Gives the text keys for everything that the player requested and the service did not do. A block includes the end of the friendship, and
    /// deleting all comments includes the single one.
    /// </summary>
    private static IEnumerable<string> Failures(ReportDTO report, ReportResponse response)
    {
        if (report.WantsToReport && !(response.ReportProfileSuccess || response.ReportContentSuccess || response.ReportCommentSuccess))
            yield return "ZEP_REPORT_FAILED_REPORT";

        if (report.WantsToBlock && !response.BlockProfileSuccess)
            yield return "ZEP_REPORT_FAILED_BLOCK";
        else if (report is { WantsToUnfriend: true, WantsToBlock: false } && !response.UnfriendProfileSuccess)
            yield return "ZEP_REPORT_FAILED_UNFRIEND";

        if (report is ReportCommentDTO { WantsToDeleteAllComments: true } && !response.DeletedAllCommentsSuccess)
            yield return "ZEP_REPORT_FAILED_REMOVE_ALL";
        else if (report is ReportCommentDTO { WantsToDeleteComment: true, WantsToDeleteAllComments: false } && !response.DeletedCommentSuccess)
            yield return "ZEP_REPORT_FAILED_REMOVE";
    }

    /// <summary>Stores the block or the end of the friendship here too, because the backend's notification can be lost.</summary>
    private static void EnterParting(string profileId, ReportResponse response)
    {
        if (response.BlockProfileSuccess)
            Managers.RelationshipManager.EnterBlock(profileId);
        else if (response.UnfriendProfileSuccess)
            Managers.RelationshipManager.EnterUnfriending(profileId);
    }

    private async Task Send<T>(T report, Func<T, CancellationToken, Task<ReportResponse>> send, Func<ReportResponse, ReportFeedbackEvent> feedback)
        where T : ReportDTO
    {
        ReportResponse response;
        try
        {
            response = await send(report, CancellationToken.None);
        }
        catch (Exception e) when (!App.Lifecycle.IsQuitting)
        {
            ShowFailure(e is ReportNotSentException ? "ZEP_REPORT_FAILED_NOTHING_SENT" : "ZEP_REPORT_FAILED_NO_ANSWER");
            return;
        }

        // If another player has signed in meanwhile, the report's outcome must neither be shown to him nor change his relationships.
        if (DataModels.Get<UserSession>().Profile?.Id != report.ProfileId)
            return;

        EnterParting(report.TargetProfileId!, response);
        if (response.AtLeastOneFlagReported || !report.ShouldSubmit())
            EventBus.Publish(feedback(response));
        foreach (var failure in Failures(report, response))
            ShowFailure(failure);
    }

    private void ShowFailure(string textKey) => EventBus.Publish(new GenericErrorPopupEvent { Body = textKey });
}
