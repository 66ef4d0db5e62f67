/*
 * Ties the shared ReportView base to ReportCommentViewModel and adds no behaviour.
 */
namespace Zephra.Reports;

public sealed class ReportCommentView : ReportView<ReportCommentViewModel>;
