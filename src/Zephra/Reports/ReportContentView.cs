/*
 * Ties the shared ReportView base to ReportContentViewModel and adds no behaviour.
 */
namespace Zephra.Reports;

public sealed class ReportContentView : ReportView<ReportContentViewModel>;
