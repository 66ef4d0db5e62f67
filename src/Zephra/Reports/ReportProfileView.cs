/*
 * Ties the shared ReportView base to ReportProfileViewModel and adds no behaviour.
 */
namespace Zephra.Reports;

public sealed class ReportProfileView : ReportView<ReportProfileViewModel>;
