namespace Zephra.Social;

/// <summary>Sends what players report, without being waited for, and tells them truthfully what has come of it.</summary>
public interface IReportController
{
    void ReportProfile(ReportProfileData data);

    void ReportContent(ReportContentData data);

    void ReportComment(ReportCommentData data);

    void OpenHelpCenter();
}
