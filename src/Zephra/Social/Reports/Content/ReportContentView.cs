namespace Zephra.Social;

public sealed class ReportContentView : ReportView<ReportContentViewModel>;
