namespace Zephra.Social;

/// <summary>Sends players' reports in the background, and then tells the player what really was done.</summary>
public interface IReportController
{
    void ReportProfile(ReportProfileData data);

    void ReportContent(ReportContentData data);

    void ReportComment(ReportCommentData data);

    void OpenHelpCenter();
}
