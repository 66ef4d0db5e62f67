namespace Zephra.Social;

/// <summary>The actions that the service has carried out after a report.</summary>
public interface IReportResponse
{
    bool ReportProfileSuccess { get; }

    bool ReportContentSuccess { get; }

    bool ReportCommentSuccess { get; }

    bool BlockProfileSuccess { get; }

    bool UnfriendProfileSuccess { get; }

    bool AtLeastOneFlagReported { get; }

    bool DeletedAllCommentsSuccess { get; }

    bool DeletedCommentSuccess { get; }
}
