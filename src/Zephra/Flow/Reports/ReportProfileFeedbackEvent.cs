/*
 * Gives feedback on profile reports its own type; the base class takes the data.
 */
using Zephra.Profiles;
using Zephra.Reports;

namespace Zephra.Flow;

public sealed class ReportProfileFeedbackEvent(IProfile? profile, IReportResponse responseData) : ReportFeedbackEvent(profile, responseData);
