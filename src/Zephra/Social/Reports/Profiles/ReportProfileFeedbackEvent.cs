/*
 * Carries the outcome of a player report to its handler.
 */
namespace Zephra.Social;

public sealed class ReportProfileFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
