/*
 * Gives feedback on comment reports its own type; the base class takes the data.
 */
using Zephra.Profiles;
using Zephra.Reports;

namespace Zephra.Flow;

public sealed class ReportCommentFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
