/*
 * Gives feedback on content reports its own type; the base class takes the data.
 */
using Zephra.Profiles;
using Zephra.Reports;

namespace Zephra.Flow;

public sealed class ReportContentFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
