namespace Zephra.Social;

/// <summary>What has followed from a report.</summary>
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
