/*
 * Ties the shared ReportView base to ReportContentFeedbackViewModel and adds no behaviour.
 */
namespace Zephra.Reports;

public sealed class ReportContentFeedbackView : ReportView<ReportContentFeedbackViewModel>;
