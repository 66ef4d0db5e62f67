/*
 * Carries one flag for each action. The flags are false until set, so a new instance means that
 * nothing was done. ReportRequest fills them from the service's answer, and ReportController
 * derives feedback and failure messages from them.
 */
namespace Zephra.Social;

public sealed class ReportResponse : IReportResponse
{
    public bool ReportProfileSuccess { get; init; }

    public bool ReportContentSuccess { get; init; }

    public bool ReportCommentSuccess { get; init; }

    public bool BlockProfileSuccess { get; init; }

    public bool UnfriendProfileSuccess { get; init; }

    public bool DeletedAllCommentsSuccess { get; init; }

    public bool DeletedCommentSuccess { get; init; }

    /// <summary>
    /// One success is enough: if the block worked but the report did not, this is true.
    /// </summary>
    public bool AtLeastOneFlagReported =>
        ReportProfileSuccess || ReportContentSuccess || ReportCommentSuccess || BlockProfileSuccess || UnfriendProfileSuccess
        || DeletedAllCommentsSuccess || DeletedCommentSuccess;

    public override string ToString() =>
        $"Report / profile: {ReportProfileSuccess}, Content : {ReportContentSuccess}, Comment : {ReportCommentSuccess} " +
        $"|Block : {BlockProfileSuccess} |Unfriend : {UnfriendProfileSuccess} |AtLeastOneFlag: {AtLeastOneFlagReported}";
}
