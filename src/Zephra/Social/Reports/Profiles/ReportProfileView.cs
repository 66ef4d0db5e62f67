namespace Zephra.Social;

public sealed class ReportProfileView : ReportView<ReportProfileViewModel>;
