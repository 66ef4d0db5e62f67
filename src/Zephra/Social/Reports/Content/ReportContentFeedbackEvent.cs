/*
 * Carries the outcome of a creation report to its handler.
 */
namespace Zephra.Social;

public sealed class ReportContentFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
