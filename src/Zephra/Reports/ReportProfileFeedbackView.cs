/*
 * Ties the shared ReportView base to ReportProfileFeedbackViewModel and adds no behaviour.
 */
namespace Zephra.Reports;

public sealed class ReportProfileFeedbackView : ReportView<ReportProfileFeedbackViewModel>;
