/*
 * Carries the outcome of a comment report to its handler.
 */
namespace Zephra.Social;

public sealed class ReportCommentFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
